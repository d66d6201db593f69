#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class LoginLanguageCommand;
class LoginNavPanel;
class LoginPanel;
class TextInput;

// Signs the player in after the title screen, with the saved cookie or the sign-in screens. In binding mode, saves a
// guest's account or asks before the guest signs off.
class LoginCommand final : public TypedBaseCommand<LoginCommand> {
 public:
  enum class Result { None, Success, Suspended, Cancelled };
  enum class LogUserResult { NONE, LOGOFF, CANCELLED };

  static Ref<LoginCommand> Create(BaseCommand* parent, bool bindUser, bool loggingOff);
  void SetSignUpWarningTitle(const std::string& text) { signUpWarningMessage = text; }

  // Only for callers in binding mode. At the start of the game, a player is always signed in when the command ends.
  Result result = Result::None;
  LogUserResult logoffResult = LogUserResult::NONE;

 private:
  // Each screen returns the next one. An empty `Screen` ends the command.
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
  LoginError signInError;  // shown when the sign-in screen opens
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
  bool wasCalledByHelp = false;  // `RunLostPassword` goes back to the help screen
  std::string signUpWarningMessage;
};
