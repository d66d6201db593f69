/*
 * Runs the mulligan offer as a coroutine that waits for clicks on the panel and reports the
 * player's answers as notifications. The loop has no exit of its own, so the command runs until it
 * is ended from outside. Suspension and the aids of the swing meter can both hide the panel, so
 * each path that shows it again must check the other cause.
 */
#include "play/shot/offers/MulliganCommand.h"

#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/offers/MulliganPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"

Routine MulliganCommand::RunInternal() {
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, &MulliganCommand::OnSwingMeterUpdate);
  mgPanel = Own(CreateMulliganPanel());
  click = mgPanel->CreateClickListener();
  click->EnableAllButtons(true);
  mgPanel->ShowMulliganButton();
  GameObject* const no = mgPanel->mulliganConfirmationNoButton->gameObject;
  // The back key counts as a click on No. The pointer is captured by value because the handler
  // outlives this call's setup code.
  OnBackKey(no, this, [this, no] { HandleClick(no); });
  for (;;) {
    co_await click;
    // The click is taken before the lock is checked, so a click that arrives during a lock is
    // dropped instead of being handled later.
    const auto clicked = click->Pop();
    if (!IsInputLocked()) HandleClick(clicked);
  }
}

void MulliganCommand::HandleClick(const GameObject* clicked) {
  if (clicked == mgPanel->mulliganButton->gameObject) {
    mgPanel->ShowConfirmation();
    onNotify.Raise(Notification::Activated);
  } else if (clicked == mgPanel->mulliganConfirmationNoButton->gameObject) {
    // The question has to close first, since ShowMulliganButton does nothing while it is open.
    mgPanel->HideConfirmation();
    mgPanel->ShowMulliganButton();
    onNotify.Raise(Notification::Canceled);
  } else if (clicked == mgPanel->mulliganConfirmationYesButton->gameObject) {
    mgPanel->HideConfirmation();
    onNotify.Raise(Notification::Accepted);
  } else if (clicked == mgPanel->mulliganTooltipCloseButton->gameObject) {
    mgPanel->HideTooltip();
    // No parent, so that the next swing doesn't cancel the request.
    SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::Mulligan)->RunAndDestroy();
  }
}

void MulliganCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  const bool aidBegins = flags & (SwingMeterParameters::PreviewStart | SwingMeterParameters::PuttViewStart);
  const bool aidEnds = flags & (SwingMeterParameters::PreviewComplete | SwingMeterParameters::PuttViewEnd);
  if (!aidBegins && !aidEnds) return;
  // If one update carries both a start and an end flag, the start wins.
  hide = aidBegins;
  mgPanel->Hide(hide || IsSuspended());
}

void MulliganCommand::SetLockInputInternal(bool isLocked) {
  // Without a panel there is no listener to switch either, as RunInternal creates one right after
  // the other.
  if (!mgPanel) return;
  click->EnableAllButtons(!isLocked);
  if (isLocked) {
    mgPanel->AnimateMulliganOut();
  } else {
    mgPanel->ShowMulliganButton();
  }
}

void MulliganCommand::OnSuspend() { mgPanel->Hide(true); }
void MulliganCommand::OnResume() { StartRoutine(ShowAfterSuspension()); }
Routine MulliganCommand::ShowAfterSuspension() {
  co_await NextFrame();
  // Things may have changed during the frame of waiting, so the state is checked afresh. If an aid
  // is still open, its end will show the panel through OnSwingMeterUpdate.
  if (!mgPanel || hide || IsSuspended()) co_return;
  mgPanel->Hide(false);
  mgPanel->ShowMulliganButton();
}
