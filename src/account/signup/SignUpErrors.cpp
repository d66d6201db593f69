#include "account/signup/SignUpErrors.h"

#include "account/LoginErrorConfig.h"
#include "account/LoginLogic.h"
#include "core/util/JexUtilities.h"
#include "net/api/account/SignUpRequest.h"
#include "net/api/account/UpgradeDeviceRequest.h"
#include "services/EventLogic.h"

using StringTable::GetString;

namespace LoginLogic {
static std::string AccountExistsText() {
  return StringTable::GetFormattedString("SignUpRequest.Signup_ProviderJexUserExistsFormat",
                                         JexUtilities::GetPlatform());
}

SignUpError HandleSignUpError(const SignUpRequest& request) {
  const auto track = [](const char* event, const char* subfolder) {
    EventLogic::LogMobileRegistration(event, "ErrorMobile", subfolder);
  };
  SignUpError error{request.apiErrorCode, {}, {}};
  switch (request.apiErrorCode) {
    case ApiError::None:
      track("None", "None");
      error.errorMessage = GetString("error.header.connectionError");
      break;
    case ApiError::Signup_ProviderJexUserExistsFormat:
      track("ExistingLogin_Unbound2ndDevice", "DEVICE_SIGNUP");
      error.errorMessage = AccountExistsText();
      break;
    case ApiError::Signup_UsernameInUse:
      track("NewPlayerCreation_NameInUse", "DEVICE_SIGNUP");
      if (IsSignupUsernameSuggestionValid(request.suggestedUsername, request.username)) {
        error.suggestedUserName = request.suggestedUsername;
      }
      error.errorMessage =
          StringTable::GetExpandedString(error.suggestedUserName.empty() ? "SignUpRequest.Signup_UsernameInUse"
                                                                         : "SignUpRequest.Signup_UsernameInUseSuggest",
                                         request.GetSignUpErrorContext());
      break;
    case ApiError::Signup_EmailInUse: error.errorMessage = GetString("SignUpRequest.Signup_EmailInUse"); break;
    case ApiError::Signup_UsernameInvalid:
      track("Signup_UsernameInvalid", "Signup_ProviderJexUserExistsFormat");
      error.errorMessage = GetString("LoginRequest.Login_Invalid");
      break;
    default: break;
  }
  return error;
}

DeviceUpgradeError UpgradeDeviceError(const UpgradeDeviceRequest& request, const std::string& screen) {
  EventLogic::LogMobileRegistration(NameOf(request.apiErrorCode), "ErrorMobile", screen);
  const auto user = [](std::string text) { return DeviceUpgradeError{DeviceUpgradeError::ErrorType::User, text}; };
  switch (request.apiErrorCode) {
    case ApiError::Signup_ProviderJexUserExistsFormat: return user(AccountExistsText());
    case ApiError::Signup_UserNotFound:
    case ApiError::User_NotFound: return user(GetString("LoginRequest.RavorerUserNotRegistered"));
    case ApiError::User_EmailInUse: return user(GetString("SignUpRequest.Signup_EmailInUse"));
    case ApiError::User_CredentialsInvalid: return user(GetString("LoginRequest.Login_Invalid"));
    default: return {};
  }
}

bool DeviceSignUpErrorFilter(const Request& request) {
  const auto* signUp = dynamic_cast<const SignUpRequest*>(&request);
  if (!signUp) return true;
  switch (signUp->apiErrorCode) {
    case ApiError::Signup_ProviderJexUserExistsFormat:
    case ApiError::Signup_UsernameInUse:
    case ApiError::Signup_UsernameInvalid:
    case ApiError::Signup_EmailInUse:
    case ApiError::User_NotFound: return false;
    default: return true;
  }
}
bool SignUpShouldErrorFilter(const Request& request) {
  const auto* signUp = dynamic_cast<const SignUpRequest*>(&request);
  return !signUp || !LoginErrorConfig::HasError(request, signUp->GetSignUpErrorContext());
}
}  // namespace LoginLogic
