#include "social/sharing/SocialLogic.h"

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/files/UserFiles.h"
#include "play/world/CourseDef.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

void SocialLogic::Share(const std::string& text, const std::string& subject, const std::string& picture,
                        const std::string& targetApp) {
  Device::Share(text, subject, picture, targetApp);
  EquipmentSavedPanel::ShowOnce(EquipmentSavedPanel::SaveType::Copied);
}

void SocialLogic::ShareScreenShot(const std::string& fileName, const std::string& score) {
  const std::string path = UserFiles::PathOf(fileName).value_or(fileName).string();
  // Only files directly in the folder may be shared, since its subfolders hold private data.
  const bool isBareName = std::filesystem::path(fileName).filename() == fileName;
  if (!isBareName || !UserFiles::Exists(fileName)) {
    return DebugUtils::LogError("There is no screenshot available at path: " + path);
  }

  const auto& course = SessionLogic::ActiveGameSession()->courseDef;
  const std::string message = Format(ZuzuStrings::ShareScoreMessage(), {score, course ? course->userFriendlyName : ""});
  const std::string golfer = Format(ZuzuStrings::ShareScoreGolferName(), {PlayerLogic::CurrentPlayer()->username});
  ShareScreenshotPrompt(path, message, MobileConfigRepository::GetTrackingURLById("share_scorecard"), golfer);
}

void SocialLogic::ShareScreenshotPrompt(const std::string& pathToImage, const std::string& message,
                                        const std::string& appStoreURL, const std::string& golferName) {
  Share(Join({message, golferName, appStoreURL}, "\n"), {}, pathToImage);
}

namespace FriendsLogic {
void ShareWithFriends() {
  const std::string link = MobileConfigRepository::GetTrackingURLById("add_friend");
  SocialLogic::Share(
      StringTable::GetFormattedString("ContactFriendMessage", link, PlayerLogic::CurrentPlayer()->username));
}
void ShareWithFriendsCountryClub() {
  using StringTable::GetFormattedString;
  const Player& player = *PlayerLogic::CurrentPlayer();
  const std::string link = MobileConfigRepository::GetTrackingURLById("invite_countryclub");
  SocialLogic::Share(GetFormattedString("ContactFriendCountryClubGolferName", player.username) +
                         GetFormattedString("ContactFriendCountryClubName", player.countryClub),
                     GetFormattedString("ContactFriendCountryClubMessage", link));
}
}  // namespace FriendsLogic
