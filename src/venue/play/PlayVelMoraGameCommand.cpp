#include "venue/play/PlayVelMoraGameCommand.h"

#include "core/commands/InputLock.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "engine/device/Application.h"
#include "events/coins/CoinAwardPanel.h"
#include "multiplayer/game/PlayOpponentTrajectoryCommand.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/hud/VenueHUD.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/world/minimap/MinimapPanel.h"
#include "services/ErrorTrackingManager.h"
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
#include "venue/play/EntryFee.h"
#include "venue/play/PlayVelmoraShotCommand.h"
#include "venue/play/VelMoraCameraCommand.h"
#include "venue/room/BetweenGames.h"
#include "venue/room/VelMoraMessagePanel.h"
#include "venue/room/VelMoraRoomCommand.h"

using StringTable::GetString;

// Owns everything that one game opens, so that the next game can close all of it.
class VenueGame final : public TypedBaseCommand<VenueGame> {
 public:
  bool hasEnded = false;  // set when the room reports the end
  bool isOnlyWatched = false;
  bool isNextDue = false;  // the break between the games is over

 private:
  void OnRun() override {}
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
};

Ref<PlayVelMoraGameCommand> PlayVelMoraGameCommand::Create(BaseCommand* parent, HUDCommand* hudCommand) {
  const auto command = TypedBaseCommand::Create(parent);
  command->hudCommand = hudCommand;
  return command;
}
VelMoraRoomCommand* PlayVelMoraGameCommand::Room() const { return dynamic_cast<VelMoraRoomCommand*>(Parent()); }

bool PlayVelMoraGameCommand::IsGameComplete() const {
  return VelMoraLogic::Session() && VelMoraLogic::Session()->shotSessionComplete;
}
bool PlayVelMoraGameCommand::IsLocalGameComplete() const {
  return IsGameComplete() && VelMoraLogic::Session()->waitingForFinalScoreCardDisplay;
}

bool PlayVelMoraGameCommand::IsSpectating() const { return game && !game->hasEnded && game->isOnlyWatched; }

void PlayVelMoraGameCommand::OnRun() {
  gameMessagePanel = OwnPanel(this, CreateVelmoraGameMessagePanel());
  VenueRoom::onRoomNotify->Add(this, &PlayVelMoraGameCommand::OnRoomNotify);
  hudCommand->onNotify.Add(this, &PlayVelMoraGameCommand::OnHudNotify);
  if (AimPanel* aimer = ShotScene::FindAimPanel()) {
    aimer->onPressed.Add(this, [this](bool isPressed) {
      if (MathHelper::DoWeNeedBiggerPanels()) {
        if (isPressed) {
          hudCommand->HidePanels();
        } else {
          hudCommand->ShowPanels();
        }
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
      BeginGame();
      break;
    case VenueRoomNotification::Pending:
      if (!KeepsView()) ResetView();
      break;
    case VenueRoomNotification::GameComplete:
      if (!game) break;
      game->hasEnded = true;
      if (game->isOnlyWatched) Room()->ResetInputTimeout();  // starts the timeout, which doesn't run while watching
      // The question about the entry fee is obsolete now. A purchase may still be finished.
      if (auto* question = FindCommand<ConfirmDialogCommand>(game->gameObject)) {
        if (question->Parent() == game) question->Destroy();
      }
      break;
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
  ResumeMany({hudCommand});
}

void PlayVelMoraGameCommand::OnHudNotify(HUDCommand::Notification notification) {
  Room()->ResetInputTimeout();
  if (notification == HUDCommand::Notification::Activated) SuspendMany({cameraCommand, playShotCommand});
  if (notification == HUDCommand::Notification::Deactivated) ResumeMany({cameraCommand, playShotCommand});
  if (notification == HUDCommand::Notification::JoinGame) {
    result = Result::JoinGame;
    Exit();
  }
}

// ---- A game

void PlayVelMoraGameCommand::BeginGame() {
  if (game) {
    game->StopRoutines();  // The old routines would run until the end of the frame, and use the new game's commands.
    game->Destroy();
  }
  game = VenueGame::Create(this);
  game->Run();
  game->StartRoutine(PlayGame());
}

Routine PlayVelMoraGameCommand::PlayGame() {
  constexpr double startIsSeen = 2.5;
  cameraCommand = nullptr;
  scoreCardCommand = nullptr;
  co_await Until(VelMoraLogic::IsGameActive);
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->AllowBlocking();
  gameMessagePanel->DisplayMessage(GetString("quon.gamestarted"));
  co_await EndOfFrame();  // The room clears its banner first.
  const bool takesPart = VelMoraLogic::IsLocalPlayerActive();
  game->isOnlyWatched = !takesPart || !VelMoraLogic::HasShotsLeft();
  if (!IsGameComplete()) gameTimer = game->StartRoutine(RunGameTimer());
  if (takesPart && !IsGameComplete()) co_await CheckEntryFee();
  if (takesPart && !game->isOnlyWatched) {
    cameraCommand = VelMoraCameraCommand::Create(game);
    cameraCommand->Run();
    cameraCommand->Display(false);
  }
  co_await PlayShots();
  if (result == Result::Disconnected) co_return;

  if (IsSpectating()) Room()->ResetInputTimeout();
  const bool onlyWatches = game->isOnlyWatched && VelMoraLogic::HasShotsLeft();
  if (!game->hasEnded) Room()->ShowGolfer();
  if (onlyWatches) co_await Seconds(startIsSeen);
  if (!game->hasEnded) {
    if (onlyWatches) {
      Room()->betweenGames->OnWaitingForNextGame();
    } else {
      Room()->betweenGames->OnLastShotTaken();
    }
  }
  co_await Until([this] { return game->hasEnded && !Application::IsPaused(); });
  co_await EndGame();
}

Routine PlayVelMoraGameCommand::PlayShots() {
  using Shot = PlayVelmoraShotCommand::Result;
  while (!IsGameComplete() && !game->isOnlyWatched) {
    cameraCommand->OnShotBegin();
    OnShotBegin.Raise();
    playShotCommand = PlayVelmoraShotCommand::Create(game, hudCommand, cameraCommand);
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

// A player who can't pay only watches this game, and stays for the next one. The fee is charged once, with the first
// ball.
Routine PlayVelMoraGameCommand::CheckEntryFee() {
  VelmoraGameSession& room = *VelMoraLogic::Session();
  if (game->isOnlyWatched) co_return;
  if (room.ShotSession()->CurrentShot() == 0) game->isOnlyWatched = !co_await EntryFee::Cover(game);
  const bool isOn = !game->hasEnded && SteadyNow() < room.endTime;
  if (isOn) room.state = VelmoraGameSession::GameState::Active;  // a refused ball had ended the game for the player
}

Routine PlayVelMoraGameCommand::RunGameTimer() {
  for (;;) {
    const TimeSpan remaining = VelMoraLogic::Session()->endTime - SteadyNow();
    hudCommand->venue->UpdateGameTimer(remaining);
    if (remaining.TotalSeconds() <= 0) break;
    co_await Seconds(1);
  }
  hudCommand->venue->HideGameTimer();
  Room()->betweenGames->HandleRoomTimerExpired();
}
void PlayVelMoraGameCommand::StopGameTimer() {
  if (!gameTimer) return;
  gameTimer->Stop();
  hudCommand->venue->HideGameTimer();
}

// ---- The end of a game

Routine PlayVelMoraGameCommand::EndGame() {
  VelmoraGameSession& room = *VelMoraLogic::Session();
  room.waitingForFinalScoreCardDisplay = true;
  StopGameTimer();
  if (cameraCommand) cameraCommand->Destroy();
  if (scoreCardCommand) scoreCardCommand->Destroy();
  hudCommand->venue->OnGameOver();
  gameMessagePanel->DisplayMessage(GetString("quon.gameover"));
  {
    const InputLock table({hudCommand, MPChatCommand::Running()});
    co_await Seconds(3);
  }
  SuspendMany({hudCommand});
  hudCommand->venue->VelMoraClearLeaderboard();

  co_await AwardCoins();
  scoreCardCommand = VelMoraScoreCardCommand::Create(game);
  co_await scoreCardCommand->RunAndWait();
  const bool leaves = scoreCardCommand->result == VelMoraScoreCardCommand::Result::MainMenu;
  scoreCardCommand->Destroy();
  scoreCardCommand = nullptr;

  ResumeMany({hudCommand});
  room.waitingForFinalScoreCardDisplay = false;
  if (leaves) {
    result = Result::Aborted;
    GameLogic::Game().isComplete = true;
    co_return Exit();
  }
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->DisallowBlocking();
  ShowWaitAfterGame();
}

Routine PlayVelMoraGameCommand::AwardCoins() {
  const auto& end = VelMoraLogic::Session()->velMoraGameEndResult;
  if (!end) co_return;
  const auto own =
      std::ranges::find_if(end->results, PlayerLogic::PlayerIsYou, &VelmoraGameEndEvent::GameResultData::userId);
  if (own == end->results.end() || own->coinsEarned <= 0) co_return;
  const auto panel = OwnPanel(game, CreateCoinsAwardPanel());
  panel->SetCoinAmount(
      ZuzuStrings::LevelUpWonBegExt() + ToText(own->coinsEarned, "N0") + ZuzuStrings::LevelUpWonCoinsEndExt(),
      GetString("CoinAwardPanel.VelmoraGameComplete"));
  co_await panel->AwardCoins();
  panel->Destroy();
}

Routine PlayVelMoraGameCommand::WaitForPlayersLater() {
  co_await Seconds(10);
  Room()->betweenGames->OnWaitingForPlayers(false);
}
void PlayVelMoraGameCommand::ShowWaitAfterGame() {
  const VelmoraGameSession& room = *VelMoraLogic::Session();
  hudCommand->Refresh();  // Removes the highlight of the bonus target.
  Room()->ShowGolfer();
  if (room.opponents.empty()) {
    Room()->betweenGames->OnWaitingForPlayers(true);
  } else if (room.state == VelmoraGameSession::GameState::Pending) {
    Room()->betweenGames->OnWaitingForGameStart();
  } else if (game->isNextDue) {
    Room()->betweenGames->OnWaitingForGameStart();
    game->StartRoutine(WaitForPlayersLater());
  } else {
    Room()->betweenGames->OnWaitingForNextGame();
  }
}

VelMoraScoreCardCommand* PlayVelMoraGameCommand::ScoreCard() const { return scoreCardCommand; }
void PlayVelMoraGameCommand::SetScoreCardTimer(int seconds) {
  if (!scoreCardCommand) return;
  if (seconds != 0) return scoreCardCommand->SetNextGameTimer(seconds);
  game->isNextDue = true;
  if (scoreCardCommand->IsRunning()) scoreCardCommand->Exit();
}

// ---- The other players' balls

void PlayVelMoraGameCommand::HandleEvent(const BaseEvent& event) {
  const auto* shot = event.As<ShotHitBallEvent>();
  if (!shot || !VelMoraLogic::Session()) return;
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
