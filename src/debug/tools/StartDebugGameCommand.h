#pragma once
#include <string>

#include "core/commands/TypedBaseCommand.h"

// Starts a practice game on one hole, without menus.
class StartDebugGameCommand final : public TypedBaseCommand<StartDebugGameCommand> {
 public:
  std::string courseId = "LARK", holeId = "hole_16", defaultTeeId = "Tee_1", defaultPinId = "Easy";

 private:
  Routine RunInternal() override;
};
