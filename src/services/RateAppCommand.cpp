/*
 * Decides whether the player may be asked for a rating, and runs the question. The check combines
 * configuration, session state and stored settings. The command then shows the panel, waits for
 * one click, acts on it, and clears the trigger and stores the version so that the check fails
 * afterwards.
 */
#include "services/RateAppCommand.h"

#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"
#include "engine/device/OutsideServices.h"
#include "engine/files/Settings.h"
#include "net/transport/ClientSession.h"
#include "services/RateAppLogic.h"
#include "services/RateThisAppPanel.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/ClickListener.h"
#include "ui/device/DeviceLogic.h"

static constexpr const char* kDefaultVersionPref = "0.0.0";

// Compares just the first two parts of the version: after a review in 2.5.1, version 2.5.9 counts
// as reviewed and 2.6.0 doesn't. A version with fewer than two parts counts as not reviewed.
static bool HasSameMajorReleaseBeenReviewed() {
  const auto current = Split(JexUtilities::GetPrintableBundleVersion(), ".");
  const auto reviewed = Split(Settings::Text(PlayerPrefsKey::AndroidReviewVersion, kDefaultVersionPref), ".");
  return current.size() >= 2 && reviewed.size() >= 2 && current[0] == reviewed[0] && current[1] == reviewed[1];
}

// False while no session start is stored. Exactly the given number of minutes isn't enough yet.
static bool HasPassedMinSessionTime(int minutes) {
  const auto start = PlayerPrefsHelper::GetDateTime(PlayerPrefsKey::appRatingSessionStartTime);
  return start && DateTime::UtcNow() - start->ToUtc() > TimeSpan::FromMinutes(minutes);
}

static void SetReviewedVersion() {
  Settings::SetText(PlayerPrefsKey::AndroidReviewVersion, JexUtilities::GetPrintableBundleVersion());
  JexUtilities::ResetAppReview();
  JexUtilities::SetReviewTimeToCurrentTime();
}

// The order matters, because `IsAppEligibleForReview` writes its settings on the first call.
bool RateAppCommand::CheckForReviewEligibility() {
  // The test of `config` must come before its fields are read. A development environment skips the
  // version test but none of the others.
  const auto& config = MobileConfigRepository::Vars().thirdPartyAddons;
  return DeviceLogic::IsMobileBuild() && config && config->rateApp &&
         JexUtilities::IsAppEligibleForReview(config->launchCount, config->hoursBetweenPrompt) &&
         ClientSession::Instance().hasTriggeredRatingAction && FTELogic::IsMandatoryFteComplete() &&
         (EnvironmentConfig::Instance().IsDevEnvironment() || !HasSameMajorReleaseBeenReviewed()) &&
         HasPassedMinSessionTime(config->minimumSessionTimeInMinutes);
}

Routine RateAppCommand::RunInternal() {
  const auto panel = Own(CreateRateAppPanel());
  co_await panel->FadeIn();

  // The back key, the background and the close button match neither branch, so they just close the
  // panel.
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  if (clicked == panel->yesButton->gameObject) {
    OutsideServices::AskForReview(StringTable::GetString("ReviewTitle"), StringTable::GetString("ReviewBodyGoogle"));
  } else if (clicked == panel->noButton->gameObject) {
    OptionsLogic::Contact();
  }

  // Done for every answer and before the fade, so the question is already settled while the panel
  // is still closing.
  RateAppLogic::ResetTriggeredRatingAction();
  SetReviewedVersion();
  co_await panel->FadeOut();
  panel->Destroy();
}
