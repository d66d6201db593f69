#pragma once
#include <memory>

#include "player/Player.h"

// Facts about the signed-in player. Without one the answer is no.
namespace PlayerLogic {
const std::shared_ptr<Player>& CurrentPlayer();
bool InCountryClub();
bool ActiveCCEvent();  // an event of their club is running

void AddPendingMessageId(const std::string& messageId, bool isUrgent);  // once; urgent ones come first
}  // namespace PlayerLogic
