/*
 * Runs the scorecard from start to finish: it waits until the card may appear, prepares a coin
 * game, shows the panel, offers a gift ball where one is suggested, loads the stats and then
 * answers clicks until one of them closes the card. ClosesWith judges each click, and its result
 * ends the loop or keeps it going. The steps after ShowPanel rely on the panel it creates. The
 * timer works beside this sequence and can end the card while the loop is still waiting for a
 * click.
 */
#include "multiplayer/scorecard/MPScorecardCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "events/shootouts/scorecard/ShootoutsScorecardCommand.h"
#include "events/shootouts/scorecard/ShootoutsScorecardPanel.h"
#include "multiplayer/match/RiskPools.h"
#include "multiplayer/scorecard/CloseMatch.h"
#include "multiplayer/scorecard/MPScorecardEntry.h"
#include "net/records/PlayerInfoData.h"
#include "play/hud/scorecard/ScorecardBasePanel.h"
#include "play/hud/scorecard/ScorecardTimers.h"
#include "play/hud/stats/ScoreCardStatsTabEntry.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLoaderCommand.h"
#include "social/chat/MPChatCommand.h"
#include "social/chat/MPChatPanel.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/Player.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"

Ref<MPScorecardCommand> MPScorecardCommand::Create(BaseCommand* parent, const ScorecardSettings& settings,
                                                   const ScoreCardCommand::Balls& balls) {
  const auto command = ScorecardScreenCommand::Create<MPScorecardCommand>(parent, settings);
  command->playerEquippedBalls = balls;
  return command;
}

Routine MPScorecardCommand::RunInternal() {
  while (!settings.readyToContinue) co_await NextFrame();
  if (GameLogic::IsCoinGame()) co_await PrepareCoinGame();
  ShowPanel();
  // This offer comes without a click, so it asks for no error message; the gift button passes
  // true.
  if (CloseMatch::ShouldSuggestGift(playerEquippedBalls)) co_await GiveBall(false);
  co_await LoadStats(scoreCardBasePanel);
  // The countdown starts only here, so the time spent on the gift offer and on loading the stats
  // does not use up its seconds.
  if (settings.inGame && !SessionLogic::IsSessionComplete()) {
    scoreCardBasePanel->timers->StartMPResumeTimer(settings.seconds);
  }
  co_await Listen();
}

Routine MPScorecardCommand::PrepareCoinGame() {
  co_await LoadRiskPools(Ref<BaseCommand>(this));
  // Once the session is complete and the opponent is no longer active, there is nobody left to
  // chat with.
  const bool isAlone = SessionLogic::IsSessionComplete() && !GameLogic::IsRemotePlayerActive();
  if (MPChatCommand* chat = MPChatCommand::Running(); chat && isAlone) chat->Destroy();
}

void MPScorecardCommand::ShowPanel() {
  scoreCardBasePanel = Own(CreateScorecardBasePanel());
  const bool hasNoTimer = !settings.inGame || !GameLogic::IsMultiplayer();
  if (GameLogic::Game().IsShootouts()) {
    // The shootouts page has to exist first, because the panel is given its object.
    const auto page = ShootoutsScorecardCommand::Start(this);
    scoreCardBasePanel->InitShootoutsMultiplayer(settings, hasNoTimer, page->gameObject);
  } else {
    scoreCardBasePanel->InitMultiplayer(settings, hasNoTimer);
  }
  scoreCardBasePanel->timers->onTimerComplete.Add(this, &MPScorecardCommand::OnTimerComplete);
  MPChatPanel::OnRematchExpire->Add(this, [this] { scoreCardBasePanel->rematchButton->gameObject->SetActive(false); });
}

void MPScorecardCommand::EndTimer() {
  // There is no panel while RunInternal still waits for readyToContinue, so an early call does
  // nothing.
  if (scoreCardBasePanel) scoreCardBasePanel->timers->EndTimer();
}

// ---- Clicks

Routine MPScorecardCommand::Listen() {
  const auto clicks = scoreCardBasePanel->CreateClickListener();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    // A click is dealt with to its end, including any panel it opens, before the next one is asked
    // for.
    if (co_await ClosesWith(clicked)) co_return;
  }
}

// The result is true if the card should close. The clicked object is taken by value because a
// coroutine keeps its own copy of such a parameter, which lasts through the waits below.
RoutineOf<bool> MPScorecardCommand::ClosesWith(Ref<GameObject> clicked) {
  ScorecardBasePanel& panel = *scoreCardBasePanel;
  const auto is = [&](const Ref<Button>& button) { return clicked == button->gameObject; };
  if (const auto section = panel.FindChosenSection(clicked)) {
    co_await ShowSection(scoreCardBasePanel, *section);
  } else if (const auto page = panel.statsTabsEntry->FindChosenPage(clicked)) {
    panel.statsTabsEntry->ShowPage(*page);
  } else if (clicked == ApplicationEventManager::AndroidBackKeyObject()) {
    co_return ClosesWithBack();
  } else if (is(panel.continueButton) || is(panel.exitButton)) {
    co_return true;
  } else if (is(panel.giftButton)) {
    co_await GiveBall(true);
  } else if (is(panel.rematchButton)) {
    // Has to be set before returning, since true ends Listen and with it RunInternal.
    wantsRematch = true;
    co_return true;
  } else if (is(panel.friendButton) || is(panel.mpScorecard->addFriendButton)) {
    co_await AddFriend();
  }
  co_return false;
}

// An open chat is closed before the scorecard.
bool MPScorecardCommand::ClosesWithBack() {
  if (MPChatCommand::CoversCourse()) {
    MPChatCommand::Running()->OnPanelInteraction();
    return false;
  }
  // Going back from a finished game also cancels the rematch, which the continue and exit buttons
  // do not do here.
  if (SessionLogic::IsSessionComplete()) InvitationManager::CancelRematch(GameLogic::Game().gameId);
  return true;
}

Routine MPScorecardCommand::GiveBall(bool showError) {
  // Stays in scope across the wait, so the panel counts as covered until CloseMatch is done.
  const Covered below{scoreCardBasePanel};
  co_await CloseMatch::GiveBall(Ref<BaseCommand>(this), playerEquippedBalls, showError);
}

Routine MPScorecardCommand::AddFriend() {
  const Player& opponent = GameLogic::RemoteMultiplayerFor2GameMatch();
  const auto loader =
      co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::AddFriend, opponent.userId));
  // After a failed request both buttons stay visible, so the player can try again.
  if (!loader->LooksSuccessful()) co_return;
  const auto confirmation = Own(CreateFriendRequestConfirmatonPanel());
  confirmation->Init(std::nullopt, opponent, FriendRequestConfirmatonPanel::ButtonType::Sent);
  const auto clicks = confirmation->CreateClickListener();
  co_await clicks->NextOrBack();
  // Either of these two buttons leads to this request, so both go once it has succeeded.
  scoreCardBasePanel->friendButton->gameObject->SetActive(false);
  scoreCardBasePanel->mpScorecard->addFriendButton->gameObject->SetActive(false);
  confirmation->Destroy();
}

void MPScorecardCommand::OnTimerComplete() {
  // Unsubscribing comes first, so that this panel's timer cannot call the handler a second time.
  scoreCardBasePanel->timers->onTimerComplete.RemoveAll(this);
  Exit();
  if (SessionLogic::IsSessionComplete()) CloseMatch::LeaveChat();
}
