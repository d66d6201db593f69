#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

// The first screen of the desktop's sign-in: has the player been here before, and which language do they speak?
class EntranceDesktopCommand final : public TypedBaseCommand<EntranceDesktopCommand> {
 public:
  enum class CommandResult { None, SignIn, SignUp };
  CommandResult result = CommandResult::None;
  std::optional<LanguageId> chosenLanguage;  // empty if the player didn't pick one

 private:
  Routine RunInternal() override;
};
