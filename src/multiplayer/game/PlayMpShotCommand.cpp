/*
 * Runs one turn as several cooperating routines around the game's inbox. PlayTurn works off the
 * queued events first, then prepares the shot, and from then on waits for either the end of the
 * shot or the next event that is due. A table gives each event code its handler and the moment at
 * which it may run; an event at the front that isn't due yet holds back those behind it. The flags
 * mayShoot and isPlayed link the routines of the shot to that loop. Handlers report how the game
 * goes on through the result, which can rise but not fall.
 */
#include "multiplayer/game/PlayMpShotCommand.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/game/PlayRemoteShotCommand.h"
#include "multiplayer/turn/DropGameCommand.h"
#include "multiplayer/turn/DropGameRequestPanel.h"
#include "net/api/game/ShotLoadCompleteRequest.h"
#include "net/events/EventCode.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/shot/SendTurnCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
constexpr float messageTime = 2.5F;

std::string NameOfPlayer(const std::string& userId) {
  const auto player = GameLogic::TryGetMultiplayerByUserId(userId);
  return player ? player->username : "";
}

std::string WinningTeamId(const GameEndEvent& event) { return EnumConverter::TeamWinnerNumberToTeamId(event.winner); }

// The winner is a team number in alternate shot, so it has to convert to a team id. In the other
// modes a filled-in username decides.
bool HasWinner(const GameEndEvent& event) {
  return GameLogic::IsAlternateShot() ? !WinningTeamId(event).empty() : !event.winnerUsername.empty();
}

// The winner's number has two readings: a team in alternate shot, otherwise an actor in the active
// room. Without a room, or if nobody there has that number, the local player counts as not having
// won.
bool HasLocalPlayerWon(const GameEndEvent& event) {
  const std::string& userId = ClientSession::Instance().userId;
  if (GameLogic::IsAlternateShot()) {
    const auto team = GameModeTeamLogic::FindTeamSessionByUserId(userId);
    return team && team->teamId == WinningTeamId(event);
  }
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto winner = room ? RavorerLogic::FindActorByNum(*room, event.winner) : nullptr;
  return winner && winner->userId == userId;
}

std::string NameOfOtherSide() {
  if (GameLogic::IsAlternateShot()) {
    const auto team = GameModeTeamLogic::FindOpponentTeamSessionByUserId(ClientSession::Instance().userId);
    return team ? GameModeTeamLogic::TeamIdString(team->teamId) : "";
  }
  const auto opponent = GameLogic::FindRemoteSession();
  return opponent ? opponent->player->username : "";
}

// The player has already seen a message about the other side's exit.
bool IsOtherSideKnownToBeOut() {
  const auto opponent = GameLogic::FindRemoteSession();
  const auto team = GameLogic::IsAlternateShot()
                        ? GameModeTeamLogic::FindOpponentTeamSessionByUserId(ClientSession::Instance().userId)
                        : nullptr;
  // In alternate shot without an opponent team, this falls back to the remote player's own
  // session. If there is neither, the exit counts as unknown.
  return team ? team->isForfeited : opponent && opponent->isForfeited;
}

// The player gets no next turn.
bool HasGameEnded() {
  // Searches the whole queue, not just its front, so an end is noticed while other events are
  // still ahead of it. An event stops counting as soon as it is popped, which lets the last loop
  // in PlayTurn finish.
  return std::ranges::any_of(GameLogic::Game().inbox, [](const auto& event) {
    const auto* leaver = event->template As<PlayerOutOfGameEvent>();
    return event->Is(EventCode::GameEnd) || event->Is(EventCode::ResumableGame) ||
           (leaver && PlayerLogic::PlayerIsYou(leaver->userId));
  });
}
}  // namespace

// Casts the event to the handler's type, or returns null.
template <class Kind>
static std::shared_ptr<const Kind> EventFor(Routine (PlayMpShotCommand::*)(std::shared_ptr<const Kind>),
                                            const std::shared_ptr<const BaseEvent>& event) {
  return std::dynamic_pointer_cast<const Kind>(event);
}

// Ties an event code to its handler and to the condition that IsNextEventDue checks before the
// event may leave the inbox.
struct PlayMpShotCommand::Reaction {
  enum Due {
    InSight,  // once the opponent's aim can be shown
    InTurn,   // after the previous shot
    AtRest,   // after the ball has come to rest
    AtOnce    // immediately: the player may still be trying to send the shot
  };
  EventCode code;
  Due due;
  RoutineOf<bool> (PlayMpShotCommand::*react)(std::shared_ptr<const BaseEvent> event);  // whether the turn is over
};

// Returns null for a code without a row, and Inbox() erases such events. A new event therefore
// needs a row here, or it disappears without being handled. The rows are static, so the returned
// pointer stays valid.
const PlayMpShotCommand::Reaction* PlayMpShotCommand::FindReaction(const BaseEvent& event) {
  using Self = PlayMpShotCommand;
  using enum EventCode;
  using enum Reaction::Due;
  static constexpr Reaction all[] = {{BroadcastShotSetup, InSight, &Self::FollowShot},
                                     {ShotHitBall, InTurn, &Self::FollowShot},
                                     {ShotGimme, InTurn, &Self::FollowShot},
                                     {DropRequest, AtRest, &Self::HandleDropRequest},
                                     {DropResponse, AtRest, &Self::HandleDropResponse},
                                     {HitBallTimeout, AtOnce, &Self::HandlePlayerTimeout},
                                     {ShotLoadTimeout, AtRest, &Self::EndWith<&Self::HandleShotLoadTimeout>},
                                     {HoleConceded, AtRest, &Self::EndWith<&Self::HandleHoleConceded>},
                                     {PuttConceded, AtRest, &Self::EndWith<&Self::HandlePuttConceded>},
                                     {PickedUpBall, AtRest, &Self::EndWith<&Self::HandlePickUpBall>},
                                     {PlayerOutOfGame, AtRest, &Self::EndWith<&Self::HandlePlayerOutOfGame>},
                                     {ResumableGame, AtRest, &Self::EndWith<&Self::HandlePause>},
                                     {GameEnd, AtRest, &Self::EndWith<&Self::HandleGameEnd>}};
  const auto* found = std::ranges::find_if(all, [&](const Reaction& one) { return event.Is(one.code); });
  return found == std::end(all) ? nullptr : found;
}

void PlayMpShotCommand::OnRun() {
  StartRoutine(ShowConnectionWarnings());
  hudCommand->onNotify.Add(this, [this](HUDCommand::Notification notification) {
    using enum HUDCommand::Notification;
    // These two notifications end the turn from the player's side, without any server event.
    if (notification == PickUpBall || notification == GameResult) EndShot();
  });
  StartRoutine(PlayTurn());
}

// First handles the events since the last turn, which can end this turn before its shot.
Routine PlayMpShotCommand::PlayTurn() {
  // During this first pass mayShoot is still false and there is no remote shot, so a queued hit is
  // due at once. FollowShot then counts it unseen, and the turn is over without PrepareShot.
  bool isOver = false;
  while (!isOver && IsNextEventDue()) isOver = co_await HandleNextEvent();
  if (!isOver) PrepareShot();
  while (!isOver) {
    co_await Until([this] { return isPlayed || IsNextEventDue(); });
    // The played shot is checked first. If an event becomes due at the same moment, it stays in
    // the inbox for the next turn.
    isOver = isPlayed || co_await HandleNextEvent();
  }
  // Stopping comes first, so that a remote outcome which has arrived is counted before the game's
  // end is applied. If the queue contains that end, the events up to it are then handled here
  // whether due or not, because no further turn would pick them up.
  StopShot();
  while (HasGameEnded()) co_await HandleNextEvent();
  Exit();
}

// Players who only watch send no requests that could report a lost connection.
Routine PlayMpShotCommand::ShowConnectionWarnings() {
  constexpr double patience = 10;
  for (;;) {
    // The loop has no end of its own and checks once a second. At 9 seconds without an answer
    // nothing happens; from 10 seconds on, the message is shown again at every check.
    co_await RealSeconds(1);  // repeats the message before it fades
    if (PollGameServerEventsCommand::SecondsWithoutAnswer() < patience) continue;
    hudCommand->Message(StringTable::GetString("error.header.connectionError"));
  }
}

// Other players wait for the answer, so the next turn asks again.
void PlayMpShotCommand::OnExit() {
  // The question goes to the front, so the next turn handles it before events that arrived later.
  // An answered question must not return.
  if (dropQuestion && !dropQuestion->isAnswered) GameLogic::Game().inbox.push_front(dropQuestion->dropEvent);
}

// Relies on the order of the enumerators in Result, from Continue up to EndCompleteGame. A pause
// followed by a complete end gives EndCompleteGame, and a pause handled after that end changes
// nothing.
void PlayMpShotCommand::RaiseResult(Result to) { result = std::max(result, to); }

// The shot

void PlayMpShotCommand::PrepareShot() {
  const GameStateType state = GameLogic::Game().currentServerGameState;
  // EndShot sets isPlayed, so the loop in PlayTurn finishes without a shot.
  if (state == GameStateType::Ended) return EndShot();
  mayShoot = state == GameStateType::WaitingForShot;
  // ShotStart has no row in the reaction table, so it is taken from the request handler directly.
  // Listening must begin before the load report goes out, since the start can follow that report.
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &PlayMpShotCommand::OnShotStart);
  if (!mayShoot) shotLoad = StartRoutine(WaitForShotLoad());
  shotStart = StartRoutine(PlayShot());
}

void PlayMpShotCommand::OnShotStart(const BaseEvent& event) {
  if (!event.Is(EventCode::ShotStart)) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayMpShotCommand.OnRavorerEventReceived", event);
  // Releases two routines: WaitForShotLoad stops reporting, and PlayShot may create the shot.
  mayShoot = true;
}

// Reports that the shot is loaded, until the server starts it. A report is only valid for one state of the game, so it
// is repeated after a change of state.
Routine PlayMpShotCommand::WaitForShotLoad() {
  while (!mayShoot) {
    // The state is remembered before sending, so a change during the request is noticed too. After
    // a report for state 7, a change to 8 causes another report, but only when the inbox is empty,
    // so that waiting events are handled first. If no state is set, the report isn't repeated.
    const auto state = GameLogic::Game().currentStateId;
    co_await ReportShotLoad();
    co_await Until(
        [this, state] { return mayShoot || (state && GameLogic::Game().currentStateId != state && Inbox().empty()); });
  }
}

Routine PlayMpShotCommand::ReportShotLoad() {
  const GameSession& game = GameLogic::Game();
  constexpr double usualWait = 1;  // seconds; progress would interrupt typing in the chat
  const auto report = New<ShotLoadCompleteRequest>(game.gameId, game.currentStateId);
  const SendOptions options{.message = StringTable::GetString("webrequest.sendshotloadcomplete"),
                            .allowCancel = CancelFlags::AfterError,
                            .minimumProgressPanelTime = usualWait,
                            .shouldShowFailure = Except(ServerError::NoShotToLoad)};
  // Kept in a field so that StopShot can withdraw a report that is still being sent when the turn
  // ends.
  loadReport = SendTurnCommand::Create(this, report, options);
  co_await Call(loadReport);
}

Routine PlayMpShotCommand::PlayShot() {
  co_await Until([this] { return mayShoot && IsRunning(); });
  Ref<BaseCommand> shot;
  // The active player is looked up after the wait, not when the turn begins, so that a change in
  // the meantime is respected.
  if (GameLogic::IsLocalPlayerActive()) {
    shot = localShot = PlayLocalShotCommand::Create(this, hudCommand, minimapCommand);
  } else {
    shot = remoteShot = PlayRemoteShotCommand::Create(this, hudCommand, minimapCommand);
  }
  // Added before Run, so that the end isn't missed even if the shot completes immediately.
  shot->onComplete.Add(this, [this](BaseCommand*) { EndShot(); });
  shot->Run();
}

// Unlike StopShot alone, this also makes PlayTurn end the turn. Event handlers use StopShot
// instead, because they end the turn through their return value.
void PlayMpShotCommand::EndShot() {
  StopShot();
  isPlayed = true;
}

// Clears up whatever stage the shot has reached; parts that were never created are skipped. It can
// run more than once in a turn, for example from EndShot and again at the end of PlayTurn.
void PlayMpShotCommand::StopShot() {
  if (shotLoad) shotLoad->Stop();
  if (shotStart) shotStart->Stop();
  if (loadReport) loadReport->Destroy();
  if (localShot) localShot->Destroy();
  if (!remoteShot) return;
  // An outcome may have arrived without having been shown to its end. It must be counted before
  // the command is destroyed, or the stroke would be lost. The remote shot counts it once at most,
  // so repeated calls don't add strokes.
  remoteShot->CountOutcome();
  remoteShot->Destroy();
}

bool PlayMpShotCommand::IsShotResolving() const {
  return (localShot && localShot->isResolving) || (remoteShot && remoteShot->IsResolving());
}

// Server events

std::deque<std::shared_ptr<const BaseEvent>>& PlayMpShotCommand::Inbox() {
  auto& inbox = GameLogic::Game().inbox;
  // Cleaning up at each access guarantees that the front event has a reaction. IsNextEventDue and
  // HandleNextEvent dereference the result of FindReaction without a check because of this.
  std::erase_if(inbox, [](const auto& event) { return !FindReaction(*event); });
  return inbox;
}

bool PlayMpShotCommand::IsNextEventDue() const {
  const auto& inbox = Inbox();
  if (inbox.empty()) return false;
  const Reaction::Due due = FindReaction(*inbox.front())->due;
  // Shot events have to wait in one situation: the shot may start and another player is active,
  // but PlayShot hasn't created the remote shot yet. Before the start, or while the local player
  // is active, there is no remote shot to wait for, and FollowShot deals with the event without
  // one.
  const bool isInSight = remoteShot || !mayShoot || GameLogic::IsLocalPlayerActive();
  if (due == Reaction::InSight) return isInSight;
  // A second hit waits while the previous shot resolves. A game end behind a hit waits likewise,
  // and if the turn finishes first, PlayTurn handles it in its last loop.
  if (due == Reaction::InTurn) return isInSight && !IsShotResolving();
  return due == Reaction::AtOnce || !IsShotResolving();
}

// Returns whether the turn is over.
RoutineOf<bool> PlayMpShotCommand::HandleNextEvent() {
  // Needs an inbox that isn't empty. The event is popped before its handler runs, as the handler
  // may wait for a long time while new events arrive; the shared pointer keeps the event alive.
  auto& inbox = Inbox();
  const std::shared_ptr<const BaseEvent> event = inbox.front();
  inbox.pop_front();
  const Reaction& reaction = *FindReaction(*event);
  const bool isOfGame =
      event->Is(EventCode::GameEnd) || event->Is(EventCode::ResumableGame) || event->Is(EventCode::PlayerOutOfGame);
  // Shot events are left out here, since PlayRemoteShotCommand records hits and gimmes itself.
  if (reaction.due != Reaction::InSight && reaction.due != Reaction::InTurn) {
    ErrorTrackingManager::LeaveEventBreadcrumb(
        isOfGame ? "PlayMpShotCommand.HandleQueuedEventsAux" : "PlayMpShotCommand.OnRavorerEventReceived", *event);
  }
  co_return co_await (this->*reaction.react)(event);
}

// The game doesn't wait for players who only watch: a shot that can't be shown any more is still counted.
RoutineOf<bool> PlayMpShotCommand::FollowShot(std::shared_ptr<const BaseEvent> event) {
  // Without a remote shot, a hit or gimme that could be counted ends the turn. Anything else, such
  // as a setup, is dropped and the turn goes on. With a remote shot, the turn ends when that
  // command completes.
  if (!remoteShot) co_return wasUnseen = PlayRemoteShotCommand::CountUnseen(*event);
  remoteShot->Handle(event);
  co_return false;
}

// In its own routine, so that the turn ends even if the handler fails.
template <auto handler>
RoutineOf<bool> PlayMpShotCommand::EndWith(std::shared_ptr<const BaseEvent> event) {
  const auto found = EventFor(handler, event);
  // An event whose type doesn't match its code is dropped before anything is stopped, so the shot
  // goes on.
  if (!found) co_return false;
  // The shot is stopped before the handler runs, so its outcome is already counted when the event
  // changes the game.
  StopShot();
  co_await StartRoutine((this->*handler)(found));
  co_return true;
}

Routine PlayMpShotCommand::HandleGameEnd(std::shared_ptr<const GameEndEvent> event) {
  // A regular end counts as complete without a look at the winner fields. For other ends, a
  // message appears if nobody has won, or if the local player wins through an exit that hasn't
  // been announced yet.
  const bool isExpected = event->resultReason == GameResultReason::Regular;  // even if this player was away
  const bool hasWinner = isExpected || HasWinner(*event);
  if (!hasWinner) {
    co_await ShowMessages({StringTable::GetString("multiplayer.nowinner")});
  } else if (!isExpected && !IsOtherSideKnownToBeOut() && HasLocalPlayerWon(*event)) {
    co_await ShowMessages({StringTable::GetFormattedString("multiplayer.forfeit", NameOfOtherSide())});
  }
  // Applied after the messages, whose text and conditions read the sessions as they were before
  // the end.
  GameLogic::HandleGameEnd(*event);
  RaiseResult(hasWinner ? Result::EndCompleteGame : Result::EndIncompleteGame);
}

Routine PlayMpShotCommand::HandlePause(std::shared_ptr<const ResumableGameEvent>) {
  co_await ShowMessages({StringTable::GetString("multiplayer.gamepause")});
  RaiseResult(Result::ResumeGame);
}

// Another player's exit ends this turn but leaves the result alone, so the game can continue. The
// player's own exit shows no message and ends the game as incomplete.
Routine PlayMpShotCommand::HandlePlayerOutOfGame(std::shared_ptr<const PlayerOutOfGameEvent> event) {
  const bool isOwn = PlayerLogic::PlayerIsYou(event->userId);
  if (!isOwn) {
    co_await ShowMessages({StringTable::GetFormattedString("multiplayer.forfeit", NameOfPlayer(event->userId))});
  }
  GameLogic::HandlePlayerOutOfGame(*event);
  if (isOwn) RaiseResult(Result::EndIncompleteGame);
}

// Timeouts

// After their own removal, players get a message only if somebody has won. Otherwise the result gives the reason.
Routine PlayMpShotCommand::HandleShotLoadTimeout(std::shared_ptr<const ShotLoadTimeoutEvent> event) {
  const auto isLeft = [&](const auto& session) {
    return !session->isForfeited && !std::ranges::count(event->userIds, session->player->userId);
  };
  // Two conditions must hold: the event names -1 as the next actor, and someone remains who has
  // neither forfeited nor timed out. If one of two players has forfeited and the other times out,
  // nobody remains and there is no winner.
  const bool hasWinner =
      event->nextUserActorNum == -1 && std::ranges::any_of(GameLogic::Game().playerGameSessions, isLeft);
  std::vector<std::string> messages;
  for (const std::string& userId : event->userIds) {
    if (!PlayerLogic::PlayerIsYou(userId)) {
      messages.push_back(StringTable::GetFormattedString("multiplayer.awayTooLong", NameOfPlayer(userId)));
    } else if (hasWinner) {
      messages.push_back(StringTable::GetString("ResumeMpGameReasonShotLoadTimeoutOut"));
    }
  }
  co_await ShowMessages(std::move(messages));
  GameLogic::HandleShotLoadTimeout(*event);
}

RoutineOf<bool> PlayMpShotCommand::HandlePlayerTimeout(std::shared_ptr<const BaseEvent> event) {
  const auto* late = event->As<HitBallTimeoutEvent>();
  // Checked before EndWith, which would stop the shot. This event is handled even while a shot is
  // under way, so a stranger's timeout must not interrupt it.
  if (!late || !GameLogic::TryGetMultiplayerByUserId(late->userId)) co_return false;  // not a player of this game
  co_return co_await EndWith<&PlayMpShotCommand::HandleHitBallTimeout>(event);
}

Routine PlayMpShotCommand::HandleHitBallTimeout(std::shared_ptr<const HitBallTimeoutEvent> event) {
  co_await ShowMessages(GameLogic::GetHitBallTimeoutMessages(*event));
  GameLogic::HandleHitBallTimeout(*event);
  // Another player's timeout only ends the turn. For the local player, no remaining tries means
  // the end of the game; with tries left, the player may be asked whether to withdraw.
  if (!PlayerLogic::PlayerIsYou(event->userId)) co_return;
  if (event->remainingTries == 0) {
    RaiseResult(Result::EndIncompleteGame);
  } else if (GameLogic::CheckForAFK(*event, GameLogic::Game())) {
    co_await OfferToWithdraw();
  }
}

Routine PlayMpShotCommand::OfferToWithdraw() {
  const auto dialog = ConfirmDialogCommand::Create(
      this, StringTable::GetString("FriendsAreYouSure"), StringTable::GetString("FriendsReturnToGameBody"),
      StringTable::GetString("WithdrawConfirm"), StringTable::GetString("WithdrawCancel"));
  dialog->spendsOrDeletes = true;  // the dialog opens unexpectedly, perhaps during a swing
  dialog->Run();
  co_await Until([dialog] { return !dialog->Wait().KeepWaiting() || HasGameEnded(); });  // the game may end first
  dialog->Destroy();
  // Any other outcome leaves the result as it was. If the game's end closed the dialog, PlayTurn
  // finds that end in the inbox.
  if (dialog->result == ConfirmDialogAction::Confirm) RaiseResult(Result::EndIncompleteGame);
}

// Dropping the game. The shot continues during the question, and after a refusal.

RoutineOf<bool> PlayMpShotCommand::HandleDropRequest(std::shared_ptr<const BaseEvent> event) {
  const auto question = std::dynamic_pointer_cast<const DropRequestEvent>(event);
  // Started without waiting for it, so that the shot and later events go on while the question is
  // open. With the end of the game already queued, the question would be pointless.
  if (question && !HasGameEnded()) StartRoutine(AnswerDropRequest(question));
  co_return false;
}

RoutineOf<bool> PlayMpShotCommand::HandleDropResponse(std::shared_ptr<const BaseEvent> event) {
  const auto* answer = event->As<DropResponseEvent>();
  // Only an acceptance ends the turn. A refusal is shown in a routine of its own, beside the
  // running shot.
  if (answer && answer->isAccepted) co_return co_await EndWith<&PlayMpShotCommand::HandleDropAccepted>(event);
  if (answer) StartRoutine(ShowDropDeclined());
  co_return false;
}

Routine PlayMpShotCommand::AnswerDropRequest(std::shared_ptr<const DropRequestEvent> event) {
  if (!DropGameReactionCommand::AllowDropGameReaction(*event)) co_return;
  if (dropQuestion) dropQuestion->Destroy();  // the server only waits for the answer to the last request
  dropQuestion = DropGameReactionCommand::Create(this, event);
  const auto reaction = co_await Call(dropQuestion);
  if (reaction->result != DropGameReactionCommand::Result::Accepted) co_return;
  // The local acceptance takes the same path as one from the server: placed at the front of the
  // inbox, it reaches HandleDropResponse, which ends the turn. The code must be set, because the
  // reaction table is searched by code.
  const auto accepted = std::make_shared<DropResponseEvent>();  // the server only informs the other players
  accepted->code = std::int32_t(EventCode::DropResponse);
  accepted->isAccepted = true;
  GameLogic::Game().inbox.push_front(accepted);
}

Routine PlayMpShotCommand::ShowDropDeclined() {
  const auto panel = Own(CreateDropGameRequestPanel());
  panel->InitDecline(StringTable::GetExpandedString("GameMode.SuggestDrop"),
                     StringTable::GetExpandedString("GameMode.MatchPlay.DropGameDeclined"));
  co_await panel->CreateClickListener();
  panel->Destroy();
}

// Ends the turn with the result unchanged.
Routine PlayMpShotCommand::HandleDropAccepted(std::shared_ptr<const DropResponseEvent>) {
  const std::string who =
      StringTable::GetExpandedString(GameLogic::IsAlternateShot() ? "Generic.Teams" : "Generic.Players");
  co_await ShowMessages({StringTable::GetFormattedString("GameMode.MatchPlay.DropGameAccepted", who)});
}

// Conceded putts and holes

Routine PlayMpShotCommand::HandleHoleConceded(std::shared_ptr<const HoleConcededEvent> event) {
  // Applied before the message, so the game's data is already up to date while the message is on
  // screen.
  GameLogic::HandleHoleConcededData(event->data);
  co_await ShowMessages({StringTable::GetString("Generic.HoleConceded")});
}

Routine PlayMpShotCommand::HandlePuttConceded(std::shared_ptr<const PuttConcededEvent> event) {
  GameLogic::HandleGameSessionUpdateData(event->data, event->data.concedeReceiverUserId);
  co_await ShowMessages({StringTable::GetString("Generic.PuttConceded")});
}

Routine PlayMpShotCommand::HandlePickUpBall(std::shared_ptr<const PickUpBallEvent> event) {
  GameLogic::HandlePickUpBallEvent(*event);
  const std::string text = StringTable::GetExpandedString("Skins.PickUpBallEvent");
  co_await ShowMessages({Format(text, {NameOfPlayer(event->userId)})});
}

// Returns when the popups are done. Handlers wait for this, so PlayTurn takes no further event
// from the inbox meanwhile.
Routine PlayMpShotCommand::ShowMessages(std::vector<std::string> messages) {
  co_await Call(ShowPopupMessagesCommand::Create(this, std::move(messages), messageTime));
}
