#pragma once
#include <string>

#include "net/transport/store/ApiError.h"

class Request;
class SignUpRequest;
class UpgradeDeviceRequest;

struct SignUpError {
  ApiError errorCode = ApiError::None;
  std::string suggestedUserName, errorMessage;
  bool isCalledOff = false;  // by the player, who needs no reason
};

struct DeviceUpgradeError {
  enum class ErrorType { User, Password };  // the field that it belongs to
  ErrorType errorType = ErrorType::User;
  std::string errorMessage;
};

// What new players, and guests who save their account, are told when that did not work.
namespace LoginLogic {
SignUpError HandleSignUpError(const SignUpRequest& request);
DeviceUpgradeError UpgradeDeviceError(const UpgradeDeviceRequest& request, const std::string& screen);

// Whether the general dialog is needed, because the screen has no words for the error itself.
bool DeviceSignUpErrorFilter(const Request& request);
bool SignUpShouldErrorFilter(const Request& request);
}  // namespace LoginLogic
