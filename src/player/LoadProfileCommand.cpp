/*
 * Requests the profile with the options set on the command, then runs the follow-ups in order:
 * level notices, the achievement report and the external strings. A failed request skips them all.
 * Callers set the options before running the command and read `result` afterwards.
 */
#include "player/LoadProfileCommand.h"

#include "account/LoginCommand.h"
#include "clubs/levels/CountryClubLevelUpCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/RefreshExternalStringsCommand.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ReloadPlayer.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "services/achievements/AchievementManager.h"
#include "state/devices/SwingDeviceManager.h"

Ref<LoadProfileCommand> LoadProfileCommand::CreateWithInventory(BaseCommand* parent) {
  const auto command = Create(parent);
  command->includeInventory = true;
  command->showImmediateLevelUp = false;
  return command;
}

Routine LoadProfileCommand::RunInternal() {
  const auto request = New<GetProfileRequest>(ClientSession::Instance().userId);
  request->cancelOpenGames = cancelOpenGames;
  request->includeInventory = includeInventory;
  request->suppressEvents = suppressEvents;
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  // Both the caller and the remote configuration must allow these results.
  request->includeMultiPlayerResults =
      includeMultiPlayerResults && MobileConfigRepository::Vars().enableHeadToHeadStats;

  if (!co_await LoadProfile(Ref<BaseCommand>(this), request,
                            {.message = StringTable::GetString("webrequest.updatingprofile"),
                             .showProgress = !isQuiet,
                             .showFailureMessage = !isQuiet,
                             .allowCancel = CancelFlags::AfterError})) {
    // `result` starts as `Success`, so this is the only place that has to set it.
    result = Result::Failed;
    co_return;
  }

  // The profile is applied before its notices are shown. Later it would undo purchases that the player makes there.
  if (showImmediateLevelUp) co_await ShowLevelUps();
  AchievementManager::ReportCareerEarning();
  // The profile decides the language.
  if (isQuiet) {
    // Not awaited: a quiet load can finish before the strings have arrived.
    RefreshExternalStringsCommand::FetchIfMissing(nullptr);
  } else {
    co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(this));
  }
}

std::vector<DeepLinkPtr> LoadProfileCommand::GetLevelUpSequence() const {
  // The messages stay in the session, as nothing is removed here.
  if (gameObject->FindInParents<LoginCommand>()) return {};  // the home screen shows the notices
  const ClientSession& session = ClientSession::Instance();
  std::vector<DeepLinkPtr> notices;
  // Levels and tiers share one notice: two new levels and a new tier still add a single entry. The
  // club's notice comes after it.
  if (!session.newLevelMessages.empty() || !session.newTierMessages.empty()) {
    notices.push_back(std::make_shared<LevelUpDeepLink>());
  }
  if (!session.newCountryClubLevelMessages.empty()) notices.push_back(std::make_shared<CountryClubLevelUpDeepLink>());
  return notices;
}

Routine LoadProfileCommand::ShowLevelUps() {
  // The list is built once and lives until the loop ends, so messages that arrive while a notice
  // is open don't extend it.
  for (const DeepLinkPtr& notice : GetLevelUpSequence()) {
    // Just the type of a notice matters here. Whatever isn't a `LevelUpDeepLink` is taken for the
    // club's, so a further kind in `GetLevelUpSequence` needs its own branch.
    if (std::dynamic_pointer_cast<LevelUpDeepLink>(notice)) {
      const auto command = LevelAndTierUpCommand::Create(this);
      command->levelUpTitle = StringTable::GetString("LevelUp");
      co_await Call(command);
    } else {
      co_await Call(CountryClubLevelUpCommand::Create(this));
    }
  }
}
