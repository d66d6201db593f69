#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

// Asks for the language at the first start. Each choice is applied at once; the button ends the command.
class InitialLanguageSelectionCommand final : public TypedBaseCommand<InitialLanguageSelectionCommand> {
 public:
  LanguageId selectedLanguage = LanguageId::English;

 private:
  Routine RunInternal() override;
};
