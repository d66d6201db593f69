#pragma once
#include <memory>

#include "core/terms/SwingType.h"
#include "play/shot/ShotFlowCommand.h"
#include "play/world/camera/CameraChange.h"

class PlayRemoteShotConcedePuttCommand;
class ResolveShotPanel;
class SetupShotPanel;
struct BaseEvent;
struct BroadcastShotSetupEvent;
struct GimmeData;
struct RemoteHitBallData;
struct ShotInputs;
struct ShotResult;

// Shows another player's turn: aim and club during the setup, then the swing and the flight. The flight comes from the
// server and isn't computed here.
class PlayRemoteShotCommand final : public ShotFlowCommand<PlayRemoteShotCommand> {
 public:
  // `PlayMpShotCommand` passes the opponent's events here.
  void Handle(const std::shared_ptr<const BaseEvent>& event);

  bool IsResolving() const { return bool(outcome); }  // the opponent has hit the ball, or was given the putt

  // Counts the shot once: when it is shown, or when the turn ends without showing it.
  std::shared_ptr<const ShotResult> CountOutcome();
  static bool CountUnseen(const BaseEvent& event);  // false: not a shot, or from an earlier turn

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void OnExit() override { EndSetup(); }
  void ApplicationQuitting() override { isApplicationQuitting = true; }
  void Destroyed() override;

  void BeginSetup();
  void EndSetup();
  Routine WatchSetup();
  void ShowProfile();
  void FollowSetup(const BroadcastShotSetupEvent& event);
  int TakeOver(const Vector3& aimPos, const std::string& clubId, SwingType swingType, SwingType putterGroup);

  Routine AnimatePower(std::shared_ptr<const RemoteHitBallData> hit);
  Routine ReplaceSetupPanel();
  Routine PlayFlight(std::shared_ptr<const ShotResult> shot);
  void ReleaseCameraPlan();

  Ref<PlayRemoteShotConcedePuttCommand> concedePuttCommand;
  Ref<SetupShotPanel> setupShotPanel;
  Ref<ResolveShotPanel> resolveShotPanel;

  std::shared_ptr<const BaseEvent> outcome;
  std::optional<CoverageDef> avatarCoverageDef;  // the golfer's view stays in the cache while the shot is prepared
  CameraChanges cameraChanges;
  bool isSettingUp = false, isCounted = false;
  bool isApplicationQuitting = false;
};
