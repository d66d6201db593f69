#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/LanguageId.h"
#include "engine/data/Enumeration.h"

class FacebookLoginCommand;
class LoginLanguageCommand;
class LoginNavPanel;
class LoginPanel;
class LoginSection;
class TextInput;

// Everything between the title and a signed-in player: the saved cookie, or the sign-in screens. In binding mode it
// saves a guest's account, or asks before they sign off.
class LoginCommand final : public TypedBaseCommand<LoginCommand> {
 public:
  enum class Result { None, Success, Suspended, Cancelled };
  enum class LogUserResult { NONE, LOGOFF, CANCELLED };
  NESTED_ENUM(ProviderError, NONE, FAILED, NO_ACCOUNT, ACCOUNT_CONFLICT, ACCOUNT_EXISTS)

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

  Routine AttemptInitialAutoLogin();
  Routine AttemptAutoLogin();
  RoutineOf<Screen> InternalLogin(std::string username, std::string password);
  Routine ShowErrorMessage(std::string mainText, std::string subText);
  LoginError signInError;  // the sign-in screen begins with it
  void OnNameSubmit(TextInput*) { nameUsedCount = 0; }
  int nameUsedCount = 1;

  // With an account of the social network
  struct SocialIdentity {
    std::string userId, userName, profileUrl;
  };
  RoutineOf<Screen> RunSignInFacebook();
  RoutineOf<Screen> RunSignUpFacebook();
  RoutineOf<Screen> RunSignUpFacebookPanel();
  RoutineOf<Screen> RunSignInFBFail_NoAccount();
  RoutineOf<Screen> RunSignInFBFail_Conflict();
  RoutineOf<std::string> ChooseButton(std::string helpType);  // the button
  RoutineOf<ProviderError> AttemptFacebookLogin();
  RoutineOf<std::string> AttemptFacebookBind();  // what the player has to be told when it failed
  RoutineOf<Screen> RecoverByFacebook();
  Routine AttemptFacebookRecover();
  RoutineOf<Screen> RunAppleSignIn();
  RoutineOf<Screen> RunAppleNoAccountPanel();
  Routine TellOfFailure(Ref<FacebookLoginCommand> login, std::string subfolder);
  Screen ScreenAfter(ProviderError error, const char* subfolder, Screen forNewPlayers, Screen otherwise);
  void TakeIdentity(const FacebookLoginCommand& login);
  void KeepIdentity();  // with the player who has signed in by it
  Screen GoBack(const std::string& screen, const std::string& button);
  void FacebookLogout();
  SocialIdentity identity;

  // The language
  Routine SelectLanguage();
  void ShowLanguageSelector();
  bool DontSaveLanguage() const;
  Routine SaveLanguage();
  LanguageId selectedLanguage = LanguageId::English;  // before the player changes it here
  bool isLanguageNews = false;                        // to the server: it was just asked for, or the account is new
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
