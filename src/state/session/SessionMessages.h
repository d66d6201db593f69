#pragma once
#include <string>
#include <vector>

#include "clubs/CountryClubNewLevelMessage.h"
#include "progression/levels/LevelMessages.h"
#include "social/Message.h"

// Queues messages of the server that are shown later. Messages that are already queued are ignored.
namespace SessionLogic {
void AddNewLevelMessages(const std::vector<NewLevelMessage>& messages);
void AddNewTierMessages(const std::vector<NewTierMessage>& messages);
void AddNewCountryClubLevelMessages(const std::vector<CountryClubNewLevelMessage>& messages);
void AddNewGiftMessages(const std::vector<OtherMessage>& messages);
void CheckForOutdatedLevelMessages(const std::vector<NewLevelMessage>& messages);  // only for levels still ahead
bool IsUrgentMessageQueued();
}  // namespace SessionLogic
