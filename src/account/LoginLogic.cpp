/*
 * Checks the input of sign-in screens, identifies this device and prepares the stored state around
 * a sign-in. PrepareForPlayer sets the cookie in both request handlers, records whether the
 * account is a guest's and drops the previous player's data. HandleProfile then needs the new
 * current player and that same cookie, which it saves for the next automatic sign-in. The device
 * id, the guest flag and the last player's id are kept in Settings.
 */
#include "account/LoginLogic.h"

#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/data/Digest.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "engine/outside/AppleSignInClient.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"

using EventLogic::LogMobileRegistration;

// Only Refused carries its own message; None and Canceled fall to the default and give the player
// nothing to read.
std::string LoginError::Text() const {
  switch (reason) {
    case Reason::NoConnection: return StringTable::GetExpandedString("error.text.errorCannotConnectToServer");
    case Reason::Disabled: return StringTable::GetExpandedString("userDisabled");
    case Reason::Refused: return errorMessage;
    default: return {};
  }
}

namespace LoginLogic {
bool ShouldShowAppleSignIn() { return AppleSignInClient::Instance().IsSupported(); }

const Regex usernameSignupRE("^[a-zA-Z0-9]{4,16}$");
// The range from "+" to "?" also admits the characters , - ; < = and >.
const Regex passwordSignupRE("^[0-9a-zA-Z_+-?!().:/#]{6,10}$");  // "+-?" is a range, as on the server
// Sign-in is looser than sign-up: "a_b-c" passes here with its 5 characters but fails
// usernameSignupRE.
const Regex usernameLoginRE(R"(^\S{4,16}$)");
const Regex passwordLoginRE(R"(^\S{6,10}$)");

std::string GetDeviceID() {
  static constexpr const char* key = PlayerPrefsKey::AndroidGUID;
  std::string id = Settings::Text(key);
  // The id is made once and saved at once, because a device account's password builds on it: a new
  // id would no longer fit the old account.
  if (id.empty()) {
    id = "MMID" + ToText(Guid::New());
    Settings::SetText(key, id);
    Settings::Save();
  }
  return id;
}

std::string GetDeviceLabel() {
  // MD5 gives 32 hex digits; the first 8 make a label that doesn't show the id itself.
  return StringTable::GetFormattedString("LoginRequest.DeviceId", ToUpper(ToHex(Md5(GetDeviceID()))).substr(0, 8));
}

bool ValidateGameCenterAlias(const std::string& alias) { return usernameSignupRE.IsIn(alias); }
bool IsSignupUsernameSuggestionValid(const std::string& suggestion, const std::string& chosen) {
  // Case doesn't count: "Tiger12" is valid for "tiger". If nothing was chosen, any suggestion that
  // isn't empty passes.
  return !suggestion.empty() && ToLower(suggestion).starts_with(ToLower(chosen));
}

static LoginError Fault(PanelErrorLocation field, const char* event, const char* text) {
  LogMobileRegistration(event, "MobileRegistration", "ValidateEmailSignInError");
  return {LoginError::Reason::Refused, StringTable::GetExpandedString(text), field};
}
LoginError ValidateDeviceSignInError(const std::string& name) {
  if (usernameLoginRE.IsIn(name)) return {};
  TrackUsernameInvalidForLogIn();
  return {LoginError::Reason::Refused, StringTable::GetExpandedString("LoginRequest.Login_UsernameInvalid"),
          PanelErrorLocation::USER};
}
LoginError ValidateEmailSignInError(const std::string& name, const std::string& password) {
  using enum PanelErrorLocation;
  // If both inputs are wrong, only the password is reported.
  if (!passwordLoginRE.IsIn(password)) {
    return Fault(PASSWORD, "Login_PasswordInvalid", "LoginRequest.Login_PasswordInvalid");
  }
  if (StringHelper::ValidateEmail(name)) return Fault(USER, "EmailForUsername", "EmailForUsername");
  if (usernameLoginRE.IsIn(name)) return {};
  return Fault(USER, "Login_UsernameInvalidd", "LoginRequest.Login_UsernameInvalid");  // reports expect this spelling
}

static constexpr const char* guestKey = PlayerPrefsKey::UnBindedPlayer;
void PlayerAccountBound() { Settings::SetInt(guestKey, 0); }
void PlayerAccountUnBound() { Settings::SetInt(guestKey, 1); }

void AddCookie(const std::optional<std::string>& jexCookie) {
  ZazUrazRequestHandler::Instance().SetAuthToken({});  // the old token belongs to the previous cookie
  RavorerRequestHandler::Instance().cookies.Add("Jex", jexCookie.value_or(""));
  ZazUrazRequestHandler::Instance().cookies.Add("Jex", jexCookie.value_or(""));
}
void PrepareForPlayer(const std::optional<std::string>& jexCookie, Account account) {
  AddCookie(jexCookie);
  if (account == Account::Saved) {
    PlayerAccountBound();
  } else {
    PlayerAccountUnBound();
  }
  // Without the key, PrepareOptions would fall back on the new player's own id and take them for a
  // returning player.
  if (!Settings::Has(PlayerPrefsKey::OptionsUserId)) Settings::SetText(PlayerPrefsKey::OptionsUserId, "");
  PlayerLogic::ClearUserData();
}

// A returning player keeps the side of the swing button; any other player starts with the default.
static void PrepareOptions(const Player& player) {
  static constexpr const char* key = PlayerPrefsKey::OptionsUserId;
  // The comparison must come before the new id is stored. With "17" stored and player "42", the
  // options are reset; when "42" signs in again, they stay.
  if (Settings::Text(key, player.userId) != player.userId) OptionsLogic::HandleSignUpSuccess();
  Settings::SetText(key, player.userId);
  OptionsLogic::Options().onlineAvailability.Set(player.visibility != 0);
}

void HandleProfile() {
  Player& player = *PlayerLogic::CurrentPlayer();
  PrepareOptions(player);
  // Without an address of the player's own, the guest flag stays as it was; this method never sets
  // it to unbound.
  const bool hasOwnAddress = !player.email.empty() && !PlayerLogic::CheckIfPlayersEmailIsUnBound();
  if (hasOwnAddress) PlayerAccountBound();  // also players who once signed in here with their name only
  player.facebookUserId.clear();
  player.facebookProfileUrl.clear();
  player.facebookUserName.clear();
  // The cookie is read back from the game request handler, so AddCookie must have run before.
  SessionLogic::SaveAutoLoginCredentials({}, RavorerRequestHandler::Instance().cookies.Get("Jex").value_or(""));
  ErrorTrackingManager::SetUsername(player.username);
  ErrorTrackingManager::SetUserIdentifier(player.userId);
}

void TrackRegistration(const std::string& playerName) {
  LogMobileRegistration("NewPlayerCreation_Success", "MobileRegistration", {}, {}, playerName);
}
void TrackUsernameInvalidForSignUp() {
  LogMobileRegistration("Signup_UsernameInvalid", "MobileRegistration", "ValidateDeviceSignInError");
}
void TrackUsernameInvalidForLogIn() {
  LogMobileRegistration("Login_UsernameInvalid", "MobileRegistration", "ValidateDeviceSignInError");
}
}  // namespace LoginLogic
