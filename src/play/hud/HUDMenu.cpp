#include "play/hud/HUDMenu.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/object/Clock.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDPanel.h"
#include "play/hud/WithdrawQuestion.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

void HUDMenu::Begin(HUDCommand* command, HUDPanel* movedAside) {
  hud = command;
  hudPanel = movedAside;
}

bool HUDMenu::ListsInvitations() const { return inGameMenuCommand && !inGameMenuCommand->isActive; }

Routine HUDMenu::Open() {
  menuClosing = false;
  hud->onNotify.Raise(HUDCommand::Notification::Activated);
  inGameMenuCommand = InGameMenuCommand::Create(hud);
  inGameMenuCommand->onComplete.Add(this, &HUDMenu::OnMenuComplete);
  hudPanel->MoveIn();
  co_await inGameMenuCommand->RunAndWait();
}
void HUDMenu::Close() {
  if (inGameMenuCommand->IsRunning() && !inGameMenuCommand->isActive) inGameMenuCommand->Exit();
}
bool HUDMenu::MakeWay() {
  if (!inGameMenuCommand) return false;
  std::exchange(inGameMenuCommand, nullptr)->Destroy();
  StartRoutine(hudPanel->MoveOut());
  return !menuClosing;
}

Routine HUDMenu::OnInGameMenuSelection() {
  hud->Suspend();
  inGameMenuCommand->inGameMenuPanel->ClosePanel();
  co_await hudPanel->MoveOut();
}

void HUDMenu::OnMenuComplete(BaseCommand*) {
  using Result = InGameMenuCommand::ResultEnum;
  switch (inGameMenuCommand->result) {
    case Result::Restart: StartRoutine(ConfirmRestart()); break;
    case Result::EndRound:
    case Result::Withdraw: StartRoutine(ConfirmWithdraw()); break;
    case Result::JoinGame: hud->onNotify.Raise(HUDCommand::Notification::JoinGame); break;
    case Result::PracticePuttingReset: hud->onNotify.Raise(HUDCommand::Notification::PracticePuttingRestart); break;
    case Result::PickUpBall:
      hud->onNotify.Raise(HUDCommand::Notification::PickUpBall);
      ReturnFromMenu();  // the others play on
      break;
    case Result::ConcedeMaximumReached:
      hud->onNotify.Raise(HUDCommand::Notification::ConcedeMaximumReached);
      [[fallthrough]];
    default: ReturnFromMenu();
  }
  StartRoutine(CloseLeftMenu());
}

void HUDMenu::ReturnFromMenu() {
  hud->KeepHidden(false);
  if (!hud->IsSuspended()) return hud->GiveScreenBack();
  hud->onNotify.Raise(HUDCommand::Notification::Deactivated);
  hud->Resume();
}

Routine HUDMenu::CloseLeftMenu() {
  menuClosing = true;
  const Ref<InGameMenuCommand> menu = inGameMenuCommand;
  if (!hudPanel->isOut) {
    menu->inGameMenuPanel->ClosePanel();
    hud->CloseInvitationNotification();
    co_await hudPanel->MoveOut();
  }
  menu->Destroy();
  inGameMenuCommand = nullptr;
}

// ---- Questions

RoutineOf<bool> HUDMenu::Confirm(Ref<ConfirmDialogCommand> dialog) {
  confirmDialogCommand = dialog;
  co_await Call(dialog);
  confirmDialogCommand = nullptr;
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

// The others don't wait for an answer: when the player's time for the shot is over, the question goes.
void HUDMenu::Update() {
  timeWithoutClock = HoldsUpOthers() ? timeWithoutClock + Clock::UnscaledDeltaTime() : 0;
  if (!confirmDialogCommand || !confirmDialogCommand->IsRunning()) return;
  const bool isTimeOver = GameLogic::IsMultiplayer() && GameLogic::IsLocalPlayerActive() && HasShotTimerExpired();
  if (!isTimeOver && !IsForgotten()) return;
  confirmDialogCommand->result = ConfirmDialogAction::Cancel;
  confirmDialogCommand->Exit();
}

// While a ball flies no clock runs, but the flight waits for the menu, and all players for the next shot.
bool HUDMenu::HoldsUpOthers() const {
  if (!GameLogic::IsMultiplayer() || GameLogic::IsVelMoraGame()) return false;
  const bool isOpen = inGameMenuCommand && !inGameMenuCommand->isActive;  // a screen that it opened has its own clock
  const bool isClockRunning = GameLogic::Game().activeShotTimeoutExpirationUtc && !HasShotTimerExpired();
  return (isOpen || IsAsking()) && !isClockRunning;
}
bool HUDMenu::IsForgotten() const {
  return timeWithoutClock >= MobileConfigRepository::Vars().multiplayer.dialogTimeout;
}

bool HUDMenu::HasShotTimerExpired() {
  const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc;
  return expiration && *expiration < DateTime::UtcNow();
}

Routine HUDMenu::ConfirmRestart() {
  const auto dialog = ConfirmDialogCommand::Create(hud, StringTable::GetExpandedString("FriendsAreYouSure"),
                                                   StringTable::GetExpandedString("RestartRound.ConfirmBody"),
                                                   StringTable::GetExpandedString("Generic.Restart"),
                                                   StringTable::GetExpandedString("WithdrawCancel"));
  dialog->spendsOrDeletes = true;
  if (co_await Confirm(dialog)) {
    hud->onNotify.Raise(HUDCommand::Notification::Restart);
  } else {
    ReturnFromMenu();
  }
}

Routine HUDMenu::ConfirmWithdraw() {
  const WithdrawQuestion question = WithdrawQuestion::OfActiveGame();
  CoinGameStake stake;
  if (question.namesTheStake) stake = co_await CoinGameStake::OfActiveGame(Ref<BaseCommand>(hud));
  std::vector<std::string> otherLabels;
  if (!stake.entryFee.empty()) otherLabels = {stake.room, stake.prize};

  const auto dialog = ConfirmDialogCommand::Create(hud, question.title, question.body, question.confirm,
                                                   StringTable::GetExpandedString("WithdrawCancel"), otherLabels);
  dialog->spendsOrDeletes = true;
  if (GameLogic::IsCoinGame()) dialog->displayType = DialogDisplayType::CoinGame;
  if (!co_await Confirm(dialog)) co_return ReturnFromMenu();

  if (GameLogic::IsCoinGame()) stake.LogForfeit("InGameForfeit");
  hud->onNotify.Raise(HUDCommand::Notification::MainMenu);
}
