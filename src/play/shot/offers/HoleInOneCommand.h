#pragma once
#include "core/commands/TypedBaseCommand.h"

class BasePanel;
class HoleInOneConfirmationPanel;
class HoleInOnePanel;

// Offers a wager of credits that the tee shot ends in the hole or near it. The server settles it with the shot. It runs
// until its creator ends it.
class HoleInOneCommand final : public TypedBaseCommand<HoleInOneCommand> {
 public:
  enum class Notification { Active, Inactive };  // the choice of the stake has opened, has closed
  Event<void(Notification)> onNotify;

  void DeclineChallenge();
  void OnBallContact();  // who hasn't accepted by now has declined

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  Routine ConfirmChallenge();
  RoutineOf<bool> AcceptHIOChallenge(int amount, int wageIndex, int holeNumber);

  Ref<HoleInOnePanel> hioPanel;
  Ref<HoleInOneConfirmationPanel> hioConfirmationPanel;
};
