/*
 * Shows the hole information until the player clicks or goes back. In multiplayer games a second
 * routine runs beside that wait and ends the command at `resumeTimeout`, which `Update` also reads
 * to show the time left.
 */
#include "play/game/holeinfo/HoleInfoCommand.h"

#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

Ref<HoleInfoCommand> HoleInfoCommand::Create(BaseCommand* parent, double secondsToAnswer) {
  const auto command = TypedBaseCommand::Create(parent);
  command->secondsToAnswer = secondsToAnswer;
  return command;
}

Routine HoleInfoCommand::RunInternal() {
  holeInfoPanel = Own(CreateHoleInfoPanel());
  holeInfoPanel->Init(activatedFromMenu);
  if (GameLogic::IsMultiplayer()) StartRoutine(StartResumeTimer());

  const auto clicks = holeInfoPanel->CreateClickListener();
  co_await clicks->NextOrBack();
}

Routine HoleInfoCommand::StartResumeTimer() {
  std::string header = StringTable::GetString("multiplayer.autoresume");
  // Opened from the menu, the panel covers a running turn, so the header also says whose turn it
  // is.
  if (activatedFromMenu) {
    header.insert(0, StringTable::GetString(GameLogic::IsLocalPlayerActive() ? "multiplayer.autoresume.your"
                                                                             : "multiplayer.autoresume.opponent"));
  }
  resumeTimeout = SteadyNow() + TimeSpan::FromSeconds(secondsToAnswer);
  co_await Seconds(0.5);
  holeInfoPanel->ShowTimer(header);
  co_await Until([this] { return SteadyNow() >= resumeTimeout; });
  Exit();
}

void HoleInfoCommand::Update() {
  // The display stops once the game is complete, although the timeout itself still applies.
  if (holeInfoPanel && GameLogic::IsMultiplayer() && !GameLogic::Game().isComplete) {
    holeInfoPanel->SetTimeLeft(resumeTimeout - SteadyNow());
  }
}
