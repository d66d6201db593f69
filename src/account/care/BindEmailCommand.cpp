/*
 * Turns the current player's device account into one with an e-mail address and password. It first
 * gets a captcha answer, then sends the upgrade request, and on success updates the guest flag and
 * the player. The caller reads outcome afterwards, and errorMessage if binding was refused.
 */
#include "account/care/BindEmailCommand.h"

#include "account/LoginLogic.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "net/api/account/UpgradeDeviceRequest.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"

Ref<BindEmailCommand> BindEmailCommand::Create(BaseCommand* parent, const std::string& email,
                                               const std::string& password) {
  const auto command = TypedBaseCommand::Create(parent);
  command->email = email;
  command->password = password;
  return command;
}

// Call this only after ruling out success, since every result but Canceled becomes Refused.
static BindEmailCommand::Outcome OutcomeOf(ExecuteRequestCommand::Result result) {
  using Outcome = BindEmailCommand::Outcome;
  return result == ExecuteRequestCommand::Result::Canceled ? Outcome::Canceled : Outcome::Refused;
}

Routine BindEmailCommand::RunInternal() {
  // There must be a current player, as the captcha and the old password both depend on the name.
  const std::string username = PlayerLogic::CurrentPlayer()->username;
  const auto asking = GetCaptchaCommand::Create(this, username, "webrequest.initsignup");
  asking->showFailure = showFailure;
  const auto captcha = co_await Call(asking);
  // No answer ends the command before anything is sent to upgrade the account.
  if (!captcha->answer) {
    outcome = OutcomeOf(captcha->result);
    errorMessage = captcha->errorMessage;
    co_return;
  }

  request = New<UpgradeDeviceRequest>();
  request->deviceId = LoginLogic::GetDeviceID();
  // The old password isn't asked for: it is derived from the device id and the name, so the id
  // must be the one the account was made with.
  request->oldPassword = ZazUrazRequestHandler::DevicePassword(request->deviceId, username).value_or("");
  request->newPassword = password;
  request->email = email;
  request->captcha = *captcha->answer;
  // The provider fields are filled only if the caller has set an identity.
  if (identity) {
    request->provider = identity->provider;
    request->providerApp = identity->app;
    request->providerToken = identity->token;
  }
  const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString(messageKey));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->showFailureMessage = showFailure;
  runner->shouldShowFailure = shouldShowFailure;
  co_await Call(runner);

  // An address that is already registered counts as bound: it gets a warning in the log, then
  // takes the same path as success.
  const bool isBoundAlready = request->apiErrorCode == ApiError::User_EmailExists;
  if (isBoundAlready) DebugUtils::LogWarning("Email already registered");
  if (runner->result != ExecuteRequestCommand::Result::Success && !isBoundAlready) {
    outcome = OutcomeOf(runner->result);
    errorMessage = request->apiErrorMessage;
    co_return;
  }
  outcome = Outcome::Bound;
  // Removing the key ends the guest state that PlayerAccountUnBound stores.
  Settings::Remove(PlayerPrefsKey::UnBindedPlayer);
  // An empty address leaves the player's present one in place.
  if (!email.empty()) PlayerLogic::CurrentPlayer()->email = email;
  EventLogic::LogMobileRegistration("Bind_Successful", "MobileRegistration", "Email");
  PollGameServerEventsCommand::PollEventsImmediately();  // for the credits that saving the account brings
}
