/*
 * Signs in with Apple in up to two tries: a quick login if the saved id allows it, then the full
 * login if no identity came of that. The client answers through callbacks, and the routines wait
 * for these on shared Awaited objects. An identity with a token goes on to CheckAccount, which
 * looks up the matching account and sets result and errorMessage for the caller.
 */
#include "account/networks/AppleLoginCommand.h"

#include "account/networks/ProviderCheck.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/Format.h"
#include "engine/device/Device.h"
#include "engine/files/Settings.h"
#include "net/api/account/CheckProviderRequest.h"

using enum AppleLoginCommand::ResultEnum;

namespace {
// Shared with the callback, so that an answer may also come after the command has ended.
template <class T>
struct Awaited final : Object {
  // Empty until the callback has answered, which is what the waiting routine goes by.
  std::optional<T> value;
  bool KeepWaiting() const { return !value; }
};
}  // namespace

Routine AppleLoginCommand::RunInternal() {
  AppleSignInClient& client = AppleSignInClient::Instance();
  if (!client.IsSupported()) {
    // result stays APPLE_LOGIN_INIT in this case, so only the text tells what happened.
    errorMessage = "This platform does not support Sign In with Apple.";
    co_return;
  }
  client.onCredentialsRevoked.Add(this, &AppleLoginCommand::OnCredentialsRevoked);
  // The full login follows when the saved id is no longer accepted or the quick login gave no
  // identity. A failed account lookup does not lead to it, because LogIn returns true then.
  if (co_await IsKnownHere() && co_await LogIn(&AppleSignInClient::QuickLogin)) co_return;
  co_await LogIn(&AppleSignInClient::LoginWithAppleId);
}

// Also true for players who never signed in here: the quick login may work for them, too.
RoutineOf<bool> AppleLoginCommand::IsKnownHere() {
  using State = AppleSignInClient::CredentialState;
  if (!Settings::Has(PlayerPrefsKey::AppleUserId)) co_return true;
  const auto state = New<Awaited<State>>();
  AppleSignInClient::Instance().GetCredentialState(Settings::Text(PlayerPrefsKey::AppleUserId),
                                                   [state](State answer) { state->value = answer; });
  co_await state;
  const bool isKnown = state->value == State::Authorized || state->value == State::Transferred;
  // With the id gone, the next run skips the state query and goes straight to the quick login.
  if (!isKnown) Settings::Remove(PlayerPrefsKey::AppleUserId);
  co_return isKnown;
}

// Returns false if the client gave no identity. Otherwise its account has been looked up.
RoutineOf<bool> AppleLoginCommand::LogIn(Way way) {
  const auto awaited = New<Awaited<AppleSignInClient::Answer>>();
  (AppleSignInClient::Instance().*way)([awaited](const AppleSignInClient::Answer& answer) { awaited->value = answer; });
  co_await awaited;
  // The reference stays valid because awaited, held by this routine, keeps the value alive.
  const auto& answer = *awaited->value;
  if (!answer.credential) {
    const bool isCanceled = answer.authorizationError == AppleSignInClient::kCanceledByPlayer;
    result = isCanceled ? APPLE_LOGIN_CANCEL : APPLE_LOGIN_FAILED;
    errorMessage = Format("{0}. Please try again.", {answer.errorCode});
    co_return false;
  }
  // Leaves result and errorMessage as they were before this login.
  if (!answer.credential->isAppleId) co_return false;
  Settings::SetText(PlayerPrefsKey::AppleUserId, answer.credential->userId);
  // Returns true despite the failure: an identity did arrive, so RunInternal does not go on to the
  // full login.
  if (answer.credential->identityToken.empty()) {
    result = APPLE_LOGIN_FAILED;
    errorMessage = "Credential did not contain id token";
    co_return true;
  }
  // Has to be set before CheckAccount, which reads the token out of it through IdToken().
  resultCredential = answer.credential;
  co_await CheckAccount();
  co_return true;
}

Routine AppleLoginCommand::CheckAccount() {
  const auto request = New<CheckProviderRequest>("Apple", Device::PackageName(), IdToken());
  const auto answer = co_await CheckProvider(Ref<BaseCommand>(this), request, "Sign In with Apple");
  if (answer == ExecuteRequestCommand::Result::Canceled) {
    result = APPLE_LOGIN_CANCEL;
    errorMessage = "API request canceled.";
  } else if (answer == ExecuteRequestCommand::Result::Success) {
    result = APPLE_LOGIN_SUCCESS;
    errorMessage = "API request success.";
    // While binding, finding an account still counts as a success, but UseAccountOf must not run,
    // or the signed-in player would lose their own cookie.
    if (isBinding) co_return;
    errorMessage += " Adding cookie, binding account.";
    UseAccountOf(*request);
  } else if (request->result == CheckProviderRequest::Result::NO_JEX_ACCOUNT) {
    result = APPLE_LOGIN_NO_ACCOUNT;
    errorMessage = "API request failed, no Jex account";
  } else {
    result = APPLE_LOGIN_FAILED;
    errorMessage = "API request failed";
  }
}

// Replaces an outcome that is already set, so a revocation that arrives after a success turns it
// into a failure.
void AppleLoginCommand::OnCredentialsRevoked(const std::string& message) {
  errorMessage = "Apple Sign In credentials revoked - " + message;
  Settings::Remove(PlayerPrefsKey::AppleUserId);
  result = APPLE_LOGIN_FAILED;
}
