#pragma once
#include "game/GameServer.h"
#include "play/Round.h"

namespace localserver {

// On a short hole a player may wager credits that the tee shot drops, or nearly does.
void OfferWagers(const Round& round, pugi::xml_node setup);
void SettleWager(Player& player, HoleCard& card, pugi::xml_node response);  // after the tee shot

}  // namespace localserver
