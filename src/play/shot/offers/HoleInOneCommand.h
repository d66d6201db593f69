#pragma once
#include "core/commands/TypedBaseCommand.h"

class BasePanel;
class HoleInOneConfirmationPanel;
class HoleInOnePanel;

// Offers a wager of credits that the tee shot ends in or near the hole. The server settles the wager with the shot; the
// command runs until its creator ends it.
class HoleInOneCommand final : public TypedBaseCommand<HoleInOneCommand> {
 public:
  enum class Notification { Active, Inactive };  // the choice of the stake has opened or closed
  Event<void(Notification)> onNotify;

  void DeclineChallenge();
  void OnBallContact();  // an offer that isn't accepted by now is declined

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
