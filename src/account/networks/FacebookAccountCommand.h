#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/data/Enumeration.h"

class FacebookLoginCommand;
class LoginPanel;

// The steps of the sign-in flow that use the social network: signing in, creating a player, saving a guest's account,
// or recovering the device's account.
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
  RoutineOf<std::string> ChooseButton(std::string helpType);  // returns the button's name
  void GoBack(const std::string& screen, const std::string& usualWay, const std::string& button);

  RoutineOf<ProviderError> AttemptFacebookLogin();
  RoutineOf<std::string> AttemptFacebookBind();  // returns an error message to show, or an empty text
  Routine AttemptFacebookRecover();
  Routine ShowLoginFailure(std::string subfolder);

  Purpose purpose = Purpose::SignIn;
  Ref<LoginPanel> loginPanel;       // owned by the caller
  Ref<FacebookLoginCommand> login;  // the last attempt, with the player's identity
};
