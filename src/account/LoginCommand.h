#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"

class LoginLanguageCommand;
class LoginNavPanel;

// Everything between the title and a signed-in player: the saved cookie, or the sign-in screens. In binding mode it
// saves a guest's account, or asks before they sign off.
class LoginCommand final : public TypedBaseCommand<LoginCommand> {
 public:
  enum class Result { None, Success, Suspended, Cancelled };
  enum class LogUserResult { NONE, LOGOFF, CANCELLED };

  static Ref<LoginCommand> Create(BaseCommand* parent, bool bindUser, bool loggingOff);

  // What callers in a session read. At the start there is a player whenever it ends.
  Result result = Result::None;
  LogUserResult logoffResult = LogUserResult::NONE;

 private:
  // One screen at a time: each chooses the next, and without one the command ends.
  using Screen = Routine (LoginCommand::*)();
  Routine RunInternal() override;
  Routine SignInExistingUser();
  Routine RunWelcome();
  Routine RunSignIn();
  Routine RunDeviceSignIn();
  Routine RunLostPassword();
  Routine RunRecoverNoEmailChoice();
  Routine RunRecoverAccount();
  Routine RunWhySave();
  Routine RunBindHelp();
  Routine RunSignUp();
  Screen next = nullptr;

  Routine AttemptAutoLogin();
  Routine InternalLogin(std::string username, std::string password);
  Routine ShowErrorMessage(std::string mainText, std::string subText);

  // The language
  Routine SelectLanguage();
  void ShowLanguageSelector();
  bool DontSaveLanguage() const;
  Routine SaveLanguage();
  LanguageId selectedLanguage = LanguageId::English;  // before the player changes it here
  Ref<LoginLanguageCommand> loginLanguageCommand;

  void CreateLoginNav();
  void DestroyLoginNav();
  Ref<LoginNavPanel> loginNavPanel;

  bool bindingUser = false, loggingOff = false;
  bool wasCalledByHelp = false;  // `RunLostPassword` leads back to where it came from
};
