#pragma once
#include "store/StoreServer.h"

namespace localserver {

// "/campaign/CODE/redeem": the codes of FOLDER/server/codes.xml, in any letter case, once for each player.
void RedeemCampaignCode(StoreCall& call, Reply& reply);

}  // namespace localserver
