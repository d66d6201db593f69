#pragma once
#include <optional>

#include "play/shot/ShotFlowCommand.h"

class PlayShotCommand;
class ShotClock;

// The signed-in player's turn in a game with others: a shot against the clock, whose aim and club the others see while
// it is prepared. When the clock runs out it tells the server and stays, until the turn flow ends it.
class PlayLocalShotCommand final : public ShotFlowCommand<PlayLocalShotCommand> {
 public:
  bool isResolving = false;  // the swing is taken, and the others need no more news of the aim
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
  std::optional<double> lastShotParamChange;  // in real time, of a change that the others haven't seen
};
