/*
 * Provides the steps that match setups share: opening a room, running the lobby in it and
 * reporting how that ended, with the versus screen, header and progress display around them.
 * Giving up and losing the room each set a flag before they destroy the lobby, so a routine that
 * resumes can tell why. IsPlayed() of the derived command decides whether the versus screen
 * outlives this command.
 */
#include "multiplayer/match/MatchCommand.h"

#include "data/MultiLoader.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/lobby/LobbyEventQueue.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "net/events/EventList.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

using Queue = RavorerRequestQueueCommand;

void MatchCommand::OnRun() {
  RoomPlace::HoldFor(this);
  StartRoutine(RunWithExit(RunUntilInSight()));
}
// Ends only while the command is visible, because the next flow takes over the versus screen or shows another one.
Routine MatchCommand::RunUntilInSight() {
  co_await RunInternal();
  co_await Until([this] { return IsRunning(); });
}

// Leaving

void MatchCommand::GiveUp() {
  hasGivenUp = true;
  EndLobby();
}
void MatchCommand::EndLobby() {
  if (lobby) lobby->Destroy();
}
SendOptions MatchCommand::UntilGivenUp() const {
  // The callback reads this command's flag, so the command must outlive the use of these options.
  return {.showProgress = false, .isCalledOff = [this] { return hasGivenUp; }};
}

// Screens

void MatchCommand::ShowVersusPanel() {
  versusPanel = CreateMPVersusPanel();
  SuspendedPanels::Add(this, versusPanel);
}
void MatchCommand::ShowHeader(const std::string& headerLine, bool hasWayBack) {
  const auto handle = HeaderCommand::TemplateNoPlayerData();
  handle->Init(headerLine, HeaderMode::Sub, ColorLogic::JexGreen);
  handle->backButtonActive = hasWayBack;
  if (hasWayBack) handle->onBackButton.Add(this, [this] { GiveUp(); });
  HeaderEntry::Show(this, handle);
}
void MatchCommand::ShowProgress(const std::string& message, const std::string& buttonLabel, bool canCancel) {
  progress = MultiLoader::Create(this);
  progress->SetMessage(message);
  if (!buttonLabel.empty()) progress->SetButtonLabel(buttonLabel);
  if (canCancel) progress->SetOnClick(this, [this] { GiveUp(); });
  progress->Show();
}
void MatchCommand::HideProgress() {
  // The member is cleared before Destroy() runs, so a second call finds null and does nothing.
  if (progress) std::exchange(progress, nullptr)->Destroy();
}
void MatchCommand::ShowOpponent() {
  // Takes the first player who isn't the current one; without such a player the panel stays as it
  // is.
  for (const auto& session : GameLogic::Game().playerGameSessions) {
    if (session->player != PlayerLogic::CurrentPlayer()) return versusPanel->SetOpponent(session->player);
  }
}

void MatchCommand::Destroyed() {
  HideProgress();
  // A played game still needs the panel, as the next command has taken it over.
  if (!IsPlayed()) PanelLogic::DestroyPanel(versusPanel);
}

// Rooms and lobbies

// Returns without waiting for the reply if the player gives up.
RoutineOf<bool> MatchCommand::OpenRoom(Ref<OpenGameRequest> request) {
  const auto opening = RoomPlace::Open(request);
  co_await Until([this, opening = &*opening] { return hasGivenUp || !opening->Wait().KeepWaiting(); });
  // The request may still fail after this returns, and a player who gave up should see no message
  // about it.
  if (hasGivenUp) opening->showFailureMessage = false;
  // Giving up outranks success: even if the room did open, the caller gets false.
  co_return !hasGivenUp && opening->result == ExecuteRequestCommand::Result::Success;
}

// Listening starts before TakeOver(), so a removal notice that arrives during the dispatch isn't
// missed; WasKicked() then covers one that came while events were still being queued. The flag is
// reset first, so that an earlier lobby's loss doesn't count for this one.
RoutineOf<MatchCommand::Outcome> MatchCommand::RunLobby(Ref<MPAutoLobbyCommand> opened,
                                                        std::shared_ptr<const EventList> news,
                                                        Ref<LobbyEventQueue> meanwhile) {
  lobby = opened;
  hasLostRoom = false;
  Queue::Instance().onNotification.Add(this, &MatchCommand::OnQueueNotification);
  opened->TakeOver(*news, *meanwhile);
  if (meanwhile->WasKicked()) LoseRoom();
  // The lobby may already have been ended by LoseRoom(), and then there is nothing to wait for.
  if (lobby) co_await Call(lobby);
  Queue::Instance().onNotification.Remove(this, &MatchCommand::OnQueueNotification);
  // Losing the room outranks the lobby's own result: if that was already PlayGame when the notice
  // came, the outcome is still RoomLost.
  const End end = hasLostRoom                                              ? End::RoomLost
                  : opened->result == MPAutoLobbyCommand::Result::PlayGame ? End::PlayGame
                                                                           : End::Failed;
  co_return Outcome{end, opened->failureReason, opened->quitReason};
}
void MatchCommand::OnQueueNotification(Queue::Notification notification) {
  if (LobbyEventQueue::IsRemovalNotice(notification)) LoseRoom();
}
void MatchCommand::LoseRoom() {
  hasLostRoom = true;
  EndLobby();
}

// The reason is taken by value because a coroutine keeps its own copy, while a reference could
// dangle after a suspension.
Routine MatchCommand::QuitGame(std::string reason, bool showProgress) {
  const auto farewell = DeleteSavedMpGameCommand::Create(this, DeleteSavedMpGameCommand::Quit);
  farewell->reason = std::move(reason);
  farewell->showProgress = showProgress;
  co_await Call(farewell);
}
