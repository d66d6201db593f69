#pragma once
#include <optional>

#include "play/shot/ShotFlowCommand.h"
#include "play/world/CoverageDef.h"

class HoleInOneCommand;
class MulliganCommand;
class SetupShotCommand;
class ShotClock;
class SkyTrakSwingDataPanel;
class SwingDeviceAutoPuttCommand;
struct BaseEvent;
struct SwingMeterParameters;
struct TournamentHitBallTimeoutEvent;

// One shot of the active player, from the set-up to the ball at rest. Very short putts are tapped in automatically, and
// short ones may be conceded.
class PlayShotCommand final : public ShotFlowCommand<PlayShotCommand> {
 public:
  enum class Result { Continue, EndGame, Disqualified };

  Result result = Result::Continue;
  Event<void()> onEndShotSetup;
  Event<void()> onWaitForEvents;  // the shot was refused because the game has moved on

 private:
  enum class Phase { None, Active, SetupShot };  // None: before the set-up and after it
  enum class Outcome { Swung, Given, Lost };     // Lost: unknown whether the server has counted a stroke

  void Created() override;
  void OnRun() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override;
  void OnExit() override;
  void ApplicationQuitting() override { isApplicationQuitting = true; }
  void Destroyed() override;

  Routine Play();
  Routine BeginShot();
  RoutineOf<Outcome> PrepareShot();
  Routine AutoTap();
  Routine SetUpShot();
  void OfferWagerAndMulligan();
  void TakeMulligan();
  void EndShotSetup();
  void OnTimeUp();
  Routine EndWager();
  void HoldTurn();
  Routine ResolveShot();
  Routine Celebrate();
  Routine EndBattle();

  void FollowMinimap();
  void FollowWager();
  void FollowMulligan();
  void OnAimer(bool isPressed);
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);

  void OnRavorerEventReceived(const BaseEvent& event);
  Routine HandleHitBallTimeout(std::shared_ptr<const TournamentHitBallTimeoutEvent> event);
  Routine HandleShotLoadTimeout();

  Ref<SetupShotCommand> setupShotCommand;
  Ref<SwingDeviceAutoPuttCommand> autoPuttCommand;
  Ref<HoleInOneCommand> hioCommand;
  Ref<MulliganCommand> mulliganCommand;
  Ref<SkyTrakSwingDataPanel> skyTrakSwingDataPanel;  // only with a launch monitor
  Ref<ShotClock> clock;                              // runs in tournaments that have one
  bool isTimeUp = false;                             // the server is deciding about the penalty

  Phase phase = Phase::None;
  std::optional<CoverageDef> avatarCoverageDef;  // the golfer's view stays in the cache while the shot is prepared
  bool isApplicationQuitting = false;
  Ref<::Run> loadingView, aiming, swinging, wagering, takingBack, accelerating;  // input locks, one per activity
};
