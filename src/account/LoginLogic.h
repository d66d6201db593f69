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
  std::string errorMessage;                             // of a refusal
  PanelErrorLocation field = PanelErrorLocation::NONE;  // that it is about
  std::string Text() const;                             // for the player; empty when they gave up themselves
};

// The rules that all sign-in screens share.
namespace LoginLogic {
extern const Regex usernameSignupRE, passwordSignupRE, usernameLoginRE, passwordLoginRE;

std::string GetDeviceID();     // half of a device account's password: never log or show it
std::string GetDeviceLabel();  // a short form, for the player to tell when they ask for help

bool ValidateGameCenterAlias(const std::string& alias);
// A name that the server proposes counts only as a longer form of the chosen one.
bool IsSignupUsernameSuggestionValid(const std::string& suggestion, const std::string& chosen);
LoginError ValidateDeviceSignInError(const std::string& name);
LoginError ValidateEmailSignInError(const std::string& name, const std::string& password);

// Whether the device's player can sign in elsewhere, or is a guest that only this device knows.
void PlayerAccountBound();
void PlayerAccountUnBound();

// Whoever begins to play on this device brings a cookie for the transports, and starts with the usual settings.
enum class Account { Saved, OfThisDevice };
void AddCookie(const std::optional<std::string>& jexCookie);
void PrepareForPlayer(const std::optional<std::string>& jexCookie, Account account);

void HandleProfile();  // a player without a social identity has signed in: remembers how
bool ShouldShowAppleSignIn();

void TrackRegistration(const std::string& playerName);
void TrackUsernameInvalidForSignUp();
void TrackUsernameInvalidForLogIn();
}  // namespace LoginLogic
