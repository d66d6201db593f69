/*
 * Runs the in-game menu from its opening to the consequence of the player's choice. Open moves the
 * HUD aside, waits for the menu, starts sliding its panel out and hands the result to Follow,
 * which acts through the HUD or asks first. Both questions go through Confirm, which also lets the
 * end of a match close the dialog. The routines are suspended at each wait and the game goes on
 * meanwhile, so state read before a wait can be stale after it.
 */
#include "play/hud/HUDMenu.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDPanel.h"
#include "play/hud/WithdrawQuestion.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

void HUDMenu::Begin(HUDCommand* command, HUDPanel* movedAside) {
  hud = command;
  hudPanel = movedAside;
}

Routine HUDMenu::Open() {
  const InFront play(hud);
  const auto menu = InGameMenuCommand::Create(hud);
  inGameMenuCommand = menu;
  menu->inGameMenuPanel = Own(CreateInGameMenuPanel());  // the panel outlives the command, to slide out
  hudPanel->MoveIn();
  co_await hud->RunInFront(menu, InFront::Takes::Play);
  // This is started but not awaited, so a question can come up while the panel is still sliding
  // away.
  StartRoutine(SlideOut(menu->inGameMenuPanel));
  co_await Follow(menu->result);
}

// MoveOut marks the HUD as out, so when the menu command ends, SlideOut skips the animation and
// only destroys the panel.
Routine HUDMenu::OnInGameMenuSelection() {
  inGameMenuCommand->inGameMenuPanel->ClosePanel();
  co_await hudPanel->MoveOut();
}

Routine HUDMenu::SlideOut(Ref<InGameMenuPanel> menu) {
  // The HUD is still aside only if no selection has brought it back through OnInGameMenuSelection.
  if (!hudPanel->isOut) {
    menu->ClosePanel();
    hud->CloseInvitationNotification();
    co_await hudPanel->MoveOut();
  }
  // The panel is destroyed last, because it has to exist for as long as it slides.
  menu->Destroy();
}

Routine HUDMenu::Follow(InGameMenuCommand::ResultEnum chosen) {
  using Result = InGameMenuCommand::ResultEnum;
  using Notification = HUDCommand::Notification;
  // Restarting and withdrawing ask first, because they can cost the player the round. The other
  // choices act at once, and a menu closed without a choice falls to the default and changes
  // nothing.
  switch (chosen) {
    case Result::Restart: co_return co_await ConfirmRestart();
    case Result::EndRound:
    case Result::Withdraw: co_return co_await ConfirmWithdraw();
    case Result::JoinGame: co_return hud->Leave(Notification::JoinGame);
    case Result::PracticePuttingReset: co_return hud->Leave(Notification::PracticePuttingRestart);
    case Result::PickUpBall: co_return hud->onNotify.Raise(Notification::PickUpBall);
    case Result::ConcedeMaximumReached: co_return hud->onNotify.Raise(Notification::ConcedeMaximumReached);
    default: co_return;
  }
}

// ---- Questions

// The result is final, so leaving costs nothing.
static bool IsMatchOver() {
  // A VelMora game never counts as a match here, even when it is multiplayer.
  const bool isInMatch = GameLogic::IsMultiplayer() && !GameLogic::IsVelMoraGame();
  return isInMatch && ClientSession::Instance().gameEndResultObtained;
}
Routine HUDMenu::CloseWhenMatchEnds(Ref<ConfirmDialogCommand> dialog) {
  // The wait also ends when the dialog is gone, so the routine does not linger after an answer. It
  // requires a running dialog, because this routine starts before the dialog does and Exit is
  // meant for an open one.
  co_await Until([dialog] { return !dialog || (dialog->IsRunning() && IsMatchOver()); });
  if (dialog) dialog->Exit();
}

RoutineOf<bool> HUDMenu::Confirm(Ref<ConfirmDialogCommand> dialog) {
  dialog->spendsOrDeletes = true;
  // The watcher has to start before the next line, which returns only when the dialog has closed.
  StartRoutine(CloseWhenMatchEnds(dialog));
  co_await hud->RunInFront(dialog, InFront::Takes::Play);
  // Any result other than Confirm counts as a no.
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

// A used club pass is lost with the round.
static std::string LossOfPass() {
  const auto own = GameLogic::LocalMultiplayerSession();
  const bool hasUsedPass = own && (own->usedCountryClubPass || own->usedSuperPass);
  // The leading space separates the sentence from the body that it is appended to. Without a used
  // pass the text is empty and the body stays as it was.
  return hasUsedPass ? " " + StringTable::GetExpandedString("WithdrawLosesPass") : "";
}

Routine HUDMenu::ConfirmRestart() {
  if (GameLogic::IsInPracticePutting()) co_return hud->Leave(HUDCommand::Notification::Restart);  // drops a new ball
  const auto dialog = ConfirmDialogCommand::Create(
      hud, StringTable::GetExpandedString("FriendsAreYouSure"),
      StringTable::GetExpandedString("RestartRound.ConfirmBody") + LossOfPass(),
      StringTable::GetExpandedString("Generic.Restart"), StringTable::GetExpandedString("WithdrawCancel"));
  if (co_await Confirm(dialog)) hud->Leave(HUDCommand::Notification::Restart);
}

// The server keeps these rounds: the player can close the game and resume later.
static bool IsKeptWhenGameCloses() {
  const bool isAlone = !GameLogic::IsPlayedWithOthers() && !GameLogic::IsWinnerCircleGame();
  // A solo round qualifies unless it is a winners' circle game or in practice mode.
  return isAlone && GameLogic::Game().GetGameMode() != GameMode::Practice;
}

Routine HUDMenu::ConfirmWithdraw() {
  WithdrawQuestion question = WithdrawQuestion::OfActiveGame();
  question.body += LossOfPass();
  if (IsKeptWhenGameCloses()) question.body += " " + StringTable::GetExpandedString("WithdrawKeepsRound");
  CoinGameStake stake;
  // This wait is the reason that the match is checked afterwards and not at the top: it can end
  // while the stake is being fetched. When the question does not name the stake, the stake keeps
  // its empty entry fee and the plain dialog is used.
  if (question.namesTheStake) stake = co_await CoinGameStake::OfActiveGame(Ref<BaseCommand>(hud));
  // If the match is over, the player sees the result and the prizes before leaving.
  if (IsMatchOver()) co_return hud->onNotify.Raise(HUDCommand::Notification::GameResult);
  std::vector<std::string> otherLabels;
  // The room comes first and the prize second. The labels and the coin game layout below depend on
  // the same test, so they appear together or not at all.
  if (!stake.entryFee.empty()) otherLabels = {stake.room, StringHelper::GetCommaDelimitedNumber(stake.prize)};

  const auto dialog = ConfirmDialogCommand::Create(hud, question.title, question.body, question.confirm,
                                                   StringTable::GetExpandedString("WithdrawCancel"), otherLabels);
  if (!stake.entryFee.empty()) dialog->displayType = DialogDisplayType::CoinGame;
  if (!co_await Confirm(dialog)) co_return;

  // The forfeit is logged only after a yes and before the HUD leaves, so a cancelled dialog leaves
  // no entry.
  if (GameLogic::IsCoinGame()) stake.LogForfeit("InGameForfeit");
  hud->Leave(HUDCommand::Notification::MainMenu);
}
