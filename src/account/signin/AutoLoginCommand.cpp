/*
 * Signs in with a cookie, loads the profile and starts the session, in that order. SignIn records
 * why a request failed, and RunInternal then judges the whole attempt by whether there is a
 * current player.
 */
#include "account/signin/AutoLoginCommand.h"

#include "account/LoginLogic.h"
#include "account/signin/UpdateDeviceCommand.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "data/MultiLoader.h"
#include "net/api/session/AutoLoginRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/ServerError.h"
#include "net/transport/Unanswered.h"
#include "player/LoadProfileCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

using StringTable::GetString;
using RequestResult = ExecuteRequestCommand::Result;

Routine AutoLoginCommand::RunInternal() {
  co_await SignIn();
  if (SessionLogic::IsLoggedIn()) co_await LoadProfile();
  // This one test covers a sign-in that failed and a profile that did not load; in both cases no
  // session is started.
  if (!PlayerLogic::CurrentPlayer()) {
    MultiLoader::DestroySharedMultiLoader();
    if (result != CommandResult::Suspended) SessionLogic::AbandonSignIn();
    co_return;
  }
  LoginLogic::HandleProfile();
  SessionLogic::StartSession();
  // It has no parent and is not awaited, so this command ends without waiting for the device
  // update.
  UpdateDeviceCommand::Create(nullptr)->RunAndDestroy();
  result = CommandResult::Success;
}

Routine AutoLoginCommand::SignIn() {
  const auto request = New<AutoLoginRequest>();
  request->platformId = JexUtilities::GetClientPlatformId();
  const auto runner = ExecuteRequestCommand::Create(this, request, GetString("LoginRequest.Login"));
  // The caller shows a refusal by the server. Other errors are shown here, so that the player can try again.
  runner->shouldShowFailure = std::not_fn(IsAnswered);
  co_await Call(runner);
  // A cancelled request sets only this flag; `refusal` stays 0, so callers can tell it from an
  // error.
  isCalledOff = runner->result == RequestResult::Canceled;
  if (runner->result == RequestResult::Success) {
    SessionLogic::HandleAutoLogin(*request);
  } else if (runner->result == RequestResult::Failed) {
    refusal = request->errorCode;
    if (request->errorCode == ServerError::UserDisabled) result = CommandResult::Suspended;
  }
}

Routine AutoLoginCommand::LoadProfile() { co_await Call(LoadProfileCommand::CreateWithInventory(this)); }
