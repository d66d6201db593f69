#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

class LoginLanguagePanel;

// Lets the player change the language before the sign-in. The choice takes effect at once.
class LoginLanguageCommand final : public TypedBaseCommand<LoginLanguageCommand> {
 public:
  static Ref<LoginLanguageCommand> Create(BaseCommand* parent, LanguageId startingLanguage);

  LanguageId GetSelectedLanguage() const { return currentSelectedLanguageId; }
  void SetNewLanguage();  // switches to the next one

  bool isNews = false;     // the server doesn't know the language yet: at the first start, or for a new account
  Routine SaveLanguage();  // for the signed-in player, if the language has changed

  // Saves the language chosen before the sign-in, for the signed-in player.
  static Routine Save(Ref<BaseCommand> parent, LanguageId language);

 private:
  Routine RunInternal() override;
  void UpdateLanguage();

  Ref<LoginLanguagePanel> languagePanel;
  LanguageId startingLanguage = LanguageId::English, currentSelectedLanguageId = LanguageId::English;
};
