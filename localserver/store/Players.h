#pragma once
#include "store/StoreServer.h"

namespace localserver {

void GetAwards(StoreCall& call, Reply& reply);
void BlockPlayer(StoreCall& call, Reply& reply);
void UnblockPlayer(StoreCall& call, Reply& reply);
void GetTournamentResult(StoreCall& call, Reply& reply);  // each ended tournament once, the best result first
void ListPastBrackets(StoreCall& call, Reply& reply);

}  // namespace localserver
