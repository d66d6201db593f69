#pragma once
#include <string>
#include <vector>

#include "clubs/CountryClubNewLevelMessage.h"
#include "progression/levels/LevelMessages.h"
#include "social/Message.h"

// Notices of the server that wait to be shown. Each is queued once, whatever replies and events repeat it.
namespace SessionLogic {
void AddNewLevelMessages(const std::vector<NewLevelMessage>& messages);
void AddNewTierMessages(const std::vector<NewTierMessage>& messages);
void AddNewCountryClubLevelMessages(const std::vector<CountryClubNewLevelMessage>& messages);
void AddNewGiftMessages(const std::vector<OtherMessage>& messages);
void CheckForOutdatedLevelMessages(const std::vector<NewLevelMessage>& messages);  // adds those of levels still ahead
bool IsUrgentMessageQueued();
}  // namespace SessionLogic
