/*
 * Fills the form for the device change and decides which failures the player gets to see. The
 * decision is a static function that accepts any request, so it finds out by a cast whether it is
 * responsible.
 */
#include "net/api/account/ChangeDeviceIdRequest.h"

#include "core/logging/DebugUtils.h"
#include "net/transport/FormFields.h"
#include "net/transport/store/ApiError.h"

void ChangeDeviceIdRequest::AddFields(FormFields& form) const {
  form.Add("deviceId", deviceId);
  form.Add("captcha", captcha);
}

bool ChangeDeviceIdRequest::ChangeDeviceShouldShowError(const Request& request) {
  const auto* change = dynamic_cast<const ChangeDeviceIdRequest*>(&request);
  // Errors of other request types are shown, but not logged here.
  if (!change) return true;
  switch (change->apiErrorCode) {
    // These three return before any logging, and aren't shown.
    case ApiError::User_EmailExists:
    case ApiError::User_DeviceNotFound:
    case ApiError::User_DeviceIdExists: return false;
    case ApiError::User_NotFound:
    case ApiError::User_ProviderInvalid:
    case ApiError::User_CaptchaInvalid:
    case ApiError::User_BannedOrDisabled:
    case ApiError::User_DeviceIdMissing:
    case ApiError::User_CaptchaMissing:
      DebugUtils::LogWarning("ChangeDeviceId: " + change->apiErrorMessage);
      return true;
    // A code without a case of its own is logged by name too, so that the log tells which one it
    // was.
    default:
      DebugUtils::LogWarning("ChangeDeviceId: (" + NameOf(change->apiErrorCode) + ") " + change->apiErrorMessage);
      return true;
  }
}
