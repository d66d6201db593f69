#include "account/care/SignInSaveAccountCommand.h"

#include "account/PanelError.h"
#include "account/care/BindEmailCommand.h"
#include "account/care/SignInSaveAccountPanel.h"
#include "account/care/SignInWhySaveAccountPanel.h"
#include "account/networks/AppleLoginCommand.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signup/SignUpErrors.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/device/Device.h"
#include "net/api/account/UpgradeDeviceRequest.h"
#include "net/transport/ClientSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/links/ExternalLinkLogic.h"

Ref<SignInSaveAccountCommand> SignInSaveAccountCommand::Create(BaseCommand* parent, const Ref<LoginNavPanel>& navPanel,
                                                               bool loggingOff) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  command->loggingOff = loggingOff;
  return command;
}

static const std::map<std::string, SignInSaveAccountCommand::CommandResult, std::less<>> waysOut{
    {"backButton", SignInSaveAccountCommand::CommandResult::Cancelled},
    {"AndroidBackButton", SignInSaveAccountCommand::CommandResult::Cancelled},
    {"saveFacebookButton", SignInSaveAccountCommand::CommandResult::SaveFacebook},
    {"logoutButton", SignInSaveAccountCommand::CommandResult::LogOff}};

Routine SignInSaveAccountCommand::RunInternal() {
  savePanel = Own(CreateSignInSaveAccountPanel());
  savePanel->Init(loggingOff);
  const auto clicks = savePanel->CreateClickListener();
  clicks->Append(navPanel->CreateClickListener());

  while (result == CommandResult::Back) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    savePanel->ClearErrors();

    if (const auto way = waysOut.find(clicked); way != waysOut.end()) result = way->second;
    if (clicked == "whySaveButton") co_await ExplainSaving();
    if (clicked == "saveButton") co_await BindEmail();
    if (clicked == "saveAppleButton") co_await BindApple();
    if (clicked == "helpButton") {
      ExternalLinkLogic::OpenUrl(
          EnvironmentConfig::Instance().userInteraction.GetFeedbackUrl("SignUp", ClientSession::Instance().username));
    }
  }
  co_await savePanel->FadeOut();
}

Routine SignInSaveAccountCommand::ExplainSaving() {
  const auto explanation = Own(CreateSignInWhySaveAccountPanel());
  const auto clicks = explanation->CreateClickListener();
  co_await clicks->NextOrBack();
  co_await explanation->FadeOut();
  explanation->Destroy();
}

Routine SignInSaveAccountCommand::BindEmail() {
  const std::string username = PlayerLogic::CurrentPlayer()->username;
  if (const auto error = LoginLogic::ValidateEmailSignupError(username, savePanel->Password(), savePanel->Email())) {
    if (error.location == PanelErrorLocation::PASSWORD) {
      savePanel->ShowPasswordError(error.text);
    } else {
      savePanel->ShowEmailError(error.text);
    }
    co_return;
  }
  co_await Bind(BindEmailCommand::Create(this, savePanel->Email(), savePanel->Password()));
}

Routine SignInSaveAccountCommand::BindApple() {
  const auto login = AppleLoginCommand::Create(this);
  login->isBinding = true;  // another account's cookie must not take this player's place
  co_await Call(login);
  if (!login->resultCredential) co_return;
  const auto binding = BindEmailCommand::Create(this, login->resultCredential->email, "");
  binding->identity = {"Apple", Device::PackageName(), login->IdToken()};
  co_await Bind(binding);
}

Routine SignInSaveAccountCommand::Bind(Ref<BindEmailCommand> binding) {
  binding->shouldShowFailure = &BindingShouldShowError;
  co_await Call(binding);
  if (binding->outcome == BindEmailCommand::Outcome::Bound) {
    result = CommandResult::Saved;
  } else if (binding->request) {
    const std::string reason = LoginLogic::UpgradeDeviceError(*binding->request, "SIGN_UP").errorMessage;
    if (!reason.empty()) savePanel->ShowEmailError(reason);  // otherwise the player has already seen the error
  }
}

bool SignInSaveAccountCommand::BindingShouldShowError(const Request& request) {
  const auto* binding = dynamic_cast<const UpgradeDeviceRequest*>(&request);
  if (!binding) return true;
  switch (binding->apiErrorCode) {
    case ApiError::Signup_ProviderJexUserExistsFormat:
    case ApiError::Signup_UserNotFound:
    case ApiError::User_NotFound:
    case ApiError::User_EmailInUse:
    case ApiError::User_EmailExists:
    case ApiError::User_CredentialsInvalid: return false;
    default: return true;
  }
}
