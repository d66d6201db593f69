#include "venue/play/PlayVelMoraGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/MathHelper.h"
#include "events/coins/CoinAwardPanel.h"
#include "multiplayer/game/PlayOpponentTrajectoryCommand.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/hud/VenueHUD.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/world/minimap/MinimapPanel.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "venue/VelMoraEventHandlers.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/board/VelMoraScoreCardCommand.h"
#include "venue/play/PlayVelmoraShotCommand.h"
#include "venue/play/VelMoraCameraCommand.h"
#include "venue/room/VelMoraMessagePanel.h"
#include "venue/room/VelMoraRoomCommand.h"

using StringTable::GetString;

Ref<PlayVelMoraGameCommand> PlayVelMoraGameCommand::Create(BaseCommand* parent, HUDCommand* hudCommand,
                                                           MPChatCommand* chatCommand) {
  const auto command = TypedBaseCommand::Create(parent);
  command->hudCommand = hudCommand;
  command->chatCommand = chatCommand;
  return command;
}
void PlayVelMoraGameCommand::SetChatCommand(MPChatCommand* chat) { chatCommand = chat; }
VelMoraRoomCommand* PlayVelMoraGameCommand::Room() const { return dynamic_cast<VelMoraRoomCommand*>(Parent()); }

bool PlayVelMoraGameCommand::IsGameComplete() const {
  return VelMoraLogic::Session() && VelMoraLogic::Session()->shotSessionComplete;
}
bool PlayVelMoraGameCommand::IsLocalGameComplete() const {
  return IsGameComplete() && VelMoraLogic::Session()->waitingForFinalScoreCardDisplay;
}

void PlayVelMoraGameCommand::OnRun() {
  ApplicationEventManager::onDeviceBack->Add(this, [this] {
    return hudCommand && hudCommand->OnDeviceBack() ? ApplicationEventManager::DeviceKeyEvent::Unhandled
                                                    : ApplicationEventManager::DeviceKeyEvent::Handled;
  });
  gameMessagePanel = OwnPanel(this, CreateVelmoraGameMessagePanel());
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &PlayVelMoraGameCommand::OnEvent);
  VelMoraRoomCommand::onRoomNotify->Add(this, &PlayVelMoraGameCommand::OnRoomNotify);
  hudCommand->onNotify.Add(this, &PlayVelMoraGameCommand::OnHudNotify);
  if (AimPanel* aimer = ShotScene::FindAimPanel()) {
    aimer->onPressed.Add(this, [this](bool isPressed) {
      if (MathHelper::DoWeNeedBiggerPanels()) {
        isPressed ? hudCommand->HidePanels() : hudCommand->ShowPanels();
        if (!isPressed) hudCommand->Refresh();
      }
      Room()->ResetInputTimeout();
    });
  }
  StartRoutine(PlayOpponentTrails());
}

// ---- The room

void PlayVelMoraGameCommand::OnRoomNotify(VenueRoomNotification notification) {
  switch (notification) {
    case VenueRoomNotification::Active:
      ResetView();
      if (game) game->Stop();
      game = StartRoutine(PlayGame());
      break;
    case VenueRoomNotification::Pending:
      if (!KeepsView()) ResetView();
      break;
    case VenueRoomNotification::GameComplete: handleEndOfGame = true; break;
    default: break;
  }
}
bool PlayVelMoraGameCommand::KeepsView() const {
  return (IsGameComplete() && scoreCardCommand) || hudCommand->venue->IsManagingRoom() ||
         VelMoraLogic::Session()->waitingForFinalScoreCardDisplay;
}

void PlayVelMoraGameCommand::ResetView() {
  if (cameraCommand) cameraCommand->Display(false);
  if (scoreCardCommand && scoreCardCommand->IsRunning()) scoreCardCommand->Exit();
  if (chatCommand) {
    chatCommand->KeepChatHidden(false);
    ResumeMany({chatCommand});
  }
  hudCommand->KeepHidden(false);
  ResumeMany({hudCommand});
}

void PlayVelMoraGameCommand::OnHudNotify(HUDCommand::Notification notification) {
  Room()->ResetInputTimeout();
  if (notification == HUDCommand::Notification::Activated) SuspendMany({cameraCommand, playShotCommand, chatCommand});
  if (notification == HUDCommand::Notification::Deactivated) ResumeMany({cameraCommand, playShotCommand, chatCommand});
  if (notification == HUDCommand::Notification::JoinGame) {
    result = Result::JoinGame;
    Exit();
  }
}

// ---- A game

Routine PlayVelMoraGameCommand::PlayGame() {
  nextGameTimerExpired = handleEndOfGame = false;
  if (playShotCommand) playShotCommand->Destroy();
  co_await Until(VelMoraLogic::IsGameActive);
  if (chatCommand) chatCommand->AllowBlocking();
  gameMessagePanel->DisplayMessage(GetString("quon.gamestarted"));
  const bool takesPart = VelMoraLogic::IsLocalPlayerActive();
  playerHasSkippedGame = !takesPart || !VelMoraLogic::HasShotsLeft();
  if (!IsGameComplete()) {
    StopGameTimer();
    gameTimer = StartRoutine(RunGameTimer());
  }
  if (takesPart) co_await CheckEntryFee();
  if (takesPart && !playerHasSkippedGame) {
    cameraCommand = VelMoraCameraCommand::Create(this);
    cameraCommand->Run();
    cameraCommand->Display(false);
  }
  co_await PlayShots();
  if (result == Result::Disconnected) co_return;

  if (!handleEndOfGame) {
    const bool hasBalls = !takesPart || VelMoraLogic::HasShotsLeft();
    playerHasSkippedGame&& hasBalls ? Room()->OnWaitingForNextGame() : Room()->OnLastShotTaken();
  }
  co_await Until([this] { return handleEndOfGame && !applicationPaused; });
  co_await EndGame();
}

Routine PlayVelMoraGameCommand::PlayShots() {
  using Shot = PlayVelmoraShotCommand::Result;
  while (!IsGameComplete() && !playerHasSkippedGame) {
    cameraCommand->OnShotBegin();
    OnShotBegin.Raise();
    playShotCommand = PlayVelmoraShotCommand::Create(this, hudCommand, chatCommand, cameraCommand);
    co_await playShotCommand->RunAndWait();
    const Shot shot = playShotCommand->result;
    playShotCommand->Destroy();
    playShotCommand = nullptr;
    if (shot == Shot::GameEnded) result = Result::Ended;
    if (shot == Shot::NotEnoughCoinsForShot) co_await CheckEntryFee();
    if (shot != Shot::Disconnected) continue;
    result = Result::Disconnected;
    co_return Exit();
  }
}

// Who can't pay for this game stays for the next one. The server takes the coins with the first ball.
Routine PlayVelMoraGameCommand::CheckEntryFee() {
  const int fee = MobileConfigRepository::Vars().velMoraDriveRange.entryFee;
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player->coins >= fee) co_return;
  const auto question = co_await Call(
      ConfirmDialogCommand::Create(this, GetString("quon.entryconfirm.title"),
                                   StringTable::GetFormattedString("quon.entryconfirm.body", std::to_string(fee))));
  if (question->result == ConfirmDialogAction::Confirm) {
    co_await Call(PurchaseFlowCommand::CreateForBalances(this, InAppSubPanel::Coins));
  }
  VelmoraGameSession& room = *VelMoraLogic::Session();
  playerHasSkippedGame = player->coins < fee;
  const bool isOn = !handleEndOfGame && DateTime::UtcNow() < room.endTime;
  if (!playerHasSkippedGame && isOn) room.state = VelmoraGameSession::GameState::Active;  // after a ball was refused
}

Routine PlayVelMoraGameCommand::RunGameTimer() {
  for (;;) {
    const TimeSpan remaining = VelMoraLogic::Session()->endTime - DateTime::UtcNow();
    hudCommand->venue->UpdateGameTimer(remaining);
    if (remaining.TotalSeconds() <= 0) break;
    co_await Seconds(1);
  }
  hudCommand->venue->HideGameTimer();
  Room()->HandleRoomTimerExpired();
}
void PlayVelMoraGameCommand::StopGameTimer() {
  if (!gameTimer) return;
  gameTimer->Stop();
  hudCommand->venue->HideGameTimer();
}

// ---- Its end

Routine PlayVelMoraGameCommand::EndGame() {
  VelmoraGameSession& room = *VelMoraLogic::Session();
  handleEndOfGame = false;
  room.waitingForFinalScoreCardDisplay = true;
  StopGameTimer();
  if (cameraCommand) cameraCommand->Destroy();
  if (scoreCardCommand) scoreCardCommand->Destroy();
  SetLockInputMany(true, {hudCommand, chatCommand});
  hudCommand->venue->OnGameOver();
  gameMessagePanel->DisplayMessage(GetString("quon.gameover"));
  co_await Seconds(3);
  SetLockInputMany(false, {hudCommand, chatCommand});
  SuspendMany({hudCommand, chatCommand});
  hudCommand->venue->VelMoraClearLeaderboard();

  co_await AwardCoins();
  scoreCardCommand = VelMoraScoreCardCommand::Create(this);
  scoreCardCommand->readyToContinue = true;
  co_await scoreCardCommand->RunAndWait();
  const bool leaves = scoreCardCommand->result == VelMoraScoreCardCommand::Result::MainMenu;
  scoreCardCommand->Destroy();
  scoreCardCommand = nullptr;

  if (chatCommand) chatCommand->KeepChatHidden(false);
  hudCommand->KeepHidden(false);
  ResumeMany({chatCommand, hudCommand});
  room.waitingForFinalScoreCardDisplay = false;
  if (leaves) {
    result = Result::Aborted;
    GameLogic::Game().isComplete = true;
    co_return Exit();
  }
  if (chatCommand) chatCommand->DisallowBlocking();
  ShowWhatFollows();
}

Routine PlayVelMoraGameCommand::AwardCoins() {
  const auto& end = VelMoraLogic::Session()->velMoraGameEndResult;
  if (!end) co_return;
  const auto own =
      std::ranges::find_if(end->results, PlayerLogic::PlayerIsYou, &VelmoraGameEndEvent::GameResultData::userId);
  if (own == end->results.end() || own->coinsEarned <= 0) co_return;
  const auto panel = OwnPanel(this, CreateCoinsAwardPanel());
  panel->SetCoinAmount(
      ZuzuStrings::LevelUpWonBegExt() + std::to_string(own->coinsEarned) + ZuzuStrings::LevelUpWonCoinsEndExt(),
      GetString("CoinAwardPanel.VelmoraGameComplete"));
  co_await panel->AwardCoins();
  panel->Destroy();
}

Routine PlayVelMoraGameCommand::WaitForPlayersLater() {
  co_await Seconds(10);
  Room()->OnWaitingForPlayers(false);
}
void PlayVelMoraGameCommand::ShowWhatFollows() {
  const VelmoraGameSession& room = *VelMoraLogic::Session();
  if (room.state == VelmoraGameSession::GameState::Pending) {
    room.opponents.empty() ? Room()->OnWaitingForPlayers(true) : Room()->OnWaitingForGameStart();
  } else if (nextGameTimerExpired) {
    Room()->OnWaitingForGameStart();
    StartRoutine(WaitForPlayersLater());
  } else {
    Room()->OnWaitingForNextGame();
  }
}

VelMoraScoreCardCommand* PlayVelMoraGameCommand::ScoreCard() const { return scoreCardCommand; }
void PlayVelMoraGameCommand::SetScoreCardTimer(int seconds) {
  if (!scoreCardCommand) return;
  if (seconds != 0) return scoreCardCommand->SetNextGameTimer(seconds);
  nextGameTimerExpired = true;
  if (scoreCardCommand->IsRunning()) scoreCardCommand->Exit();
}

// ---- The balls of the others

void PlayVelMoraGameCommand::OnEvent(const BaseEvent& event) {
  const auto* shot = event.As<ShotHitBallEvent>();
  if (!shot || !VelMoraLogic::IsGameActive()) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("PlayVelMoraGameCommand.OnRavorerEventReceived", event);
  VelMoraLogic::HandleRemoteHitball(shot->data);
  const auto actor = RavorerLogic::FindActorByNum(*ClientSession::Instance().activeRavorerGame, shot->data.gsActorNr);
  const auto shots = actor ? VelMoraLogic::Session()->GetShotSession(actor->userId) : nullptr;
  const VelMoraShot* last = shots ? shots->GetLastShotResult() : nullptr;
  if (!last || !last->shotResult) return;
  const auto trail = PlayOpponentTrajectoryCommand::Create(this, last->shotResult->trajectory, actor->userId,
                                                           hudCommand, last->shotResult->inVelmoraTarget);
  trail->onComplete.Add(this, [](BaseCommand* ended) { ended->Destroy(); });
  opponentTrails.push_back(trail);
}

static Routine RunTrailLater(Ref<PlayOpponentTrajectoryCommand> trail) {
  constexpr double kTrailTiming = 1;
  co_await Seconds(kTrailTiming);
  trail->Run();
}
Routine PlayVelMoraGameCommand::PlayOpponentTrails() {
  constexpr std::size_t kTrailBufferSize = 3;
  constexpr double kTrailBufferTiming = 2;
  for (;;) {
    for (std::size_t i = 0; i < kTrailBufferSize && !opponentTrails.empty(); ++i) {
      StartRoutine(RunTrailLater(opponentTrails.front()));
      opponentTrails.pop_front();
    }
    co_await Seconds(kTrailBufferTiming);
  }
}
