#include "multiplayer/match/MatchCommand.h"

#include "core/logging/DebugUtils.h"
#include "data/MultiLoader.h"
#include "menu/header/HeaderCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelLogic.h"

using Queue = RavorerRequestQueueCommand;

// Leaving

void MatchCommand::GiveUp() {
  hasGivenUp = true;
  CancelActive();
}
void MatchCommand::CancelActive() {
  if (activeCommand && !isLeaving) activeCommand->Destroy();  // a request goes with its runner
}
void MatchCommand::ListenToDeviceBack() {
  ApplicationEventManager::onDeviceBack->Add(this, &MatchCommand::OnDeviceBack);
}
ApplicationEventManager::DeviceKeyEvent MatchCommand::OnDeviceBack() {
  if (!IsRunning()) return ApplicationEventManager::DeviceKeyEvent::Unhandled;
  GiveUp();
  return ApplicationEventManager::DeviceKeyEvent::Handled;
}

// What is seen

void MatchCommand::ShowHeader(const std::string& headerLine, bool hasWayBack) {
  navHandle = HeaderCommand::TemplateNoPlayerData();
  navHandle->Init(headerLine, HeaderMode::Sub, ColorLogic::JexGreen);
  navHandle->backButtonActive = hasWayBack;
  if (hasWayBack) navHandle->onBackButton.Add(this, [this] { GiveUp(); });
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
}
void MatchCommand::ShowProgress(const std::string& message, const std::string& buttonLabel, bool canCancel) {
  progress = MultiLoader::Create();
  progress->SetMessage(message);
  if (!buttonLabel.empty()) progress->SetButtonLabel(buttonLabel);
  if (canCancel) progress->SetOnClick(this, [this] { GiveUp(); });
  progress->Show();
}
void MatchCommand::HideProgress() {
  if (progress) std::exchange(progress, nullptr)->Destroy();
}
void MatchCommand::ShowOpponent() {
  for (const auto& session : GameLogic::Game().playerGameSessions) {
    if (session->player != PlayerLogic::CurrentPlayer()) return versusPanel->SetOpponent(session->player);
  }
}

void MatchCommand::OnSuspend() {
  if (versusPanel) versusPanel->Hide(true);
  SuspendChildCommands();
}
void MatchCommand::OnResume() {
  if (versusPanel) versusPanel->Hide(false);
  ResumeChildCommands();
}
void MatchCommand::Destroyed() {
  HideProgress();
  if (!IsPlayed()) PanelLogic::DestroyPanel(versusPanel);
  if (navHandle && HeaderCommand::Instance()) HeaderCommand::Instance()->DestroyHandle(navHandle);
}

// What runs

template <class Child>
RoutineOf<Ref<Child>> MatchCommand::RunActive(Ref<Child> child) {
  if (activeCommand) DebugUtils::LogWarning("Executing request while activeRequestCommand != null");
  activeCommand = child;
  const auto ended = co_await Call(child);
  activeCommand = nullptr;
  co_return ended;
}

RoutineOf<bool> MatchCommand::Send(Ref<Request> request) {
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  const auto sent = co_await RunActive(runner);
  co_return !hasGivenUp && sent->result == ExecuteRequestCommand::Result::Success;
}

RoutineOf<MatchCommand::Outcome> MatchCommand::RunLobby(Ref<MPAutoLobbyCommand> lobby,
                                                        std::shared_ptr<const EventList> news) {
  hasLostRoom = false;
  Queue::Instance().onNotification.Add(this, &MatchCommand::OnQueueNotification);
  // The lobby has to listen before anybody is told.
  RavorerRequestHandler::Instance().DispatchEvents(*news);
  const auto ended = co_await RunActive(lobby);
  Queue::Instance().onNotification.Remove(this, &MatchCommand::OnQueueNotification);
  const End end = hasLostRoom                                             ? End::RoomLost
                  : ended->result == MPAutoLobbyCommand::Result::PlayGame ? End::PlayGame
                                                                          : End::Failed;
  co_return Outcome{end, ended->failureReason, ended->quitReason};
}
void MatchCommand::OnQueueNotification(Queue::Notification notification) {
  if (notification != Queue::Notification::ActorSessionExpired) return;
  hasLostRoom = true;
  CancelActive();
}

Routine MatchCommand::QuitGame(std::string reason, bool showProgress) {
  isLeaving = true;
  const auto farewell = DeleteSavedMpGameCommand::Create(this, DeleteSavedMpGameCommand::Quit);
  farewell->reason = std::move(reason);
  farewell->showProgress = showProgress;
  co_await RunActive(farewell);
  isLeaving = false;
}
