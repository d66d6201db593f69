#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks how the contest between the player's club and another one stands.
class UpdateTurfWarCommand final : public TypedBaseCommand<UpdateTurfWarCommand> {
 public:
  bool hasNews = false;
  std::string progressText;  // none: in silence

 private:
  Routine RunInternal() override;
};
