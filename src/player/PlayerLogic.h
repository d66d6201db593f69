#pragma once
#include <memory>

#include "player/Player.h"

class GetProfileRequest;

// Facts about the signed-in player. Without one the answer is no.
namespace PlayerLogic {
void HandleGetProfile(const GetProfileRequest& request);  // of the signed-in player; any other is ignored
void QueueMessages(const GetProfileRequest& request);     // the news that came with it
std::shared_ptr<Player> CreatePlayerFromProfile(const GetProfileRequest& request, bool isLocalPlayer);
// Takes over what a profile tells, the equipment only when it was asked for.
void UpdatePlayerWithProfile(Player& player, const GetProfileRequest& request, bool isLocalPlayer);

const std::shared_ptr<Player>& CurrentPlayer();
void ClearUserData();  // what the device remembers of the player before
bool InCountryClub();
bool ActiveCCEvent();  // an event of their club is running

void AddPendingMessageId(const std::string& messageId, bool isUrgent);  // once; urgent ones come first
}  // namespace PlayerLogic
