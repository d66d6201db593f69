#pragma once
#include <string>

// The remains of the older registration for push messages, whose id a device may still have stored.
namespace PushNotificationManager {
void Register();
std::string GetDeviceToken();  // secret; empty if there is none
void RemovePushNotifications();
}  // namespace PushNotificationManager
