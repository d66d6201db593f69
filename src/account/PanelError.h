#pragma once
#include <string>

#include "account/LoginErrorConfig.h"

// An error in the player's input, and the field at which to show it.
struct PanelError {
  PanelErrorLocation location = PanelErrorLocation::NONE;
  std::string text;
  explicit operator bool() const { return location != PanelErrorLocation::NONE; }
};

namespace LoginLogic {
PanelError ValidateFacebookSignupError(const std::string& name);
PanelError ValidateEmailSignupError(const std::string& name, const std::string& password, const std::string& email);
}  // namespace LoginLogic
