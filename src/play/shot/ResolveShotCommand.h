#pragma once
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "play/world/camera/CameraChange.h"

class EncryptedHitBallRequest;
class PlayTrajectoryCommand;
class SetupShotCommand;
class ShotDisplayPanel;
struct ShotResult;

// Plays the shot that the active player has prepared: sends it to the server, animates the swing and the flight, and
// shows the banners. The reply is applied before the swing ends, so during the flight the session already has the next
// lie and score.
class ResolveShotCommand final : public TypedBaseCommand<ResolveShotCommand> {
 public:
  enum class Result { Ok, Fail, NotEnoughCoins, PlayerDisconnected, GameNotFound, BattleOver };

  // Set by the creator
  Ref<SetupShotCommand> setup;  // the finished set-up, or null; faded out and destroyed here
  Weak<ShotDisplayPanel> shotPanel;
  CoverageDef avatarCoverageDef;  // the view in which the golfer stands
  float panelFadeTime = 0;
  bool isMulligan = false, isFTE = false;

  Event<void(bool isHeld)> onBallAcceleration;  // of the fast-forward button
  Event<void()> onBallContact, onBallAtRest;
  Event<void()> onWaitForEvents;  // the game has moved on without this shot

  Result result = Result::Ok;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;

  RoutineOf<bool> SendShot(Ref<EncryptedHitBallRequest> request);
  Routine HideSetupWhenLate();
  Routine HandleRefusal(Ref<EncryptedHitBallRequest> request);
  Routine WaitForEvents();
  Routine FailUnreadableShot();
  Routine AnnouncePerfectDrive();

  Routine FadeSetupOut();
  Routine ShowDistances();
  Routine Swing(std::shared_ptr<const ShotResult> shot);
  Routine PlayFlight(std::shared_ptr<const ShotResult> shot);
  void ReleaseCameraPlan();

  CameraChanges cameraChanges;
  Ref<PlayTrajectoryCommand> playTrajectoryCommand;
};
