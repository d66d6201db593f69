/*
 * Turns room and game events into banner messages, room notifications and a countdown. Several
 * handlers first check the session's state and whether the local player has finished a game, so
 * that a late event doesn't cover the results. A pending game leads through AwaitNextGame to
 * StartLobby, and the lobby then stays until EndLobby drops it. The message command is made once
 * in Created and shared with each lobby, so the other methods need Created to have run.
 */
#include "venue/room/BetweenGames.h"

#include "core/logging/DebugUtils.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"
#include "services/ErrorTrackingManager.h"
#include "venue/VelMoraEventHandlers.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/play/PlayVelMoraGameCommand.h"
#include "venue/room/RoomPlayers.h"
#include "venue/room/VelMoraLobbyCommand.h"
#include "venue/room/VelMoraMessageCommand.h"
#include "venue/room/VenueRoom.h"

using enum VenueRoomNotification;
using GameState = VelmoraGameSession::GameState;

static void Tell(VenueRoomNotification notification) { VenueRoom::onRoomNotify->Raise(notification); }

void BetweenGames::Created() {
  messageCommand = VelMoraMessageCommand::Create(room);
  messageCommand->Run();
}

// Also false before the first game, when `game` is null, so the checks that use it don't hold back
// messages then.
bool BetweenGames::IsLookingAtResults() const { return game && game->IsLocalGameComplete(); }

void BetweenGames::OnLastShotTaken() {
  messageCommand->AddMessage(MessageState::LastShotTaken);
  Tell(LastShotTaken);
}
// Also called while the player only watches a running game
void BetweenGames::OnWaitingForNextGame() {
  if (VelMoraLogic::Session()->state == GameState::Pending || IsLookingAtResults()) return;
  messageCommand->AddMessage(MessageState::WaitForNextGame);
  Tell(WaitingForNextGame);
}
void BetweenGames::OnWaitingForGameStart() {
  if (VelMoraLogic::IsGameActive() || IsLookingAtResults()) return;
  messageCommand->AddMessage(MessageState::WaitingOnGameStart);
}
void BetweenGames::OnWaitingForPlayers(bool ignoreGameState) {
  const GameState state = VelMoraLogic::Session()->state;
  // With no game active or pending and no results to look at, the message is added even if
  // ignoreGameState is false; during an active game it takes true.
  const bool isBetweenGames = state != GameState::Active && state != GameState::Pending && !IsLookingAtResults();
  if (ignoreGameState || isBetweenGames) messageCommand->AddMessage(MessageState::WaitingForPlayers);
}
void BetweenGames::HandleRoomTimerExpired() {
  if (IsLookingAtResults()) return;
  Tell(WaitingForNextGame);
  messageCommand->AddMessage(MessageState::WaitForNextGame);
}

void BetweenGames::ShowWaitState() {
  const GameState state = VelMoraLogic::Session()->state;
  // A pending game needs a lobby only if no earlier event has opened one. An active game needs
  // nothing, and otherwise an empty room shows that it waits for players.
  if (state == GameState::Pending) {
    if (!lobbyCommand) AwaitNextGame();
  } else if (state != GameState::Active && !RoomPlayers::IsAnybodyThere()) {
    ShowWaiting();
  }
}
void BetweenGames::OnGamePending(const VelmoraGamePendingEvent& event) {
  VelmoraGameSession& session = *VelMoraLogic::Session();
  if (lobbyCommand && event.gameId == session.gameId) {  // Only the start time has changed: menus stay open.
    // `session` is a reference, so its start time is read only after HandleGamePending has
    // processed the event.
    VelMoraLogic::HandleGamePending(event);
    return lobbyCommand->ChangeStart(session.startTime);
  }
  if (lobbyCommand) DebugUtils::LogWarning("Lobby already exists.");
  EndLobby();
  VelMoraLogic::HandleGamePending(event);
  AwaitNextGame();
}
void BetweenGames::AwaitNextGame() {
  Tell(Pending);
  StartLobby();
}
void BetweenGames::OnWaitingForPlayersEvent() {
  EndLobby();
  const bool isLookingAtScores = game && game->ScoreCard();
  if (!isLookingAtScores) OnWaitingForPlayers(true);
}
void BetweenGames::OnRejoin() {
  if (lobbyCommand) DebugUtils::LogError("Lobby already exists.");
  EndLobby();
}

void BetweenGames::ShowWaiting() {
  Tell(Waiting);
  messageCommand->AddMessage(MessageState::WaitingForPlayers);
}
void BetweenGames::ShowArrival(const Player& player) {
  if (ShowsNames()) messageCommand->PlayerJoinedRoom(player);
}
void BetweenGames::ShowNoShow(const std::string& username) {
  if (ShowsNames()) messageCommand->PlayerDidNotJoin(username);
}
// Names belong to the countdown and to the wait for players, so arrivals at other times leave the
// banner alone.
bool BetweenGames::ShowsNames() const {
  return lobbyCommand || messageCommand->CurrentState() == MessageState::WaitingForPlayers;
}
void BetweenGames::SetHidden(bool isHidden) {
  if (isHidden) {
    BaseCommand::SuspendMany({messageCommand});
  } else {
    BaseCommand::ResumeMany({messageCommand});
  }
}
void BetweenGames::Clear() {
  messageCommand->ExitAllStates();
  messageCommand->ClearPlayerNames();
}

void BetweenGames::StartLobby() {
  // Runs before the check for an existing lobby, so the aimer is switched off in either case.
  const RenderObjectController& objects = ShotScene::Objects();
  constexpr const char* where = "VelMoraRoomCommand::StartLobby";
  if (ErrorTrackingManager::BreadCrumbAssert(bool(objects.aimPanel), where, "aimPanel is null")) {
    objects.aimPanel->EnableAimer(false);
  }
  if (ErrorTrackingManager::BreadCrumbAssert(bool(objects.aim), where, "aim is null")) objects.aim->SetActive(false);
  if (lobbyCommand) return;
  const VelmoraGameSession& session = *VelMoraLogic::Session();
  lobbyCommand = VelMoraLobbyCommand::Create(room, session.startTime, messageCommand, game);
  lobbyCommand->onComplete.Add(this, [this](BaseCommand*) { OnLobbyComplete(); });
  // Opponents who arrived before the lobby are listed here; later ones come through ShowArrival.
  for (const auto& player : session.opponents) messageCommand->PlayerJoinedRoom(*player);
  lobbyCommand->Run();
}
void BetweenGames::EndLobby() {
  // The member is cleared first and the handler removed before Destroy, so the teardown can't lead
  // back into OnLobbyComplete or end the same lobby twice.
  const auto lobby = std::exchange(lobbyCommand, nullptr);
  if (!lobby) return;
  lobby->onComplete.RemoveAll(this);
  lobby->StopLobbyTimer();
  lobby->Destroy();
}
void BetweenGames::OnLobbyComplete() {
  // Read before EndLobby, which clears lobbyCommand.
  const bool hasExpired = lobbyCommand->result == VelMoraLobbyCommand::Result::Expired;
  EndLobby();
  if (!hasExpired) {
    onAborted.Raise();
  } else if (!VelMoraLogic::IsGameActive() && !IsLookingAtResults()) {
    ShowWaiting();
  }
}
void BetweenGames::RefreshList() {
  if (lobbyCommand) lobbyCommand->RefreshList(VelMoraLogic::Session()->opponents);
}
