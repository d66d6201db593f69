#include "tutorial/state/FTEStatusManager.h"

#include "core/commands/CommandHook.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "net/api/progression/SetFteStatusRequest.h"
#include "net/api/progression/SetMobileFteStatusRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"

namespace FTEStatusManager {
static constexpr float webFTECompleteValue = 31;  // value for the completed older tutorial

bool IsFTEComplete() {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && (player->mobileFteStatus == MobileFTEStatus::Completed ||
                    player->mobileFteStatus == MobileFTEStatus::CoinsAwarded);
}

static Routine CompleteOlderTutorials(Ref<BaseCommand> parent) {
  if (PlayerLogic::CurrentPlayer()->fteStatus != webFTECompleteValue) {
    const auto request = New<SetFteStatusRequest>();
    request->fteStatus = Decimal(std::int64_t(webFTECompleteValue));
    request->fteObjectivesCompleted = true;
    co_await Send(parent, request, StringTable::GetString("webrequest.updatetutorial"));
  }
  if (!FTEProgression::GetMandatoryCompleted(0)) {
    co_await Call(SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::SwingTraining));
  }
}
Routine SetFteStatus(Ref<BaseCommand> parent, MobileFTEStatus status, bool force) {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) co_return;
  const MobileFTEStatus former = player->mobileFteStatus;
  const bool isCompleted = status == MobileFTEStatus::Completed;
  if (status == MobileFTEStatus::Registered || status > former || force) {
    player->mobileFteStatus = status;
    co_await Send(parent, New<SetMobileFteStatusRequest>(std::int32_t(status), isCompleted, false));
  }
  if (isCompleted) co_await CompleteOlderTutorials(parent);
  if (status > former || (status == former && status == MobileFTEStatus::AimedShotAttempted)) {
    EventLogic::LogFTEEvent(NameOf(status));
  }
}

Routine SetFTESucceeded(Ref<BaseCommand> parent) {
  EventLogic::LogTutorialComplete();
  return SetFteStatus(std::move(parent), MobileFTEStatus::Completed);
}
Routine SetFTELegacyCompleted(Ref<BaseCommand> parent) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player && player->mobileFteStatus != MobileFTEStatus::Completed) EventLogic::LogFTEEvent("LegacyCompleted");
  return SetFTESucceeded(std::move(parent));
}
Routine SetFTEExited(Ref<BaseCommand> parent, Training training) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player && player->mobileFteStatus != MobileFTEStatus::Completed) {
    EventLogic::LogFTEEvent(training == Training::Swing ? "FTEMidSwingTrainingExit" : "FTEMidPuttingTrainingExit",
                            {{"ExitStatus", NameOf(player->mobileFteStatus)}});
  }
  return SetFTESucceeded(std::move(parent));
}
Routine FixupFTEValue(Ref<BaseCommand> parent) {
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || player->mobileFteStatus != MobileFTEStatus::Uninitialized) co_return;
  if (Settings::Has(PlayerPrefsKey::FTEShown)) {
    co_await SetFTELegacyCompleted(parent);
  } else {
    co_await SetFteStatus(parent, MobileFTEStatus::Registered);
  }
}

void ListenToDebugCommands() {
  CommandHook::onCommand->Add(World::Now().Root(), [](const CommandHook::Words& words) {
    if (!EqualsIgnoringCase(words.front(), "fte")) return;
    if (Settings::Has(PlayerPrefsKey::FTEShown)) {
      Settings::Remove(PlayerPrefsKey::FTEShown);
    } else {
      Settings::SetInt(PlayerPrefsKey::FTEShown, 1);
    }
  });
}
}  // namespace FTEStatusManager
