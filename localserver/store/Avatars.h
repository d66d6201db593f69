#pragma once
#include "store/StoreServer.h"

namespace localserver {

// The bodies of media/avatars.xml, which every player owns.
void GetAvatars(StoreCall& call, Reply& reply);
void EquipAvatar(StoreCall& call, Reply& reply);

}  // namespace localserver
