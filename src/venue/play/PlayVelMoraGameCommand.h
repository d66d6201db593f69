#pragma once
#include <deque>

#include "core/commands/TypedBaseCommand.h"
#include "play/hud/HUDCommand.h"

class PlayOpponentTrajectoryCommand;
class PlayVelmoraShotCommand;
class VelMoraCameraCommand;
class VelMoraGameMessagePanel;
class VelMoraRoomCommand;
class VelMoraScoreCardCommand;
class VenueGame;
enum class VenueRoomNotification;
struct BaseEvent;

// Runs the player's part in the games of a venue's room, one after the other: the player's own balls, the time, the
// other players' balls, and the rewards at the end.
class PlayVelMoraGameCommand final : public TypedBaseCommand<PlayVelMoraGameCommand> {
 public:
  enum class Result { None, Ended, Aborted, JoinGame, Disconnected };

  static Ref<PlayVelMoraGameCommand> Create(BaseCommand* parent, HUDCommand* hudCommand);

  Event<void()> OnShotBegin;
  Result result = Result::None;

  bool IsGameComplete() const;
  bool IsLocalGameComplete() const;  // true while the player looks at the results
  bool IsSpectating() const;         // the player came too late, or can't pay
  VelMoraScoreCardCommand* ScoreCard() const;
  void SetScoreCardTimer(int seconds);       // 0: the next game is due
  void HandleEvent(const BaseEvent& event);  // call after the room has handled the event

 private:
  void OnRun() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  VelMoraRoomCommand* Room() const;

  void OnRoomNotify(VenueRoomNotification notification);
  void OnHudNotify(HUDCommand::Notification notification);
  void ResetView();
  bool KeepsView() const;

  void BeginGame();
  Routine PlayGame();
  Routine PlayShots();
  Routine CheckEntryFee();
  Routine RunGameTimer();
  void StopGameTimer();
  Routine EndGame();
  Routine AwardCoins();
  void ShowWaitAfterGame();
  Routine WaitForPlayersLater();

  Routine PlayOpponentTrails();

  Weak<HUDCommand> hudCommand;
  Ref<VelMoraCameraCommand> cameraCommand;
  Ref<PlayVelmoraShotCommand> playShotCommand;
  Ref<VelMoraScoreCardCommand> scoreCardCommand;
  Ref<VelMoraGameMessagePanel> gameMessagePanel;
  std::deque<Ref<PlayOpponentTrajectoryCommand>> opponentTrails;
  Ref<VenueGame> game;
  Ref<::Run> gameTimer;
};
