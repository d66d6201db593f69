#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

class LoginLanguagePanel;

// Lets the player change the language before they sign in. Their choice counts at once.
class LoginLanguageCommand final : public TypedBaseCommand<LoginLanguageCommand> {
 public:
  static Ref<LoginLanguageCommand> Create(BaseCommand* parent, LanguageId startingLanguage);

  LanguageId GetSelectedLanguage() const { return currentSelectedLanguageId; }
  void SetNewLanguage();  // the next one

  bool isNews = false;     // to the server, even if it isn't changed here: it was just asked for, or the account is new
  Routine SaveLanguage();  // with the player who has signed in, if there is anything to save

  // Keeps what was chosen before the sign-in with the player who has signed in.
  static Routine Save(Ref<BaseCommand> parent, LanguageId language);

 private:
  Routine RunInternal() override;
  void UpdateLanguage();

  Ref<LoginLanguagePanel> languagePanel;
  LanguageId startingLanguage = LanguageId::English, currentSelectedLanguageId = LanguageId::English;
};
