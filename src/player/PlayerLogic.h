#pragma once
#include <memory>

#include "player/Player.h"

class GetProfileRequest;

// Facts about the signed-in player. Without one the answer is no.
namespace PlayerLogic {
// Takes over what a profile tells, the equipment only when it was asked for.
void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer);

const std::shared_ptr<Player>& CurrentPlayer();
bool InCountryClub();
bool ActiveCCEvent();  // an event of their club is running

void AddPendingMessageId(const std::string& messageId, bool isUrgent);  // once; urgent ones come first
}  // namespace PlayerLogic
