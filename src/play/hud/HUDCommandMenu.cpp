/*
 * Opens the in-game menu, one at a time, and turns its result into a notification for the parent.
 * OpenLeftMenu raises Activated and waits; OnMenuComplete reads the result, starts a question
 * where the round would be lost, and starts CloseLeftMenu beside it. A declined question and the
 * choices that go on with the round end in ReturnFromMenu, which raises Deactivated to match.
 * Update watches the open question through confirmDialogCommand.
 */
#include "core/strings/StringTable.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDInvitations.h"
#include "play/hud/HUDPanel.h"
#include "play/hud/WithdrawQuestion.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

// The HUD's side of the in-game menu: opening it, acting on what the player chose, and asking before a round is lost.

Routine HUDCommand::OpenLeftMenu() {
  // A second call doesn't open another menu: it closes one that is running but not active, and
  // otherwise does nothing. The pointer stays set until CloseLeftMenu has destroyed the menu, so
  // none can open while the old one slides away.
  if (inGameMenuCommand) {
    if (inGameMenuCommand->IsRunning() && !inGameMenuCommand->isActive) inGameMenuCommand->Exit();
    co_return;
  }
  if (ShowsShotPanel()) shotPanel->HideShotPanel(true);
  invitations->DropBanner();
  menuClosing = false;
  onNotify.Raise(Notification::Activated);
  inGameMenuCommand = InGameMenuCommand::Create(this);
  inGameMenuCommand->onComplete.Add(this, &HUDCommand::OnMenuComplete);
  hudPanel->MoveIn();
  co_await inGameMenuCommand->RunAndWait();
}

Routine HUDCommand::OnInGameMenuSelection() {
  // The suspension made here is ended by Resume in ReturnFromMenu.
  Suspend();
  inGameMenuCommand->inGameMenuPanel->ClosePanel();
  co_await hudPanel->MoveOut();
}

void HUDCommand::OnMenuComplete(BaseCommand*) {
  using Result = InGameMenuCommand::ResultEnum;
  switch (inGameMenuCommand->result) {
    case Result::Restart: StartRoutine(ConfirmRestart()); break;
    case Result::EndRound:
    case Result::Withdraw: StartRoutine(ConfirmWithdraw()); break;
    case Result::JoinGame: onNotify.Raise(Notification::JoinGame); break;
    case Result::PracticePuttingReset: onNotify.Raise(Notification::PracticePuttingRestart); break;
    case Result::PickUpBall:
      onNotify.Raise(Notification::PickUpBall);
      ReturnFromMenu();  // the others play on
      break;
    // Notifies the parent and then returns to play like the default case.
    case Result::ConcedeMaximumReached: onNotify.Raise(Notification::ConcedeMaximumReached); [[fallthrough]];
    default: ReturnFromMenu();
  }
  StartRoutine(CloseLeftMenu());
}

void HUDCommand::ReturnFromMenu() {
  onNotify.Raise(Notification::Deactivated);
  keepHidden = false;
  // After a selection the HUD is suspended and Resume brings it back; a menu that was closed
  // without one leaves nothing to resume, so the panels are shown directly.
  if (IsSuspended()) {
    Resume();
  } else {
    StartRoutine(ShowPanelsAtEndOfFrame());
  }
}

Routine HUDCommand::CloseLeftMenu() {
  menuClosing = true;
  const Ref<InGameMenuCommand> menu = inGameMenuCommand;
  // Skipped when the panel is already out, as after OnInGameMenuSelection.
  if (!hudPanel->isOut) {
    menu->inGameMenuPanel->ClosePanel();
    CloseInvitationNotification();
    co_await hudPanel->MoveOut();
  }
  menu->Destroy();
  inGameMenuCommand = nullptr;
}

// ---- Questions

RoutineOf<bool> HUDCommand::Confirm(Ref<ConfirmDialogCommand> dialog) {
  // The member is set only while the dialog runs, which is how Update finds it. Any result other
  // than Confirm counts as no.
  confirmDialogCommand = dialog;
  co_await Call(dialog);
  confirmDialogCommand = nullptr;
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

// The others don't wait for an answer: when the player's time for the shot is over, the question goes.
void HUDCommand::Update() {
  if (!confirmDialogCommand || !confirmDialogCommand->IsRunning()) return;
  if (!GameLogic::IsMultiplayer() || !GameLogic::IsLocalPlayerActive() || !HasShotTimerExpired()) return;
  // The result has to be set before Exit, because Confirm reads it as soon as the dialog ends.
  confirmDialogCommand->result = ConfirmDialogAction::Cancel;
  confirmDialogCommand->Exit();
}

// Without an expiration the time never runs out. The comparison is strict: at exactly the
// expiration time the answer is still false.
bool HUDCommand::HasShotTimerExpired() {
  const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc;
  return expiration && *expiration < DateTime::UtcNow();
}

Routine HUDCommand::ConfirmRestart() {
  const auto dialog = ConfirmDialogCommand::Create(this, StringTable::GetExpandedString("FriendsAreYouSure"),
                                                   StringTable::GetExpandedString("RestartRound.ConfirmBody"),
                                                   StringTable::GetExpandedString("Generic.Restart"),
                                                   StringTable::GetExpandedString("WithdrawCancel"));
  dialog->spendsOrDeletes = true;
  if (co_await Confirm(dialog)) {
    onNotify.Raise(Notification::Restart);
  } else {
    ReturnFromMenu();
  }
}

Routine HUDCommand::ConfirmWithdraw() {
  const WithdrawQuestion question = WithdrawQuestion::OfActiveGame();
  CoinGameStake stake;
  // Fetched before the dialog is built, since its extra labels come from the stake. If the
  // question doesn't name a stake, the entry fee stays empty and no labels are added.
  if (question.namesTheStake) stake = co_await CoinGameStake::OfActiveGame(Ref<BaseCommand>(this));
  std::vector<std::string> otherLabels;
  if (!stake.entryFee.empty()) otherLabels = {stake.room, stake.prize};

  const auto dialog = ConfirmDialogCommand::Create(this, question.title, question.body, question.confirm,
                                                   StringTable::GetExpandedString("WithdrawCancel"), otherLabels);
  dialog->spendsOrDeletes = true;
  if (GameLogic::IsCoinGame()) dialog->displayType = DialogDisplayType::CoinGame;
  if (!co_await Confirm(dialog)) co_return ReturnFromMenu();

  // The forfeit is logged only after a yes, and before the parent hears that the round is given
  // up.
  if (GameLogic::IsCoinGame()) stake.LogForfeit("InGameForfeit");
  onNotify.Raise(Notification::MainMenu);
}
