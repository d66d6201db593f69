#pragma once
#include "core/terms/SwingType.h"
#include "tutorial/training/FTEFlowCommand.h"

// Teaches the player to read a green and to putt. Ends when the ball is in the hole, or when the player skips further
// tries.
class FTEFlowPutterCommand final : public FTEFlowCommand {
 public:
  FTEFlowPutterCommand();
  static bool IsAPuttToResolve(AccuracyRegion region);  // a miss isn't sent to the server

 private:
  Routine OnTitleShown() override;
  Routine OnBegin() override;
  void OnLoaded(bool isLoaded) override;
  void PrepareMap() override;
  void PrepareShot() override;
  void OnShotDisplayed() override;
  Routine Teach() override;
  RoutineOf<bool> Putt(Vector3 aim, bool isRepeated);  // false: try again
};
