#include "account/care/DeleteAccountCommand.h"

#include "account/LoginLogic.h"
#include "account/care/DeleteAccountPanel.h"
#include "account/networks/AppleLoginCommand.h"
#include "account/networks/FacebookManager.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "net/api/account/DeleteAccountRequest.h"
#include "net/api/account/GetAccountDisabledStatusRequest.h"
#include "net/transport/Send.h"
#include "net/transport/Unanswered.h"
#include "state/player/PlayerLogic.h"
#include "ui/links/ExternalLinkLogic.h"

Routine DeleteAccountCommand::RunInternal() {
  co_await LookUpProvider();
  if (!userApp) co_return;
  deleteAccountPanel = Own(CreateDeleteAccountPanel());
  const auto clicks = deleteAccountPanel->CreateClickListener();
  for (std::string clicked = "deleteButton"; clicked == "deleteButton";) {
    clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "deleteButton") co_await OnDelete();
    if (clicked == "okayButton") ExternalLinkLogic::OpenTargetedCommunitySite("", "");
  }
}

Routine DeleteAccountCommand::LookUpProvider() {
  const auto request = New<GetProviderRequest>();
  if (!co_await Send(this, request, StringTable::GetString("webrequest.updatingprofile"))) co_return;
  userApp = request->response->empty() ? UserAppBase() : request->response->front();
}

// The first press asks for a proof, the second one deletes.
Routine DeleteAccountCommand::OnDelete() {
  if (stage == Stage::Init) {
    stage = Stage::Confirmation;
    deleteAccountPanel->ConfirmAccountDeletion(IsPasswordAccount() ? DeleteAccountPanel::Proof::Password
                                                                   : DeleteAccountPanel::Proof::Word);
  } else if (IsPasswordAccount() && deleteAccountPanel->Input().empty()) {
    deleteAccountPanel->ShowError(StringTable::GetExpandedString("SignUpRequest.required.password"));
  } else if (IsPasswordAccount() ||
             EqualsIgnoringCase(deleteAccountPanel->Input(), StringTable::GetExpandedString("Generic.Confirm"))) {
    co_await RequestDeletion();
  } else {
    deleteAccountPanel->ShowError(StringTable::GetExpandedString("Account.Confirm.Mismatch"));
  }
}

Routine DeleteAccountCommand::RequestDeletion() {
  const std::string username = PlayerLogic::CurrentPlayer()->username;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.requestdeletion"));
  if (!captcha->answer) {
    DebugUtils::LogError("CAPTCHA DIDN'T WORK");
    co_return;
  }

  std::string appleToken;
  if (userApp->platformType == AppPlatformType::Login && userApp->platform == AppPlatform::Apple) {
    const auto login = AppleLoginCommand::Create(this);
    login->isBinding = true;  // keeps the current player signed in
    co_await Call(login);
    if (login->result != AppleLoginCommand::ResultEnum::APPLE_LOGIN_SUCCESS) {
      DebugUtils::LogError("Apple Login Command failed with result - " + std::string(NameOf(login->result)));
      deleteAccountPanel->ShowError(StringTable::GetExpandedString("AgeVerificationPanel.error2"));
      co_return;
    }
    appleToken = login->IdToken();
  }

  const auto request = New<DeleteAccountRequest>(*captcha->answer, deleteAccountPanel->Input());
  if (userApp->platformType == AppPlatformType::Device) {
    const std::string provider = JexUtilities::GetSignUpPlatform();
    request->SetDevice(provider, JexUtilities::ProviderApp(provider), LoginLogic::GetDeviceID());
  } else if (userApp->platform == AppPlatform::Facebook) {
    request->SetLogin("Facebook", EnvironmentConfig::Instance().apiKeys.socialApiKey,
                      FacebookManager::GetAccessToken().value_or(""));
  } else if (!IsPasswordAccount()) {
    request->SetLogin(NameOf(userApp->platform), Device::PackageName(), appleToken);
  }
  // Can only be cancelled after an error, since the server may already have deleted the account.
  const bool isDone = co_await Send(this, request,
                                    {.message = StringTable::GetString("webrequest.requestdeletion"),
                                     .allowCancel = CancelFlags::AfterError,
                                     .holdsBackKey = true});
  if (!isDone && !(IsUnanswered(*request) && co_await IsDeletionUnderWay())) {
    deleteAccountPanel->ShowError(StringTable::GetExpandedString("AgeVerificationPanel.error2"));
    co_return;
  }
  result = CommandResult::DeleteAccount;
  deleteAccountPanel->ShowGoodBye();
}

// Used after a lost reply, so that the player doesn't go on with an account that is being deleted.
RoutineOf<bool> DeleteAccountCommand::IsDeletionUnderWay() {
  const auto request = New<GetAccountDisabledStatusRequest>();
  const bool isKnown = co_await Send(
      this, request, {.message = StringTable::GetString("webrequest.updatingprofile"), .showFailureMessage = false});
  co_return isKnown && request->response->status == PlayerBanType::RequestedDeletion;
}
