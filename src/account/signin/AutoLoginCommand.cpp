#include "account/signin/AutoLoginCommand.h"

#include "account/LoginLogic.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "data/MultiLoader.h"
#include "net/api/account/ChangeDeviceIdRequest.h"
#include "net/api/session/AutoLoginRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "player/LoadProfileCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using StringTable::GetString;
using RequestResult = ExecuteRequestCommand::Result;

Routine AutoLoginCommand::RunInternal() {
  co_await SignIn();
  if (SessionLogic::IsLoggedIn()) co_await LoadProfile();
  if (!PlayerLogic::CurrentPlayer()) {
    MultiLoader::DestroySharedMultiLoader();
    SessionLogic::AbandonSignIn();
    co_return;
  }
  LoginLogic::HandleProfile();
  SessionLogic::StartSession();
  co_await UpdateDevice();
  result = CommandResult::Success;
}

// Who runs this tells the player of a refusal; what went wrong on the way can be tried again here.
static bool IsRefused(const Request& request) { return static_cast<const AutoLoginRequest&>(request).errorCode != 0; }
Routine AutoLoginCommand::SignIn() {
  const auto request = New<AutoLoginRequest>();
  request->platformId = JexUtilities::GetClientPlatformId();
  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("LoginRequest.Login"));
  runner->shouldShowFailure = [](const Request& failed) { return !IsRefused(failed); };
  co_await Call(runner);
  if (runner->result == RequestResult::Success) {
    SessionLogic::HandleAutoLogin(*request);
  } else if (runner->result == RequestResult::Failed) {
    refusal = request->errorCode;
    if (request->errorCode == ServerError::UserDisabled) result = CommandResult::Suspended;
  }
}

Routine AutoLoginCommand::LoadProfile() {
  const auto profile = LoadProfileCommand::Create(this);
  profile->includeInventory = true;
  co_await Call(profile);
}

// The player is signed in whatever comes of it.
Routine AutoLoginCommand::UpdateDevice() {
  const std::string& username = PlayerLogic::CurrentPlayer()->username;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.initlogin"));
  if (!captcha->answer) {
    DebugUtils::Log("CAPTCHA request error: " + std::to_string(captcha->httpStatus));
    co_return;
  }

  const auto change = New<ChangeDeviceIdRequest>(LoginLogic::GetDeviceID(), *captcha->answer);
  const bool isChanged = co_await Send(this, change,
                                       {.message = GetString("webrequest.procdeviceinfo"),
                                        .allowCancel = CancelFlags::AfterError,
                                        .shouldShowFailure = &ChangeDeviceIdRequest::ChangeDeviceShouldShowError});
  if (!isChanged) DebugUtils::Log("Change ID request error: " + std::to_string(change->httpStatus.value_or(0)));
}
