/*
 * Checks the server's version file, offers an update if one is due and restarts the client when
 * the epoch has changed. RunInternal leads from FetchVersion, which fills versionConfig, to
 * ShowPrompt and then to the epoch; a forced panel skips the waiting times and the epoch. The
 * times of the last check and choice and the known epoch are process-wide, so they also apply to
 * later commands.
 */
#include "data/update/UpdateCommand.h"

#include "core/app/FrontEnd.h"
#include "core/app/JexSceneManager.h"
#include "core/strings/StringTable.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "data/update/UpdatePanel.h"
#include "engine/data/DateTime.h"
#include "engine/device/Device.h"
#include "net/errors/ErrorDialogCommand.h"
#include "services/ErrorTrackingManager.h"
#include "ui/OwnPanel.h"

using ErrorTrackingManager::LeaveBreadcrumb;

namespace {
struct Memory {  // outlives restarts of the client
  std::optional<DateTime> lastUpdateTime, lastChoiceTime;
  std::optional<std::string> currentEpoch;
};
ProcessWide<Memory> memory;
// The command whose panel is open. It is weak, so a command that ends early doesn't block later
// offers.
ProcessWide<Weak<UpdateCommand>> offering;

const TimeSpan updatePeriod = TimeSpan::FromMinutes(15);
const TimeSpan quietPeriod = TimeSpan::FromDays(1);  // after the choice "later"
}  // namespace

Ref<UpdateCommand> UpdateCommand::Create(BaseCommand* parent, bool shouldForcePanel) {
  const auto command = Create(parent);
  command->shouldForcePanel = shouldForcePanel;
  return command;
}

Routine UpdateCommand::RunInternal() {
  // Neither the update type nor an earlier "later" is considered here, and the time of the last
  // check stays unchanged.
  if (shouldForcePanel) {
    if (co_await FetchVersion()) co_await ShowPrompt();
    co_return;
  }
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();
  // After a check at 10:00, a command at 10:14 ends here and one at 10:15 asks the server again.
  if (memory->lastUpdateTime && DateTime::Now() < *memory->lastUpdateTime + updatePeriod) co_return;
  // The time isn't recorded on failure, so the next command tries again without waiting for the
  // period to pass.
  if (!co_await FetchVersion()) co_return;
  if (IsPromptDue()) co_await ShowPrompt();

  if (memory->currentEpoch && memory->currentEpoch != versionConfig.epoch) {
    co_await HandleChangedEpoch();
  } else if (!memory->currentEpoch) {
    // The first epoch seen has nothing to differ from, so it is only remembered.
    AdoptEpoch();
  }
  memory->lastUpdateTime = DateTime::Now();
}

RoutineOf<bool> UpdateCommand::FetchVersion() {
  begin = Clock::RealTime();
  loader = LoadServerAssetsCommand::Create(this);
  loader->showProgress = importance == Importance::Needed;
  loader->progressText = StringTable::GetString("webrequest.appUpdate");
  const auto take = [this](VersionConfig config) { versionConfig = std::move(config); };
  loader->AddTask({.url = MediaProvider::GetClientVersionUrl(),
                   .callback = LoadServerAssetsCommand::HandleXml<VersionConfig>(take),
                   .importance = importance});
  co_await Call(loader);
  // Clearing the loader makes IsUnanswered return false from here on. The exchanged reference
  // keeps it alive until its result has been read.
  const bool isLoaded = std::exchange(loader, nullptr)->result == LoadServerAssetsCommand::Result::Success;
  co_return isLoaded && !*offering;  // An open offer is kept for players who return from the store.
}
// True only during a request: with a patience of 5, one begun at second 100 counts as unanswered
// after second 105, or at once if the connection is lost.
bool UpdateCommand::IsUnanswered(double patience) const {
  return loader && (loader->HasLostConnection() || Clock::RealTime() > begin + patience);
}

bool UpdateCommand::IsPromptDue() const {
  // A mandatory update is due at every check, regardless of the quiet period. Types other than
  // these two never are.
  if (versionConfig.updateType != VersionConfig::UpdateType::Optional) {
    return versionConfig.updateType == VersionConfig::UpdateType::Mandatory;
  }
  return !memory->lastChoiceTime || DateTime::Now() >= *memory->lastChoiceTime + quietPeriod;
}

Routine UpdateCommand::ShowPrompt() {
  // A forced panel for any type but Mandatory is the voluntary one.
  const bool isMandatory = versionConfig.updateType == VersionConfig::UpdateType::Mandatory;
  *offering = this;
  const auto panel = OwnPanel(this, CreateUpdatePanel());
  panel->Init(isMandatory);
  LeaveBreadcrumb(isMandatory ? "UpdateCommand: Mandatory update to new version required ."
                              : "UpdateCommand: Voluntary update to new version available.");
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "Button_Update" || clicked == "Button_Update_Now") {
      LeaveBreadcrumb("UpdateCommand: Update selected.");
      // The loop goes on, so the panel is still there when the player comes back from the store.
      Device::OpenUrl(versionConfig.appStoreUpdateUrl);
    } else if (clicked == "Button_Update_Later" || !isMandatory) {  // or the back key
      // Any other click closes a voluntary offer, but a mandatory one closes only through the
      // button for later.
      LeaveBreadcrumb("UpdateCommand: Update deffered.");
      break;
    }
  }
  // Starts the quiet period: after a choice on Monday at 10:00, the next voluntary offer is due on
  // Tuesday at 10:00.
  memory->lastChoiceTime = DateTime::Now();
  *offering = nullptr;
  panel->Destroy();
}

void UpdateCommand::AdoptEpoch() {
  memory->currentEpoch = versionConfig.epoch;
  LeaveBreadcrumb("VersionConfig epoch: " + versionConfig.epoch);
}
Routine UpdateCommand::HandleChangedEpoch() {
  LeaveBreadcrumb("UpdateCommand: Client epoch " + *memory->currentEpoch + " has changed  to " + versionConfig.epoch +
                  " and the game must restart");
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetString("ClientUpdate.Title"),
                                           StringTable::GetString("ClientUpdate.Text"),
                                           StringTable::GetString("Generic.Restart")));
  // Must precede the restart. The remembered epoch outlives it, and the old one would demand a
  // restart again at the next check.
  AdoptEpoch();
  FrontEnd::Restart();
}
