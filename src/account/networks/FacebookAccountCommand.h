#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"

class FacebookLoginCommand;
class LoginPanel;

// The way through the sign-in flow that begins with an account of the social network: signing in with it, making a new
// player of it, saving a guest's account by it, or getting the device's account back.
class FacebookAccountCommand final : public TypedBaseCommand<FacebookAccountCommand> {
 public:
  enum class Purpose { SignIn, SaveAccount, RecoverAccount };
  enum class CommandResult { Failed, Back, SignedIn, NewAccount, Saved };

  static Ref<FacebookAccountCommand> Create(BaseCommand* parent, const Ref<LoginPanel>& loginPanel, Purpose purpose);

  CommandResult result = CommandResult::Failed;

 private:
  NESTED_ENUM(ProviderError, NONE, FAILED, NO_ACCOUNT, ACCOUNT_CONFLICT, ACCOUNT_EXISTS)

  Routine RunInternal() override;
  Routine RunSignInFacebook();
  Routine RunSignUpFacebook();
  Routine RecoverByFacebook();
  Routine RunSignUpFacebookPanel();
  Routine RunSignInFBFail_NoAccount();
  Routine RunSignInFBFail_Conflict(ProviderError error);
  RoutineOf<std::string> ChooseButton(std::string helpType);  // the button
  void GoBack(const std::string& screen, const std::string& usualWay, const std::string& button);

  RoutineOf<ProviderError> AttemptFacebookLogin();
  RoutineOf<std::string> AttemptFacebookBind();  // what the player has to be told when it failed
  Routine AttemptFacebookRecover();
  Routine TellOfFailure(std::string subfolder);

  Purpose purpose = Purpose::SignIn;
  Ref<LoginPanel> loginPanel;       // the caller's
  Ref<FacebookLoginCommand> login;  // the last one, which knows who the player is there
};
