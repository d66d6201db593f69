#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class LoginLanguageCommand;
class LoginNavPanel;
class LoginPanel;
class TextInput;

// Everything between the title and a signed-in player: the saved cookie, or the sign-in screens. In binding mode it
// saves a guest's account, or asks before they sign off.
class LoginCommand final : public TypedBaseCommand<LoginCommand> {
 public:
  enum class Result { None, Success, Suspended, Cancelled };
  enum class LogUserResult { NONE, LOGOFF, CANCELLED };

  static Ref<LoginCommand> Create(BaseCommand* parent, bool bindUser, bool loggingOff);
  void SetSignUpWarningTitle(const std::string& text) { signUpWarningMessage = text; }

  // What callers in a session read. At the start there is a player whenever it ends.
  Result result = Result::None;
  LogUserResult logoffResult = LogUserResult::NONE;

 private:
  // One screen at a time: each answers with the next, and without one the command ends.
  struct Screen {
    using Run = RoutineOf<Screen> (LoginCommand::*)();
    Screen(Run run = nullptr) : run(run) {}
    Run run;
  };
  Routine RunInternal() override;
  RoutineOf<Screen> SignInExistingUser();
  RoutineOf<Screen> RunWelcome();
  RoutineOf<Screen> RunSignIn();
  RoutineOf<Screen> RunDeviceSignIn();
  RoutineOf<Screen> RunLostPassword();
  RoutineOf<Screen> RunRecoverNoEmailChoice();
  RoutineOf<Screen> RunRecoverAccount();
  RoutineOf<Screen> RunWhySave();
  RoutineOf<Screen> RunBindHelp();
  RoutineOf<Screen> BindUser();
  RoutineOf<Screen> RunSignUp();

  RoutineOf<Screen> RunSignInFacebook();
  RoutineOf<Screen> RunSignUpFacebook();
  RoutineOf<Screen> RecoverByFacebook();
  RoutineOf<Screen> RunAppleSignIn();
  RoutineOf<Screen> RunAppleNoAccountPanel();

  Routine AttemptInitialAutoLogin();
  RoutineOf<Screen> InternalLogin(std::string username, std::string password);
  LoginError signInError;  // the sign-in screen begins with it
  void OnNameSubmit(TextInput*) { nameUsedCount = 0; }
  int nameUsedCount = 1;

  Routine SelectLanguage();
  Screen EndWithNewAccount();
  Ref<LoginLanguageCommand> loginLanguageCommand;

  void PrepareLoginPanel();
  Ref<LoginPanel> loginPanel;
  void CreateLoginNav();
  void DestroyLoginNav();
  Ref<LoginNavPanel> loginNavPanel;

  bool bindingUser = false, loggingOff = false;
  bool wasCalledByHelp = false;  // `RunLostPassword` leads back to where it came from
  std::string signUpWarningMessage;
};
