#pragma once
#include <optional>
#include <string>

#include "account/LoginErrorConfig.h"
#include "engine/data/Regex.h"
#include "net/transport/store/ApiError.h"

// Why signing in did not work.
struct LoginError {
  enum class Reason { None, NoConnection, Canceled, Disabled, Refused };
  Reason reason = Reason::None;
  std::string errorMessage;                             // only for `Refused`
  PanelErrorLocation field = PanelErrorLocation::NONE;  // the input field that caused the error
  std::string Text() const;                             // for the player; empty after `Canceled`
};

// The rules that all sign-in screens share.
namespace LoginLogic {
extern const Regex usernameSignupRE, passwordSignupRE, usernameLoginRE, passwordLoginRE;

std::string GetDeviceID();     // half of a device account's password: never log or show it
std::string GetDeviceLabel();  // a short form that players can give to support

bool ValidateGameCenterAlias(const std::string& alias);
// A name suggested by the server is valid only if it begins with the chosen one.
bool IsSignupUsernameSuggestionValid(const std::string& suggestion, const std::string& chosen);
LoginError ValidateDeviceSignInError(const std::string& name);
LoginError ValidateEmailSignInError(const std::string& name, const std::string& password);

// Stores whether the account can be used on other devices, or belongs to a guest of this device.
void PlayerAccountBound();
void PlayerAccountUnBound();

// `AddCookie` sets the cookie of the request handlers. `PrepareForPlayer` also clears the previous player's data.
enum class Account { Saved, OfThisDevice };
void AddCookie(const std::optional<std::string>& jexCookie);
void PrepareForPlayer(const std::optional<std::string>& jexCookie, Account account);

void HandleProfile();  // after a sign-in without the social network: saves the cookie
bool ShouldShowAppleSignIn();

void TrackRegistration(const std::string& playerName);
void TrackUsernameInvalidForSignUp();
void TrackUsernameInvalidForLogIn();
}  // namespace LoginLogic
