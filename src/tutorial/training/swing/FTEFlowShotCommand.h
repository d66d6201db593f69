#pragma once
#include "tutorial/training/FTEFlowCommand.h"

// Teaches a new player to swing and to aim. Ends when a shot without guidance stops near the pin.
class FTEFlowShotCommand final : public FTEFlowCommand {
 public:
  FTEFlowShotCommand();

 private:
  Routine OnTitleShown() override;
  void OnTitleAnswered() override;
  Routine OnBegin() override { return SetStatus(MobileFTEStatus::WelcomeCompleted); }
  void PrepareMap() override;
  Routine Teach() override;
  Routine SetStatus(MobileFTEStatus status);
  void HoldSwingBack();
  RoutineOf<bool> TakeGuidedShot(bool isSecond);  // false: try again
  Routine LearnToAim();
  RoutineOf<bool> ShootAlone();  // false: try again
};
