/*
 * Runs the offer of a gimme from the panel to the server's reply. Two routines work side by side:
 * one waits for a click, the other counts down and accepts when the time is up. They meet in
 * `gimmePanel`, which `Close` sets to null, so whichever side closes the panel has decided the
 * offer.
 */
#include "play/shot/offers/GimmeCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "net/api/multiplayer/TakeGimmeRequest.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "play/shot/offers/FinishHole.h"
#include "play/shot/offers/GimmePanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/training/tips/FTEGimmeCommand.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine GimmeCommand::RunInternal() {
  gimmePanel = OwnPanel(this, CreateGimmePanel());
  if (MobileConfigRepository::Vars().multiplayer.nextShotPotentialDisplayEnabled) {
    co_await gimmePanel->DisplayFinalShotMessage();
  }
  if (FTELogic::ShowGimme()) {
    tip = FTEGimmeCommand::Create(this, gimmePanel);
    tip->Run();
  }

  const auto clicks = gimmePanel->Offer();
  const auto countdown = StartRoutine(CountDown());
  while (gimmePanel && clicks->IsEmpty()) co_await NextFrame();
  // A null panel means that the countdown has accepted. It is still sending the request, so the
  // command waits for it and doesn't end before `result` is set.
  if (!gimmePanel) {
    co_await countdown;
    co_return;
  }
  // Has to stop before `Close`, because the countdown uses `gimmePanel` in each frame.
  countdown->Stop();
  const bool isTaken = clicks->Pop()->name == "ButtonGimme";
  Close(isTaken);
  if (isTaken) co_await TakeGimme();
}

// The countdown continues while a menu is open, because the other players are waiting.
Routine GimmeCommand::CountDown() {
  const SteadyTime end = SteadyNow() + TimeSpan::FromSeconds(MobileConfigRepository::Vars().multiplayer.dialogTimeout);
  for (TimeSpan left; GameLogic::Game().isComplete || (left = end - SteadyNow()).TotalSeconds() >= 1;) {
    gimmePanel->ShowTimeLeft(left);
    co_await NextFrame();
  }
  Close(true);
  co_await TakeGimme();
}

// Both members are cleared before their objects are destroyed. The tutorial counts as finished
// only if the gimme is taken.
void GimmeCommand::Close(bool isTaken) {
  if (tip && isTaken) tip->EndFte();
  if (tip) std::exchange(tip, nullptr)->Destroy();
  std::exchange(gimmePanel, nullptr)->Destroy();
}

Routine GimmeCommand::TakeGimme() {
  const auto request = New<TakeGimmeRequest>();
  request->gameId = GameLogic::Game().gameId;
  request->holeNumber = GameLogic::Game().currentHoleIndex + 1;
  // On failure `FinishHole` has already set `result` to the kind of error, so it must not be
  // overwritten.
  if (!co_await FinishHole(Ref(this), request, StringTable::GetString("GimmeRequest.Gimme"))) co_return;
  result = Result::Gimme;

  // Fetches the events that the gimme has caused, without waiting for the next poll.
  co_await PollGameServerEventsCommand::FetchBriefly();
}

void GimmeCommand::OnSuspend() { SuspendChildCommands(); }
void GimmeCommand::OnResume() { ResumeChildCommands(); }
