#include "social/sharing/SocialLogic.h"

#include "account/session/SessionLogic.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/device/OutsideServices.h"
#include "engine/files/UserFiles.h"
#include "play/game/GameSession.h"

void SocialLogic::ShareScreenShot(const std::string& fileName, const std::string& score) {
  const std::string path = UserFiles::PathOf(fileName).value_or(fileName).string();
  if (!UserFiles::Exists(fileName)) return DebugUtils::LogError("There is no screenshot available at path: " + path);

  const auto& course = SessionLogic::ActiveGameSession()->courseDef;
  const std::string message = Format(ZuzuStrings::ShareScoreMessage(), {score, course ? course->userFriendlyName : ""});
  const std::string golfer = Format(ZuzuStrings::ShareScoreGolferName(), {SessionLogic::ActivePlayer()->username});
  const std::string link = MobileConfigRepository::GetTrackingURLById("share_scorecard");
  OutsideServices::Record("share sheet", "share", {{"text", Join({message, golfer, link}, "\n")}, {"image", path}});
}
