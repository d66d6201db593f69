#pragma once
#include "core/commands/TypedBaseCommand.h"

class HUDCommand;
class SetupShotCommand;
class VelMoraCameraCommand;
enum class VenueRoomNotification;
struct SwingMeterParameters;

// One shot of the player in a venue's game, from its set-up to its points.
class PlayVelmoraShotCommand final : public TypedBaseCommand<PlayVelmoraShotCommand> {
 public:
  enum class Result {
    None,
    ShotComplete,
    GameResumable,
    GameEnded,
    ExitMainMenu,
    ExitRestart,
    JoinGame,
    NotEnoughCoinsForShot,
    Disconnected,
    GameNotFound
  };

  static Ref<PlayVelmoraShotCommand> Create(BaseCommand* parent, HUDCommand* hudCommand,
                                            VelMoraCameraCommand* cameraCommand);
  Event<void()> OnEndShotSetup;
  Result result = Result::None;

 private:
  enum class State { None, Active, SetupShot };

  void OnRun() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ApplicationQuitting() override { isApplicationQuitting = true; }
  void Destroyed() override { EndShotSetup(); }

  void SetUpShot();
  void EndShotSetup();
  Routine ResolveShot();
  void End(Result how);
  void OnRoomNotify(VenueRoomNotification notification);
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);

  Weak<HUDCommand> hudCommand;
  Weak<VelMoraCameraCommand> cameraCommand;
  Ref<SetupShotCommand> setupShotCommand;
  Ref<::Run> aiming, swinging, accelerating;  // each locks the other commands while it runs
  State state = State::None;
  bool isResolving = false, isApplicationQuitting = false;
};
