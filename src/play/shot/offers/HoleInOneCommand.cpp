/*
 * Keeps the hole-in-one offer on screen and lets the player stake credits on it. A click on the
 * offer opens the confirmation panel, whose stake goes to the server; only an accepted request
 * marks the challenge as active in the session. The mode of `hioPanel` is the state that the other
 * methods go by: contact with the ball declines what isn't accepted, and locking the input hides
 * an open offer.
 */
#include "play/shot/offers/HoleInOneCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/multiplayer/AcceptHioChallengeRequest.h"
#include "net/transport/Send.h"
#include "play/shot/ShotScene.h"
#include "play/shot/offers/HoleInOneConfirmationPanel.h"
#include "play/shot/offers/HoleInOnePanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/BalanceMark.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Routine HoleInOneCommand::RunInternal() {
  ShotScene::Objects().ShowHIOChallenge(true);
  hioPanel = OwnPanel(this, CreateHoleInOnePanel());
  // The session remembers an accepted challenge, so a command started later on the same session
  // shows it as accepted instead of offering it again.
  const bool isAccepted = GameLogic::LocalMultiplayerSession()->isHioChallengeActive;
  hioPanel->SetMode(isAccepted ? HoleInOnePanel::Mode::Accepted : HoleInOnePanel::Mode::Available);

  const auto clicks = hioPanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    const std::string clicked = clicks->Pop()->name;
    // The click has already been taken from the listener, so one made while the input is locked is
    // dropped and not carried out later.
    if (IsInputLocked()) continue;
    if (clicked == "ButtonClose") DeclineChallenge();
    if (clicked != "ButtonHIO") continue;
    // Lives until the end of this pass of the loop, and so spans the whole confirmation.
    const Covered below{hioPanel};
    onNotify.Raise(Notification::Active);
    co_await RunWithSuspend(ConfirmChallenge());
    onNotify.Raise(Notification::Inactive);
    clicks->PopAll();  // a second tap on the offer must not open it again, and take a second stake
  }
}

Routine HoleInOneCommand::ConfirmChallenge() {
  const GameSession& game = GameLogic::Game();
  const HIOHole* challenge = GameLogic::GetActiveHioChallenge();
  if (!challenge) co_return;
  // Copied before the first wait, so that the request doesn't need the pointer later.
  const int holeNumber = challenge->holeNumber;
  const auto panel = hioConfirmationPanel = OwnPanel(this, CreateHIOChallengePanel());
  panel->Init(*PlayerLogic::CurrentPlayer(),
              {game.hioChallengeAmount1, game.hioChallengeAmount2, game.hioChallengeAmount3}, *challenge);

  const auto clicks = panel->CreateClickListener();
  for (;;) {
    // Any other button, like going back, leaves without a stake.
    if ((co_await clicks->NextOrBack())->name != "ButtonConfirm") break;
    if (co_await AcceptHIOChallenge(panel->Wage(), panel->SelectedWageIndex(), holeNumber)) {
      hioPanel->SetMode(HoleInOnePanel::Mode::Accepted);
      break;
    }
    // After a failed request the panel stays open for another try. Taps made during the request
    // are discarded, so they can't confirm or cancel by themselves.
    clicks->PopAll();
  }
  panel->Destroy();
  hioConfirmationPanel = nullptr;
}

RoutineOf<bool> HoleInOneCommand::AcceptHIOChallenge(int amount, int wageIndex, int holeNumber) {
  const auto request = New<AcceptHioChallengeRequest>();
  request->gameId = GameLogic::Game().gameId;
  // The server is told which of the stakes was chosen, not its amount. The amount serves only to
  // update the local balance.
  request->option = wageIndex;
  request->holeNumber = holeNumber;
  const auto balance = BalanceMark::Now();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.acceptingchallenge"))) co_return false;

  GameLogic::LocalMultiplayerSession()->isHioChallengeActive = true;
  // The stake is deducted only after the server has accepted, through the mark taken before the
  // request was sent.
  balance.SpendCredits(amount);
  co_return true;
}

void HoleInOneCommand::DeclineChallenge() {
  ShotScene::Objects().ShowHIOChallenge(false);
  hioPanel->SetMode(HoleInOnePanel::Mode::Declined);
}
void HoleInOneCommand::OnBallContact() {
  if (hioPanel->GetMode() != HoleInOnePanel::Mode::Accepted) DeclineChallenge();
}

void HoleInOneCommand::SetLockInputInternal(bool isLocked) {
  using Mode = HoleInOnePanel::Mode;
  // `None` stands for an offer hidden by the lock, and unlocking turns it back into `Available`.
  // `Accepted` and `Declined` pass through both unchanged, so a declined offer doesn't return.
  if (isLocked && hioPanel->GetMode() == Mode::Available) hioPanel->SetMode(Mode::None);
  if (!isLocked && hioPanel->GetMode() == Mode::None) hioPanel->SetMode(Mode::Available);
}

void HoleInOneCommand::OnSuspend() { SuspendChildCommands(); }
void HoleInOneCommand::OnResume() { ResumeChildCommands(); }
