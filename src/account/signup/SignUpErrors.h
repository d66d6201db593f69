#pragma once
#include <string>

#include "net/transport/store/ApiError.h"

class Request;
class SignUpRequest;
class UpgradeDeviceRequest;

struct SignUpError {
  ApiError errorCode = ApiError::None;
  std::string suggestedUserName, errorMessage;
  bool isCalledOff = false;  // cancelled by the player; needs no message
};

struct DeviceUpgradeError {
  enum class ErrorType { User, Password };  // the field that the error belongs to
  ErrorType errorType = ErrorType::User;
  std::string errorMessage;
};

// Error messages for new players, and for guests who save their account.
namespace LoginLogic {
SignUpError HandleSignUpError(const SignUpRequest& request);
DeviceUpgradeError UpgradeDeviceError(const UpgradeDeviceRequest& request, const std::string& screen);

// Returns true if the screen can't explain the error itself, so that the general dialog is needed.
bool DeviceSignUpErrorFilter(const Request& request);
bool SignUpShouldErrorFilter(const Request& request);
}  // namespace LoginLogic
