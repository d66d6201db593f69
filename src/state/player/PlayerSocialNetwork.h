#pragma once

// The signed-in player and the social network
namespace PlayerLogic {
bool HasFacebookSession();
void FacebookLogin();
void FacebookLogout();
}  // namespace PlayerLogic
