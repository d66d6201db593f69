/*
 * Forwards the Facebook session check, login and logout to `FacebookManager`, and keeps no state
 * of its own.
 */
#include "state/player/PlayerSocialNetwork.h"

#include "account/networks/FacebookManager.h"

namespace PlayerLogic {
bool HasFacebookSession() { return FacebookManager::IsSessionValid(); }
void FacebookLogin() { FacebookManager::LoginWithReadPermissions({"email", "public_profile", "user_friends"}); }
void FacebookLogout() { FacebookManager::Logout(); }
}  // namespace PlayerLogic
