/*
 * Asks the server, step by step, for what is needed to resume a saved multiplayer game, and
 * applies the server's events to the same state. Each request goes through Send, which tells the
 * step whether its reply still counts. Events and queue notifications can arrive while a step
 * waits. If they show that the state is out of date, StartAnew clears it and raises beginnings, so
 * the waiting step drops its reply. hasNews, hasFailed and receivedGameEndEvent record what came
 * of it.
 */
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/saved/ResumeMpGameCommand.h"
#include "net/api/events/GetShootoutRequest.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/multiplayer/ResumeMpGameRequest.h"
#include "net/api/multiplayer/WaitForOpponentRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/player/PlayerLogic.h"

// Answers whether the reply counts: it doesn't after a new beginning. A failure ends the game.
RoutineOf<bool> ResumeMpGameCommand::Send(Ref<Request> request) {
  // Copied before the wait. If the counter is 2 here and an event calls StartAnew meanwhile, it is
  // 3 afterwards, and the reply belongs to a state that was cleared.
  const int beginning = beginnings;
  // A caller may have set up a runner of its own, as WaitForOpponent does. Otherwise a plain one
  // is made.
  if (!runner) runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  const auto sent = co_await Call(Ref<ExecuteRequestCommand>(runner));
  // Cleared before any return. A runner is created only if there is none, so the next step would
  // otherwise run this one again, with the old request.
  runner = nullptr;
  // These cases don't set hasFailed: a reply that was overtaken by a new beginning, a forfeit or
  // the end of the game is no error, even if the request itself failed.
  if (beginning != beginnings || hasForfeited || receivedGameEndEvent) co_return false;
  if (sent->result == ExecuteRequestCommand::Result::Success) co_return true;
  hasFailed = true;
  co_return false;
}

Routine ResumeMpGameCommand::GetSavedGame() {
  const auto request = New<GetSavedMpGameRequest>();
  if (!co_await Send(request)) co_return;
  const auto& game = request->response->game;
  // Set only by a reply that counts. A missing game and an empty one are treated alike, and
  // savedGame then stays as it was.
  hasNothingSaved = !game || GameLogic::IsEmptySavedGame(&*game);
  if (!hasNothingSaved) savedGame = game;
}

Routine ResumeMpGameCommand::GetProfile(std::string userId) {
  const auto request = New<GetProfileRequest>(userId);
  // If the reply has no totals, the routine ends below, with the player added but without a
  // record.
  request->includeMultiPlayerResults = MobileConfigRepository::Vars().enableHeadToHeadStats;
  if (!co_await Send(request)) co_return;
  const auto player = PlayerLogic::CreatePlayerFromProfile(*request, false);
  player->userId = userId;  // else it would be asked for again
  AddPlayer(player);
  const auto& profile = *request->response;
  if (!profile.multiPlayerResultsTotals || !profile.totalHeadToHeadResults) co_return;
  // As the opponent sees it: their wins are the player's losses.
  MultiPlayerStatData record = *profile.totalHeadToHeadResults;
  // Totals of 5 wins and 2 losses are stored for this user as 2 wins and 5 losses.
  std::swap(record.wins, record.losses);
  PlayerLogic::UpdateUserStatData(userId, record);
}

Routine ResumeMpGameCommand::GetInvitations() {
  // Set before the wait, so it already holds while the reply is pending. StartAnew and
  // WaitForOpponent take it back.
  requestedInvitations = true;
  const auto request = New<GetInvitationsRequest>();
  if (!co_await Send(request)) co_return;
  for (const InvitationSession& session : request->response->actorSessions) invitations[session.name] = session.id;
  // Passed on last: an event that leads to StartAnew empties invitations, and filling the map
  // after that would bring back old entries.
  RavorerRequestHandler::Instance().DispatchEvents(request->response->events);
}

// The name of the game may have changed since it was saved.
Routine ResumeMpGameCommand::WaitForOpponent() {
  // savedGame must hold a value here, as its name is read without a check.
  const auto request = New<WaitForOpponentRequest>(savedGame->gameName, false);
  // Prepared here and not in Send, because this wait has a message and can be cancelled.
  runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString("ResumeMpGameWaitingForPlayer"));
  runner->allowCancel = ExecuteRequestCommand::InProgress;
  const auto isOutdated = [](const Request& failed) {
    return static_cast<const RavorerRequest&>(failed).errorCode == ServerError::GameNameOutdated;
  };
  // An outdated name is dealt with below by forgetting the saved game, so the player isn't shown a
  // failure for it.
  runner->shouldShowFailure = [isOutdated](const Request& failed) { return !isOutdated(failed); };
  const int beginning = beginnings;
  const bool isSuccess = co_await Send(request);
  // Send returns false for an overtaken reply as well as for a failure. The new beginning has to
  // be told apart before fields are changed that StartAnew has already reset.
  if (beginning != beginnings) co_return;
  requestedInvitations = false;
  if (isSuccess) {
    isOpponentAwaited = true;
    versusPanel->SetTimeouts(request->response->timeoutSeconds);
  } else if (isOutdated(*request)) {
    // Send has set this for the outdated name. It is taken back, since the game can be looked up
    // again once savedGame is empty.
    hasFailed = false;
    savedGame.reset();
  }
}

Routine ResumeMpGameCommand::Activate() {
  auto& handler = RavorerRequestHandler::Instance();
  RoomPlace::Accept(Invitation());
  const auto request = New<ActivateRequest>();
  // Covers the time in which the room is being entered but ravorerGame isn't set yet, so that
  // OnQueueNotification also reacts to an actor session that expires during the request. There is
  // no wait between clearing the flag and setting the game, so no gap is left.
  isActivating = true;
  const bool isSuccess = co_await Send(request);
  isActivating = false;
  if (!isSuccess) co_return;
  InvitationManager::OnInvitationAccepted(handler.actorSessionId);
  ravorerGame = RavorerLogic::CreateGame(*request->response);
  gameId = request->response->name;
  // Needs ravorerGame: HandleEvent applies activate and quit events to it, and would answer a
  // resume event without it by starting anew.
  handler.DispatchEvents(request->response->events);
}

Routine ResumeMpGameCommand::GetShootout() {
  // Needs resumeGameData with a shootout in it; both are read without a check.
  const auto request = New<GetShootoutRequest>(resumeGameData->shootout->shootoutId);
  if (!co_await Send(request)) co_return;
  // Says that the reply has come, not that there is a shootout to show: no session may result from
  // it.
  receivedShootoutData = true;
  mpLobbyShootoutsNavSession =
      MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(*request->response, *resumeGameData);
  if (!mpLobbyShootoutsNavSession) co_return;
  co_await ShootoutsThemeBundleSessionCommand::Start(this, {mpLobbyShootoutsNavSession->model});
  // The panel may be of another kind, for which the cast gives null. A panel that already has a
  // session keeps it.
  auto* coinPanel = dynamic_cast<MPVersusPanel*>(static_cast<IMPVersusPanel*>(versusPanel));
  if (coinPanel && !coinPanel->ShootoutsNavSession()) coinPanel->SetShootoutsNavSession(mpLobbyShootoutsNavSession);
}

Routine ResumeMpGameCommand::QuitWrongRoom() {
  // The game is forgotten only if leaving succeeds. Otherwise it is kept and the failure is noted.
  if (co_await RoomPlace::Leave(Ref<BaseCommand>(this), {.showProgress = false})) {
    ravorerGame = nullptr;
  } else {
    hasFailed = true;
  }
}

// ---- News of the server
void ResumeMpGameCommand::StartListening() {
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, &ResumeMpGameCommand::OnEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, &ResumeMpGameCommand::OnQueueNotification);
  polling = PollingInterval::Add(this, MPLobbyLogic::Config().resumePollingPeriod);
}
void ResumeMpGameCommand::StopListening() {
  // polling doubles as the mark that the listeners are attached, so a second call, or one without
  // StartListening, does nothing.
  if (!polling) return;
  RavorerRequestHandler::Instance().onEventsReceived.Remove(this, &ResumeMpGameCommand::OnEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Remove(this, &ResumeMpGameCommand::OnQueueNotification);
  std::exchange(polling, nullptr)->Remove();
}

void ResumeMpGameCommand::OnEventsReceived(const EventList& events) {
  for (const auto& event : events) {
    if (HandleEvent(*event)) hasNews = true;
  }
}

// Applies one event and returns whether it counts as news. The first matching type decides. Events
// of unknown types are ignored, and a quit changes the game without counting as news.
bool ResumeMpGameCommand::HandleEvent(const BaseEvent& event) {
  const auto note = [&](const auto& known) {
    ErrorTrackingManager::LeaveEventBreadcrumb("ResumeMpGameCommand.HandleRavorerEvent", known);
  };
  if (const auto* activate = dynamic_cast<const ActivateEvent*>(&event)) {
    note(*activate);
    if (ravorerGame) RavorerLogic::HandleActivate(*ravorerGame, *activate);
  } else if (const auto* quit = dynamic_cast<const QuitEvent*>(&event)) {
    note(*quit);
    if (ravorerGame) RavorerLogic::HandleQuit(*ravorerGame, *quit);
    return false;
  } else if (const auto* invitation = dynamic_cast<const InvitationEvent*>(&event)) {
    note(*invitation);
    const bool isNewRoom = ravorerGame && savedGame && invitation->name == savedGame->gameName;
    // Comes before the new entry is stored, because StartAnew empties invitations.
    if (isNewRoom) StartAnew();
    invitations[invitation->name] = invitation->actorSessionId;
  } else if (const auto* end = dynamic_cast<const GameEndEvent*>(&event)) {
    note(*end);
    // Set before the request is cancelled, so that Send finds it when it resumes and reports no
    // failure.
    receivedGameEndEvent = true;
    GameLogic::HandleGameEndResult(*end);
    CancelRequest();
  } else if (const auto* resumable = dynamic_cast<const ResumableGameEvent*>(&event)) {
    note(*resumable);
    // StartAnew sets hasNews itself, so the false returned below doesn't hide the change.
    if (savedGame && resumable->name != savedGame->gameName) StartAnew();
    return false;
  } else if (const auto* resume = dynamic_cast<const MultiplayerResumeEvent*>(&event)) {
    note(*resume);
    // The data of a resume event can only be applied to a game that has been entered. Without one,
    // the steps have to begin again.
    if (!ravorerGame) {
      StartAnew();
    } else {
      resumeGameData = resume->data;
      ravorerGame->state = RavorerGameState::Running;
    }
  } else if (const auto* result = dynamic_cast<const HeadToHeadChallengeEvent*>(&event)) {
    note(*result);
    GameLogic::HandleHeadToHeadEvent(*result);
  } else {
    return false;
  }
  return true;
}

void ResumeMpGameCommand::OnQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  const bool isExpired = notification == RavorerRequestQueueCommand::Notification::ActorSessionExpired;
  // An expired actor session matters only while a room is being entered or after that. Before,
  // there is nothing to give up.
  if (isExpired && (isActivating || ravorerGame)) StartAnew();
}

void ResumeMpGameCommand::StartAnew() {
  // Raised before CancelRequest, so that a routine that resumes because its runner is destroyed
  // already sees the new number.
  ++beginnings;
  hasNews = true;
  CancelRequest();
  ravorerGame = nullptr;
  savedGame.reset();
  isOpponentAwaited = requestedInvitations = false;
  invitations.clear();
  players = {PlayerLogic::CurrentPlayer()};
  RavorerRequestHandler::Instance().ClearActorSessionId();
}
void ResumeMpGameCommand::CancelRequest() {
  if (runner) runner->Destroy();  // its request goes with it
}
