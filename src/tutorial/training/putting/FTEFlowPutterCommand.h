#pragma once
#include "core/terms/SwingType.h"
#include "tutorial/training/FTEFlowCommand.h"

// Teaches to read a green and to putt. It ends when the ball is in the hole, or when the player has had enough.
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
  RoutineOf<bool> Putt(Vector3 aim, bool isRepeated);  // false: once more
};
