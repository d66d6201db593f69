#pragma once
#include <string>

// What is left of the older way to register for push messages: a device may still hold its id.
namespace PushNotificationManager {
void Register();
std::string GetDeviceToken();  // A secret; it is empty when there is none.
void RemovePushNotifications();
}  // namespace PushNotificationManager
