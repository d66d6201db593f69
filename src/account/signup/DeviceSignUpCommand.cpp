#include "account/signup/DeviceSignUpCommand.h"

#include "account/signup/GetCaptchaCommand.h"
#include "account/signup/SignUpCommand.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "data/MultiLoader.h"
#include "engine/files/Settings.h"
#include "net/api/account/DeviceLookUpRequest.h"
#include "net/api/account/DisableDeviceRequest.h"
#include "net/api/account/SignUpRequest.h"
#include "net/transport/Send.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "tutorial/state/FteEventLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using LoginLogic::GetDeviceID;
using StringTable::GetString;
using RequestResult = ExecuteRequestCommand::Result;

static constexpr int maxAttempts = 3;  // while the server reports that the device has an older account

Ref<DeviceSignUpCommand> DeviceSignUpCommand::Create(BaseCommand* parent, const std::string& selectedName,
                                                     const std::string& email, const std::string& password) {
  const auto command = TypedBaseCommand::Create(parent);
  command->selectedName = selectedName;
  command->email = email;
  command->password = password;
  return command;
}

Routine DeviceSignUpCommand::RunInternal() {
  const SignUpCommand::Kind kind{"webrequest.procsignup", "webrequest.initsignup", "webrequest.procsignup",
                                 password.empty() ? LoginLogic::Account::OfThisDevice : LoginLogic::Account::Saved,
                                 &LoginLogic::DeviceSignUpErrorFilter};
  GetDeviceID();
  if (!Settings::Save()) {  // without the saved device id, the account would be lost
    signUpErrorData = SignUpError{.errorMessage = GetString("LoginRequest.CannotSaveDevice")};
    co_return;
  }
  FteEventLogic::LogAccountCreation();
  for (int attempt = 0; attempt < maxAttempts; ++attempt) {
    const auto request = CreateSignUpRequest();
    const auto signUp = co_await Call(SignUpCommand::Create(this, request, kind));
    if (signUp->isSignedIn) result = CommandResult::Success;
    signUpErrorData = signUp->refusal;
    if (!signUp->answer || signUp->answer == RequestResult::Success) co_return;
    signUpErrorData = LoginLogic::HandleSignUpError(*request);
    if (request->apiErrorCode != ApiError::Signup_ProviderJexUserExistsFormat) co_return;
    const Freeing freeing = co_await FreeDevice();
    if (freeing != Freeing::OwnerUnknown) signUpErrorData.reset();
    if (freeing == Freeing::CalledOff) signUpErrorData = SignUpError{.isCalledOff = true};
    if (freeing != Freeing::Done) co_return;
  }
}

Ref<SignUpRequest> DeviceSignUpCommand::CreateSignUpRequest() const {
  const auto request = New<SignUpRequest>();
  request->username = selectedName;
  request->requestCount = 2;
  if (!password.empty()) {
    request->email = email;
    request->password = password;
    return request;
  }
  request->deviceId = GetDeviceID();
  request->provider = JexUtilities::GetSignUpPlatform();
  request->providerApp = JexUtilities::ProviderApp(request->provider);
  request->providerToken = ZazUrazRequestHandler::DevicePassword(request->deviceId, selectedName).value_or("");
  return request;
}

// Asks before the older account is released: a guest's account has no known password and would be lost.
RoutineOf<bool> DeviceSignUpCommand::ConfirmAccountLoss(std::string owner) {
  const MultiLoader::Hidden free;
  const auto question = ConfirmDialogCommand::Create(this, GetString("DeviceSignUp.Title"),
                                                     StringTable::GetFormattedString("DeviceSignUp.Message", owner),
                                                     GetString("EntrancePanel.newPlayer"), GetString("cancelTxt"));
  question->spendsOrDeletes = true;
  co_await Call(question);
  co_return question->result == ConfirmDialogAction::Confirm;
}

// The device still belongs to an older account: release it first.
RoutineOf<DeviceSignUpCommand::Freeing> DeviceSignUpCommand::FreeDevice() {
  auto captcha = co_await Call(GetCaptchaCommand::Create(this, GetDeviceID(), "webrequest.procdeviceinfo"));
  if (!captcha->answer) co_return Freeing::Failed;
  const auto lookUp = New<DeviceLookUpRequest>(GetDeviceID(), *captcha->answer);
  const bool isAnswered = co_await Send(
      this, lookUp, {.message = GetString("webrequest.procdeviceinfo"), .allowCancel = CancelFlags::AfterError});
  if (!isAnswered) co_return Freeing::OwnerUnknown;

  const std::string& owner = lookUp->response->username;
  if (!co_await ConfirmAccountLoss(owner)) co_return Freeing::CalledOff;
  captcha = co_await Call(GetCaptchaCommand::Create(this, owner, "webrequest.procdeviceinfo"));
  if (!captcha->answer) co_return Freeing::Failed;
  const auto disabling = New<DisableDeviceRequest>();
  disabling->captcha = *captcha->answer;
  disabling->username = owner;
  disabling->deviceId = GetDeviceID();
  disabling->password = ZazUrazRequestHandler::DevicePassword(disabling->deviceId, owner).value_or("");
  co_return co_await Send(this, disabling, GetString("webrequest.deletingaccount")) ? Freeing::Done : Freeing::Failed;
}
