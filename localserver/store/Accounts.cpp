/*
 * Answers the store's account requests: captchas, cookies and tokens, sign-up and sign-in, device
 * binding and the deletion mark. A handler reads its fields from the StoreCall, finds the player
 * in the World and either fills the Reply or throws a StoreError whose first part is the code for
 * the client. Successful sign-ups and sign-ins end in SetCookie; GetToken and ForgetCookie later
 * find the player by that cookie. An account is proven by its own password or, while it has none,
 * by one derived from the device. Checks come before changes, so a refused request leaves the
 * account as it was.
 */
#include "store/Accounts.h"

#include <functional>
#include <regex>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "world/Goals.h"
#include "world/Purse.h"
#include "world/Ties.h"

namespace localserver {

namespace {

// Used with regex_match, so the whole name must fit, not just a part of it.
const std::regex kUsername("[a-zA-Z0-9]{4,16}");

void SetCookie(StoreCall& call, Player& player, Reply& reply) {
  reply.headers.emplace_back("Set-Cookie", "Jex=" + call.world.Issue("cookie", &player) + "; path=/");
}

// For requests that make no sense without a known device: the caller gets a player or the request
// ends here.
Player& DevicePlayer(StoreCall& call) {
  Player* player = call.world.FindByDevice(call.Field("deviceId"));
  if (!player) throw StoreError{"User_DeviceNotFound", "This device belongs to no player."};
  return *player;
}

// An account without a password belongs to a device. Its password is derived from the device's id and the username.
bool IsPassword(const Player& player, const std::string& deviceId, const std::string& password) {
  // Once a password is set, it alone counts; the derived one stops working even on the player's
  // own device.
  if (!player.password.IsNone()) return player.password.Is(password);
  return player.HasDevice(deviceId) && DevicePassword(deviceId, player.username) == password;
}

// Returns quietly if the name is free. For a taken name the error carries a free one: if "Birdie"
// and "Birdie2" exist, the client is offered "Birdie3".
void CheckNewName(StoreCall& call, const std::string& name) {
  if (!std::regex_match(name, kUsername)) {
    throw StoreError{"Signup_UsernameInvalid", "A name has 4 to 16 letters and digits."};
  }
  if (!call.world.FindByName(name)) return;
  std::string suggestion;
  // The assignment inside the condition leaves the first free name in suggestion when the loop
  // ends. Cutting the name to 14 characters leaves room for two digits within the limit of 16.
  for (int number = 2; call.world.FindByName(suggestion = name.substr(0, 14) + std::to_string(number));) ++number;
  throw StoreError{"Signup_UsernameInUse", "The name is taken.", {{"SUGGESTEDUSERNAME", suggestion}}};
}

// A client that has lost the reply repeats the sign-up. The same credentials prove that the account is its own.
Player* FindSignedUp(StoreCall& call, const std::string& name, const std::string& deviceId) {
  Player* player = call.world.FindByName(name);
  // For a disabled account the sign-up isn't taken as a repetition, so SignUp goes on to
  // CheckNewName, which reports the name as taken.
  if (!player || player->isDisabled) return nullptr;
  // Without a device id, address and password must both match. With one, the account must still be
  // without a password, and providerToken must be the password derived from this device and name.
  const bool isTheirs = deviceId.empty()
                            ? player->email == call.Field("email") && player->password.Is(call.Field("password"))
                            : player->password.IsNone() && IsPassword(*player, deviceId, call.Field("providerToken"));
  return isTheirs ? player : nullptr;
}

// A repeated request finds the account already saved.
bool IsSaved(const StoreCall& call, const Player& player) {
  const std::string provider = call.Field("provider");
  // With a provider the identity must be bound to this very player; if it is bound to someone
  // else, this is false and UpgradeDevice refuses the request.
  if (!provider.empty()) return call.world.FindByIdentity(provider, call.Field("providerToken")) == &player;
  return player.email == call.Field("email") && player.password.Is(call.Field("newPassword"));
}

// Adds a way to sign in to a guest's account and grants the gift that the client promises, once per account.
void SaveAccount(World& world, Player& player, const std::function<void()>& addWayIn) {
  // Must be read before addWayIn runs, because that call is what ends the guest state.
  const bool wasGuest = player.IsGuest();
  if (wasGuest) GoalsOf(world, player);  // creates the goals while the player is still a guest
  addWayIn();
  // The gift needs the step from guest to non-guest. A player who already had a way to sign in
  // gets the new one without credits, and so does one whom addWayIn left a guest.
  if (!wasGuest || player.IsGuest()) return;
  const auto& configuration = Definitions(world.data / "tablet/DynamicEnvironmentConfig/Android/Live.xml");
  // A missing element or attribute reads as 0 in pugixml, which means no gift.
  const int gift = configuration.first_child().child("deviceBindCreditGiveAway").attribute("amount").as_int();
  if (gift > 0) AddCredits(player, gift);
  AdvanceGoals(world, player, "FTE_SAVE_JEX_ACCOUNT");
}

// Address and password are set together inside the callback, so that SaveAccount sees the player
// before and after the change.
void SaveByPassword(StoreCall& call, Player& player) {
  SaveAccount(call.world, player, [&] {
    player.email = call.Field("email");
    player.password = Password(call.Field("newPassword"));
  });
}

}  // namespace

void GetCaptcha(StoreCall& call, Reply& reply) { reply = TextReply(call.captcha.Issue()); }

// The token is issued for whoever holds the cookie that SetCookie handed out.
void GetToken(StoreCall& call, Reply& reply) {
  Player* player = call.world.FindHolder("cookie", ReadCookie(call.cookies, "Jex"));
  reply = TextReply(call.world.Issue("token", player));
}

void CheckLogin(StoreCall& call, Reply& reply) {
  call.CheckCaptcha();
  // The username field may hold a name or an address. The separate email field is the last resort.
  Player* player = call.world.FindByName(call.Field("username"));
  if (!player) player = call.world.FindByEmail(call.Field("username"));
  if (!player) player = call.world.FindByEmail(call.Field("email"));
  // Comes before the password check, so that the client learns that it must sign in by device
  // instead of being told that the password is wrong.
  if (player && player->password.IsNone()) throw StoreError{"Login_IsDeviceUser", "The account belongs to a device."};
  if (!player || !player->password.Is(call.Field("password"))) {
    throw StoreError{"Login_CredentialsInvalid", "Name or password is wrong."};
  }
  // Only someone who has given the right password learns that the account is disabled.
  if (player->isDisabled) throw StoreError{"Login_UserDisabled", "The account is disabled."};
  SetCookie(call, *player, reply);
}

void ForgetCookie(StoreCall& call, Reply&) {
  const std::string cookie = ReadCookie(call.cookies, "Jex");
  // The holder must be found before the cookie is revoked, as it leads to the player.
  if (Player* player = call.world.FindHolder("cookie", cookie)) SetPresence(call.world, *player, Presence::Offline);
  call.world.Revoke("cookie", cookie);
}

void SignUp(StoreCall& call, Reply& reply) {
  call.CheckCaptcha();
  const std::string name = call.Field("username"), deviceId = call.Field("deviceId");
  // Has to precede CheckNewName, which would refuse a repeated sign-up because its own first
  // attempt took the name.
  if (Player* player = FindSignedUp(call, name, deviceId)) return SetCookie(call, *player, reply);
  CheckNewName(call, name);  // first: nobody gives up the device's account for a name that they can't have
  if (call.world.FindByDevice(deviceId)) {
    throw StoreError{"Signup_ProviderJexUserExistsFormat", "The device has an account."};
  }
  if (call.world.FindByEmail(call.Field("email"))) throw StoreError{"Signup_EmailInUse", "The address is taken."};
  // A sign-up without a device id has no derived password to check.
  if (!deviceId.empty() && call.Field("providerToken") != DevicePassword(deviceId, name)) {
    throw StoreError{"User_ProviderTokenInvalid", "The device's password is wrong."};
  }
  // Nothing has been created up to here; each refusal above leaves the world without a half-made
  // player.
  Player& player = call.world.AddPlayer(name);
  player.firstTie = Tie::Alone;  // no friends yet
  player.email = call.Field("email");
  player.password = Password(call.Field("password"));
  player.SetDevice(deviceId);
  SetCookie(call, player, reply);
}

// The query's app decides the way in. If it ends in "Device", token is the answer to a captcha,
// and username and id name the player and the device. Otherwise token is the identity at a
// provider, which is the last part of the path: "/abc" at the end gives "abc".
void SignInByProvider(StoreCall& call, Reply& reply) {
  if (!Find(call.query, "app").ends_with("Device")) {
    const std::string provider = call.path.substr(call.path.rfind('/') + 1);
    Player* bound = call.world.FindByIdentity(provider, Find(call.query, "token"));
    if (!bound) throw StoreError{"User_NotFound", "No account is bound to this identity."};
    return SetCookie(call, *bound, reply);
  }
  if (!call.captcha.IsAnswer(Find(call.query, "token"))) {
    throw StoreError{"User_CaptchaInvalid", "The captcha answer is wrong."};
  }
  Player* player = call.world.FindByName(Find(call.query, "username"));
  if (!player) throw StoreError{"User_NotFound", "There is no such player."};
  if (!player->HasDevice(Find(call.query, "id"))) {
    throw StoreError{"User_DeviceNotFound", "This device does not belong to the player."};
  }
  // Knowing the device is enough only while the account has no password; after that the player
  // must use CheckLogin.
  if (!player->password.IsNone()) throw StoreError{"User_CredentialsInvalid", "The player has a password."};
  SetCookie(call, *player, reply);
}

void LookUpDevice(StoreCall& call, Reply& reply) {
  call.CheckCaptcha();
  const Player& player = DevicePlayer(call);
  pugi::xml_document document;
  auto response = document.append_child("response");
  response.append_child("DeviceId").text().set(call.Field("deviceId").c_str());
  response.append_child("CsUserId").text().set(player.csUserId);
  response.append_child("Username").text().set(player.username.c_str());
  reply.body = ToText(document);
}

// Needs a signed-in player. Sending the id of a device that is already the player's own is no
// error, so the request can be repeated.
void ChangeDevice(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  Player* owner = call.world.FindByDevice(call.Field("deviceId"));
  if (owner && owner != call.player) throw StoreError{"User_DeviceIdExists", "The device belongs to another player."};
  call.player->SetDevice(call.Field("deviceId"));
}

void RecoverDevice(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  Player& player = DevicePlayer(call);
  // Without an address the request only confirms that the device belongs to a player; nothing is
  // changed.
  if (call.Field("email").empty()) return;
  const Player* owner = call.world.FindByEmail(call.Field("email"));
  // The address may already be the player's own, in which case just the password is new.
  if (owner && owner != &player) throw StoreError{"User_EmailInUse", "The address is taken."};
  SaveByPassword(call, player);
}

void UpgradeDevice(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  Player& player = DevicePlayer(call);
  // Must come first. After a successful save the derived password no longer fits, or the identity
  // or address is already in use, so a repeated request would fail at one of the checks below.
  if (IsSaved(call, player)) return;
  if (!IsPassword(player, call.Field("deviceId"), call.Field("oldPassword"))) {
    throw StoreError{"User_CredentialsInvalid", "The device's password is wrong."};
  }
  if (const std::string provider = call.Field("provider"); !provider.empty()) {
    if (call.world.FindByIdentity(provider, call.Field("providerToken"))) {
      throw StoreError{"User_ProviderJexUserExistsFormat", "The identity belongs to another player."};
    }
    // With a provider the account gets an identity instead of an address and a password; the email
    // and newPassword fields are not read.
    return SaveAccount(call.world, player, [&] { player.SetIdentity(provider, call.Field("providerToken")); });
  }
  if (call.world.FindByEmail(call.Field("email"))) throw StoreError{"User_EmailInUse", "The address is taken."};
  SaveByPassword(call, player);
}

void DisableDevice(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  Player* player = call.world.FindByName(call.Field("username"));
  // This request spells its field "deviceid", unlike the others.
  if (!player || !player->HasDevice(call.Field("deviceid"))) {
    throw StoreError{"User_DeviceNotFound", "This device does not belong to the player."};
  }
  // Compared with the derived password directly, not through IsPassword, so it also works for a
  // player who has since set a password.
  if (DevicePassword(call.Field("deviceid"), player->username) != call.Field("password")) {
    throw StoreError{"User_CredentialsInvalid", "The device's password is wrong."};
  }
  // The empty id detaches the device; the player and the rest of the account stay.
  player->SetDevice("");
}

// The username only serves to report a player who has no address. An unknown name is no error, and
// the answer, "True" or "False", depends on the email field alone.
void ForgotPassword(StoreCall& call, Reply& reply) {
  if (!call.Field("username").empty()) {
    call.CheckCaptcha();
    const Player* player = call.world.FindByName(call.Field("username"));
    if (player && player->email.empty()) throw StoreError{"ForgotPw_UserHasNoEmail", "The player has no address."};
  }
  reply = TextReply(call.world.FindByEmail(call.Field("email")) ? "True" : "False");
}

// Sets a mark and deletes nothing, which is why RevokeDeletion can undo it. Accounts without a
// password are not asked for one.
void RequestDeletion(StoreCall& call, Reply&) {
  call.CheckCaptcha();
  if (!call.player->password.IsNone() && !call.player->password.Is(call.Field("password"))) {
    throw StoreError{"User_CredentialsInvalid", "The password is wrong."};
  }
  call.player->isDisabled = true;
}

void RevokeDeletion(StoreCall& call, Reply&) { call.player->isDisabled = false; }

// Without a mark, or without a player, the reply keeps the body that it came with.
void GetDeletionStatus(StoreCall& call, Reply& reply) {
  if (call.player && call.player->isDisabled) {
    reply.body = "<AccountBanStatusResult><Status>RequestedDeletion</Status></AccountBanStatusResult>";
  }
}

void GetProviders(StoreCall& call, Reply& reply) {
  const std::string& provider = call.player->identityProvider;
  // A bound identity wins over the device: with one the type is "Login", without one it is
  // "Device" for an account that has no password and "None" for one that has.
  const char* type = !provider.empty() ? "Login" : call.player->password.IsNone() ? "Device" : "None";
  reply.body = "<ArrayOfUserAppBase><UserAppBase><Platform>" + (provider.empty() ? "None" : provider) +
               "</Platform><Type>" + type + "</Type></UserAppBase></ArrayOfUserAppBase>";
}

}  // namespace localserver
