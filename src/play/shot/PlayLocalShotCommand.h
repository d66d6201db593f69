#pragma once
#include <optional>

#include "play/shot/ShotFlowCommand.h"

class PlayShotCommand;
class ShotClock;

// The local player's turn in a multiplayer game: a shot against the clock, whose set-up the others see. When the clock
// runs out, the command keeps running until the turn flow ends it.
class PlayLocalShotCommand final : public ShotFlowCommand<PlayLocalShotCommand> {
 public:
  bool isResolving = false;  // the swing has been made: no more updates of the aim are sent
  void DisableResolving() { isResolving = false; }

 private:
  void Created() override;
  void OnRun() override;
  void Update() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  void OnEndShotSetup();
  void OnShotComplete(BaseCommand* shot);
  void StopShot();
  Routine BroadcastShotSetup();

  Ref<PlayShotCommand> playShotCommand;
  Ref<ShotClock> clock;
  std::optional<double> lastShotParamChange;  // real time of the last change that hasn't been sent yet
};
