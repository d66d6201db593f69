#pragma once
#include "rooms/Room.h"

namespace localserver {

// Credits that players stake on a match or on every hole. The host names them, each guest accepts them, and the game
// charges them when it begins.

inline constexpr const char* kReadyToPay = "ChallengeCredits";  // the property by which a guest asks what it costs

void Welcome(const Room& room, Actor& actor);      // tells the game's id
void OfferStakes(const Room& room, Actor& guest);  // if the guest has asked and the stakes are known
bool CanPay(const Player& player, int credits);

}  // namespace localserver
