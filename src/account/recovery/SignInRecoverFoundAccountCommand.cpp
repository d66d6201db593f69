/*
 * Shows the account that a device look-up found and lets the player take it over. RunInternal
 * loads the player's details, then handles clicks until one of them settles the result. Recover
 * checks the input, gets a captcha answer and sends the request; if a step fails, the panel stays
 * open for another try. The look-up must already have its response, since the user id and the name
 * are read from it.
 */
#include "account/recovery/SignInRecoverFoundAccountCommand.h"

#include "account/LoginLogic.h"
#include "account/recovery/SignInRecoverFoundAccountPanel.h"
#include "account/signin/LoginNavPanel.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "net/api/account/DeviceLookUpRequest.h"
#include "net/api/account/RecoverDeviceRequest.h"
#include "net/api/players/GetPlayerInfoRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"

using StringTable::GetString;

Ref<SignInRecoverFoundAccountCommand> SignInRecoverFoundAccountCommand::Create(BaseCommand* parent,
                                                                               const Ref<DeviceLookUpRequest>& lookUp,
                                                                               const Ref<LoginNavPanel>& navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->lookUp = lookUp;
  command->navPanel = navPanel;
  return command;
}

Routine SignInRecoverFoundAccountCommand::RunInternal() {
  // This has to finish first, because it creates the panel whose clicks are listened to below.
  co_await ShowAccount();
  const auto clicks = foundAccountPanel->CreateClickListener();
  clicks->Append(navPanel->CreateClickListener());
  for (bool isDecided = false; !isDecided;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "newAccountButton") result = CommandResult::NewAccount;
    if (clicked == "facebookRecoverButton") result = CommandResult::Facebook;
    if (clicked == "recoverAccountButton") co_await Recover();
    // A click on recoverAccountButton ends the loop only if Recover succeeded. After a rejected
    // password, for example, the result is still Back, so the loop waits for the next click. Every
    // other click ends it.
    isDecided = clicked != "recoverAccountButton" || result == CommandResult::Recovered;
  }
  co_await foundAccountPanel->FadeOut();
}

Routine SignInRecoverFoundAccountCommand::ShowAccount() {
  const auto request = New<GetPlayerInfoRequest>(lookUp->response->csUserId);
  co_await Send(this, request, GetString("webrequest.iprequest"));
  foundAccountPanel = Own(CreateSignInRecoverFoundAccountPanel());
  // The details are optional: without them the card gets null and the name still comes from the
  // look-up, so recovery remains possible.
  const bool isKnown = request->response && request->response->playerInfoData;
  foundAccountPanel->Init(isKnown ? &*request->response->playerInfoData : nullptr, lookUp->response->username);
}

static void TrackFault(const char* event) {
  EventLogic::LogMobileRegistration(event, "MobileRegistration", "ValidateEmailSignInError");
}

Routine SignInRecoverFoundAccountCommand::Recover() {
  foundAccountPanel->ClearErrors();
  const std::string email = foundAccountPanel->Email(), newPassword = foundAccountPanel->Password();
  if (!StringHelper::ValidateEmail(email)) {
    TrackFault("EmailForUsername");
    foundAccountPanel->ShowEmailError(StringTable::GetExpandedString("SignUpRequest.Signup_EmailInvalid"));
    co_return;
  }
  // Matching one pattern is not enough: the password must fit both the sign-in and the sign-up
  // rule.
  if (!LoginLogic::passwordLoginRE.IsIn(newPassword) || !LoginLogic::passwordSignupRE.IsIn(newPassword)) {
    TrackFault("Recover_PasswordInvalid");
    foundAccountPanel->ShowPasswordError(StringTable::GetExpandedString("SignUpRequest.Signup_PasswordInvalid"));
    co_return;
  }

  const std::string deviceId = LoginLogic::GetDeviceID();
  const auto captcha = GetCaptchaCommand::Create(this, deviceId, "webrequest.initrecoveraccount");
  captcha->allowCancel = ExecuteRequestCommand::Always;
  co_await Call(captcha);
  // Without an answer nothing has been sent yet, and the player is back at the panel with the
  // input kept.
  if (!captcha->answer) co_return;

  const auto request = New<RecoverDeviceRequest>();
  request->deviceId = deviceId;
  request->email = email;
  request->newPassword = newPassword;
  request->captcha = *captcha->answer;
  // An address already in use is left out of the general failure display, because it is shown at
  // the e-mail field below.
  const bool isDone = co_await Send(this, request,
                                    {.message = GetString("webrequest.recoveraccount"),
                                     .allowCancel = CancelFlags::AfterError,
                                     .shouldShowFailure = Except(ApiError::User_EmailInUse)});
  if (request->apiErrorCode == ApiError::User_EmailInUse) {
    foundAccountPanel->ShowEmailError(GetString("SignUpRequest.Signup_EmailInUse"));
  }
  if (!isDone) co_return;
  // Set only after success, so the password stays empty unless the result is Recovered.
  password = newPassword;
  result = CommandResult::Recovered;
}
