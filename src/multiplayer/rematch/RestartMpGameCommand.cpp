/*
 * Asks the server to repeat a finished game, waits for the rematch invitation, activates it and
 * runs a lobby until the new game can start or has failed. RunInternal drives this sequence behind
 * one of two screens: the game mode lobby if there is rematch data, otherwise a versus panel with
 * a waiting notice. Buttons and server events don't end the sequence directly. They set fields
 * such as hasGivenUp and invitation, which the routines test when they resume, and GiveUp also
 * destroys the running lobby to wake whoever waits for it. After a failure the old game is deleted
 * before the main menu opens.
 */
#include "multiplayer/rematch/RestartMpGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/BackDropCommand.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/lobby/GameModeLobbyCommand.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "multiplayer/match/MPAutoLobbyCommand.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/rematch/GameModeRematchData.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "multiplayer/saved/WaitForOthers.h"
#include "multiplayer/settings/ChallengeValuesLoading.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/RematchRequest.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "player/LoadProfileCommand.h"
#include "services/ErrorTrackingManager.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

using StringTable::GetString;

Ref<RestartMpGameCommand> RestartMpGameCommand::Create(
    BaseCommand* parent, const std::string& gameId, const std::shared_ptr<GameModeRematchData>& gameModeRematchData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameId = gameId;
  command->gameModeRematchData = gameModeRematchData;
  return command;
}

Routine RestartMpGameCommand::RunInternal() {
  RoomPlace::HoldFor(this);
  const auto profile = LoadProfileCommand::Create(this);
  profile->showImmediateLevelUp = false;
  co_await Call(profile);

  StartListening();
  if (gameModeRematchData) {
    OpenLobby();
    // Runs beside the rematch request instead of delaying it. If the fees can't be loaded, GiveUp
    // ends the sequence from there.
    if (gameModeRematchData->IsChallenge()) StartRoutine(LoadFees());
  } else {
    ShowVersusPanel();
  }
  const bool isReady = co_await Rematch();
  // The forfeit question may still be open when the outcome is decided, and its answer no longer
  // matters.
  if (waiting) waiting->CloseQuestion();
  if (isReady) {
    // Must be set before GoOn, because CloseScreens keeps the versus panel only for this result.
    result = Result::PlayGame;
  } else {
    // From here on, a kick or an expired session must not change hasLostPlace, which DeleteGame
    // reads to choose its flags.
    StopListening();
    co_await DeleteGame();
  }
  GoOn();
}

// ---- Screens
void RestartMpGameCommand::OpenLobby() {
  // The lobby has no parent, so this command hides, shows and destroys it itself in OnSuspend,
  // OnResume and CloseScreens.
  gameModeLobbyCommand = GameModeLobbyCommand::Create(nullptr, gameModeRematchData);
  // A player who leaves the lobby doesn't want the game.
  gameModeLobbyCommand->onComplete.Add(this, [this](BaseCommand*) {
    if (!gameModeLobbyCommand->IsResultKeepGameOpen()) GiveUp();
  });
  StartRoutine(
      GameModeBaseCommand::RunGameModeOpenGameSessionCommand(Ref<BaseCommand>(this), gameModeLobbyCommand, nullptr));
}

// The client may have been restarted since the fees were last loaded.
Routine RestartMpGameCommand::LoadFees() {
  if (!co_await LoadChallengeValues(Ref<BaseCommand>(this))) GiveUp();
}

// The screen for a game without a lobby. The notice's button only opens the forfeit question;
// giving up happens when onForfeit fires.
void RestartMpGameCommand::ShowVersusPanel() {
  versusPanel = CreateMPVersusPanel();
  SuspendedPanels::Add(this, versusPanel);
  versusPanel->Init();
  versusPanel->OnPlayAnyone();
  waiting = gameObject->Add<WaitForOthers>(this);
  waiting->SetVersusPanel(versusPanel);
  waiting->onForfeit.Add(this, &RestartMpGameCommand::GiveUp);
  waiting->Show(GetString("WaitingForPlayerToConnect"), [this] { waiting->AskToForfeit({}, {}); });
}

void RestartMpGameCommand::OnSuspend() {
  if (gameModeLobbyCommand) gameModeLobbyCommand->Hide(true);
  SuspendChildCommands();
}
void RestartMpGameCommand::OnResume() {
  if (gameModeLobbyCommand) gameModeLobbyCommand->Hide(false);
  ResumeChildCommands();
}
// Can run several times in one life of the command: from DeleteGame, GoOn and Destroyed. The
// result starts as NoGame, so the versus panel is also removed if the command is destroyed
// halfway. After PlayGame it stays, because GoOn hands it to PlayMpGameCommand.
void RestartMpGameCommand::CloseScreens() {
  if (waiting) waiting->End();
  if (gameModeLobbyCommand) gameModeLobbyCommand->Destroy();
  if (result != Result::PlayGame) PanelLogic::DestroyPanel(versusPanel);
}
void RestartMpGameCommand::Destroyed() {
  StopListening();
  CloseScreens();
}

// ---- Rematch and lobby
RoutineOf<bool> RestartMpGameCommand::Rematch() {
  // Returns false as soon as one step fails or the player gives up. RunInternal then deletes the
  // old game, so no step has to clean up after itself.
  const auto rematch = New<RematchRequest>();
  rematch->gameId = gameId;
  rematch->name = RematchName();
  rematch->randomOption = RematchRequest::RandomOption::CourseOnly;
  if (!co_await Send(this, rematch, UntilGivenUp())) co_return false;
  const auto invited = co_await WaitForInvitation();
  if (!invited) co_return false;
  // The time limit is shown only now, since the wait for the invitation has none.
  if (versusPanel) versusPanel->SetTimeout(MPLobbyLogic::Config().quickPlay.rematchTimeout);

  RoomPlace::Accept(invited->actorSessionId);
  // Opened before the activation is sent, so that events arriving while the request is under way
  // are kept for the lobby, which doesn't have the room yet.
  const auto meanwhile = LobbyEventQueue::Open();
  const auto activate = New<ActivateRequest>();
  if (!co_await Send(this, activate, UntilGivenUp())) co_return false;
  InvitationManager::OnInvitationAccepted(invited->actorSessionId);
  // The exchange clears the active invitation and yields the old one, which then also leaves the
  // session's list. Without this, the accepted invitation would stay listed as if it were open.
  if (const auto active = std::exchange(*InvitationManager::activeInvitation, nullptr)) {
    std::erase(ClientSession::Instance().invitations, active);
  }
  ShowGame(*activate->response);
  co_return co_await RunLobby(activate->response, meanwhile);
}

// Settings missing from the rematch data fall back one by one. With no shotTimeout but a
// shotTimeoutCount of 3, the name gets the configured timeout and the count 3. Without rematch
// data, only the configured timeout and the device go into the name.
std::string RestartMpGameCommand::RematchName() const {
  const auto device = SwingDeviceManager::swingDeviceMode();
  const auto& config = MPLobbyLogic::Config();
  if (!gameModeRematchData) return MpGameIdentifier::GetRematchName(config.shotTimeout, device);
  const GameModeRematchData& game = *gameModeRematchData;
  return MpGameIdentifier::GetRematchName(game.shotTimeout.value_or(config.shotTimeout),
                                          game.shotTimeoutCount.value_or(MpGameIdentifier::defaultShotTimeoutCount),
                                          device, game.IsChallenge(), game.activateApparelBonus);
}

// Returns null if the player has given up.
RoutineOf<std::shared_ptr<Invitation>> RestartMpGameCommand::WaitForInvitation() {
  // An invitation that came before this point is looked up in InvitationManager. A later one is
  // stored by OnEventsReceived, which accepts it only while this flag is set and the field is
  // still empty.
  isWaitingForInvitation = true;
  invitation = InvitationManager::GetRematchInvitation();
  co_await Until([this] { return invitation || hasGivenUp; });
  isWaitingForInvitation = false;
  // Giving up wins even if an invitation has arrived. The field keeps it, though, so that
  // DeleteGame knows that there is no rematch left to cancel.
  co_return hasGivenUp ? nullptr : invitation;
}

// Does nothing if the game has its own lobby, which means no versus panel, or if the room's name
// can't be parsed.
void RestartMpGameCommand::ShowGame(const GameRoomResponse& room) {
  const auto game = MpGameIdentifier::CreateFromNameString(room.name);
  if (!versusPanel || !game) return;
  versusPanel->SetCourse(game->courseId, game->holeGroup);
  if (!game->coinsEntryFee.empty()) versusPanel->SetCoinData(game->coinsEntryFee);
}

RoutineOf<bool> RestartMpGameCommand::RunLobby(std::shared_ptr<GameRoomResponse> room, Ref<LobbyEventQueue> meanwhile) {
  if (!gameModeLobbyCommand) co_return co_await RunAutoLobby(room, meanwhile);
  // Set before the wait, so that GiveUp can destroy the lobby and end the wait.
  activeLobby = gameModeLobbyCommand;
  gameModeLobbyCommand->InitHostRematchRavorerGame(RavorerLogic::CreateGame(*room), meanwhile);
  // The events of the activation response are told only after the lobby has been given the queue.
  meanwhile->Tell(room->events);
  co_await gameModeLobbyCommand->Wait();
  co_return !hasGivenUp && gameModeLobbyCommand->IsResultKeepGameOpen();
}

// Runs only without a game mode lobby, so ShowVersusPanel has already set versusPanel and waiting,
// and neither is checked here.
RoutineOf<bool> RestartMpGameCommand::RunAutoLobby(std::shared_ptr<GameRoomResponse> room,
                                                   Ref<LobbyEventQueue> meanwhile) {
  using Reason = MPAutoLobbyCommand::FailureReason;
  const auto lobby = MPAutoLobbyCommand::Create(this, *room, double(MPLobbyLogic::Config().quickPlay.rematchTimeout));
  lobby->isRematch = true;
  lobby->OnOpponentProfileLoaded.Add(
      this, [this](const GetProfileResponse& profile) { versusPanel->OnPlayInvitedUser(profile); });
  // Must be set before TakeOver and the check for a kick, since LosePlace ends the lobby through
  // this field.
  activeLobby = lobby;
  lobby->TakeOver(room->events, *meanwhile);
  // A kick during the activation was ignored by OnQueueNotification, because activeLobby was still
  // null then. The queue has recorded it.
  if (meanwhile->WasKicked()) LosePlace();
  if (lobby) co_await Call(lobby);  // unless an event has already ended it
  // The lobby's outcome is settled, so later notifications must not turn it into a lost place.
  StopListening();
  // Has to come before the lobby is read below, since GiveUp has destroyed it in this case.
  if (hasGivenUp) co_return false;
  if (lobby->result == MPAutoLobbyCommand::Result::PlayGame) {
    versusPanel->SetOpponents({GameLogic::RemoteMultiplayerSessionFor2GameMatch().player});
    versusPanel->SetTimeout({});
    co_return true;
  }
  const Reason reason = lobby->failureReason;
  // Only these failures are explained to the player, a timeout with a fixed text and the others
  // with the lobby's own quitReason. Any other failure goes straight to the menu.
  if (reason == Reason::HostQuit || reason == Reason::PlayerQuit || reason == Reason::TimedOut) {
    co_await ShowPlayerQuit(reason == Reason::TimedOut ? "multiplayer.invite.TimedOut" : lobby->quitReason);
  }
  co_return false;
}

Routine RestartMpGameCommand::ShowPlayerQuit(std::string reason) {
  waiting->End();
  // If no opponent ever joined, the panel shows the remote player of the session that GameLogic
  // still finds, so that the canceled state has someone to refer to.
  if (!versusPanel->HasOpponents()) {
    versusPanel->SetTimeout({});
    if (const auto before = GameLogic::FindRemoteSession()) versusPanel->SetOpponent(before->player);
  }
  versusPanel->ShowCanceledInviteState(reason);
  co_await versusPanel->CreateClickListener()->NextOrBack();
}

// ---- The end
Routine RestartMpGameCommand::DeleteGame() {
  CloseScreens();
  using Deletion = DeleteSavedMpGameCommand;
  // Asking for the result forfeits an unfinished game, which isn't intended if the player only lost the place in the
  // room.
  const unsigned flags = Deletion::Quit | (hasLostPlace ? Deletion::None : Deletion::ShowResult);
  // The flags are 3 (Quit and ShowResult) as a rule, but 2 (Quit alone) after a lost place.
  co_await Call(Deletion::Create(this, flags));
  // The player who asked for the rematch is waiting for an answer.
  if (!invitation) InvitationManager::CancelRematch(gameId);
}

// The next command gets no parent, so it doesn't belong to this one, which is about to end. After
// a game mode lobby, the versus panel passed on is null.
void RestartMpGameCommand::GoOn() {
  CloseScreens();
  if (result == Result::PlayGame) {
    PlayMpGameCommand::Create(nullptr, versusPanel)->Run();
  } else {
    BackDropCommand::CreateAndRun(nullptr, false);
    TopMainMenuCommand::Create(nullptr, std::make_shared<CreateMPGameDeepLink>())->Run();
  }
}

void RestartMpGameCommand::OnExit() {
  StopListening();
  Destroy();
}

// ---- Giving up
SendOptions RestartMpGameCommand::UntilGivenUp() const {
  // The lambda reads the flag whenever it is called, so giving up also calls off a request that
  // has already been sent.
  return {.showProgress = false, .isCalledOff = [this] { return hasGivenUp; }};
}
void RestartMpGameCommand::GiveUp() {
  // The flag comes first, because the routines that resume when the lobby is destroyed decide by
  // it. Before the activation has succeeded activeLobby is null, and the flag alone ends the
  // request or the wait.
  hasGivenUp = true;
  if (activeLobby) activeLobby->Destroy();
}
void RestartMpGameCommand::LosePlace() {
  hasLostPlace = true;
  GiveUp();
}

// ---- Server events
void RestartMpGameCommand::StartListening() {
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, &RestartMpGameCommand::OnEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, &RestartMpGameCommand::OnQueueNotification);
  polling = PollingInterval::Add(this, MPLobbyLogic::Config().restartPollingPeriod);
}
void RestartMpGameCommand::StopListening() {
  // The polling interval doubles as the mark that this command is listening. That makes repeated
  // calls harmless, and there are several: from RunInternal, RunAutoLobby, OnExit and Destroyed.
  if (!polling) return;
  RavorerRequestHandler::Instance().onEventsReceived.Remove(this, &RestartMpGameCommand::OnEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Remove(this, &RestartMpGameCommand::OnQueueNotification);
  std::exchange(polling, nullptr)->Remove();
}

// Accepts only the first rematch invitation: another one would lead into a second room.
void RestartMpGameCommand::OnEventsReceived(const EventList& events) {
  for (const auto& event : events) {
    const auto* invited = event->As<InvitationEvent>();
    if (!invited) continue;
    // Logged for every invitation, including those that the condition below turns down.
    ErrorTrackingManager::LeaveEventBreadcrumb("RestartMpGameCommand.HandleRavorerEvent", *invited);
    const auto offered = std::make_shared<Invitation>(*invited);
    if (isWaitingForInvitation && !invitation && offered->isRematch) invitation = offered;
  }
}

void RestartMpGameCommand::OnQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  using enum RavorerRequestQueueCommand::Notification;
  // Otherwise the lobby with settings or the failed request reports the kick.
  const bool isKickUnseen = versusPanel && activeLobby;
  if (notification == ActorSessionExpired || (notification == ActorSessionKicked && isKickUnseen)) LosePlace();
}
