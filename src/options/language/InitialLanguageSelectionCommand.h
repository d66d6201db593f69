#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

// The first start asks for the language. Each choice is shown at once; the button ends it.
class InitialLanguageSelectionCommand final : public TypedBaseCommand<InitialLanguageSelectionCommand> {
 public:
  LanguageId selectedLanguage = LanguageId::English;

 private:
  Routine RunInternal() override;
};
