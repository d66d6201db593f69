#pragma once
#include <memory>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "play/shot/ShotResult.h"
#include "play/shot/flight/ShotFigures.h"
#include "play/world/camera/CameraChange.h"

class HeartBeat;
class PlayTrajectoryPanel;
class ShotDisplayPanel;

// Plays the server's result of a shot: the ball with its trail, sounds and splashes, the camera cuts, the figures of
// the shot display, and the commentary at the end.
class PlayTrajectoryCommand final : public TypedBaseCommand<PlayTrajectoryCommand> {
 public:
  static Ref<PlayTrajectoryCommand> Create(BaseCommand* parent, std::shared_ptr<const ShotResult> shotResult,
                                           CameraChanges cameraChanges, ShotDisplayPanel* shotPanel);

  Event<void(bool isHeld)> onBallAcceleration;  // of the fast-forward button
  bool isFTE = false;                           // a tutorial has no such button

  void Pause() { SetPaused(true); }
  void Unpause() { SetPaused(false); }
  bool IsPaused() const { return isPaused; }
  float Time() const { return time; }  // seconds of the flight played so far
  const CameraChanges& PlannedCuts() const { return cameraChanges; }
  std::size_t CutsDue() const { return nextCameraChange; }  // number of cuts so far, including skipped ones

  // Returns 0 to 1. `upwardSpeed` is in feet per second.
  static float BounceVolume(float upwardSpeed, std::string_view surfaceId);

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  void SetPaused(bool paused);
  void OnFastForward(GameObject* button, bool isHeld);
  bool IsAtRest() const;

  Routine Launch();
  void CheckSuspense();
  Routine AnnounceHoleInOne();
  void BeginShotDisplay();

  void MoveBall();
  void UpdateShotDisplay();
  void FireDueEvents();
  void HandleEvent(const Trajectory::FrameEvent& event);
  void HandleBounce(const Trajectory::FrameEvent& event);
  void TakeDueCameraChange();

  Routine ComeToRest();
  void ShowBallAtRest();
  void PlayCommentary();

  std::shared_ptr<const ShotResult> shotResult;
  CameraChanges cameraChanges;
  Weak<ShotDisplayPanel> shotPanel;
  Ref<PlayTrajectoryPanel> trajectoryPanel;
  Ref<HeartBeat> heartBeat;

  float time = 0;
  bool isPaused = false, isFast = false;
  std::size_t nextEvent = 0, nextCameraChange = 0;
  bool firstBounceEventTriggered = false;
  std::optional<ShotFigures> figures;
};
