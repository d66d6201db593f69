/*
 * Reads and deletes the registration id kept in the settings; registering only logs a warning.
 */
#include "services/push/PushNotificationManager.h"

#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/files/Settings.h"

namespace PushNotificationManager {
// Either way no id is requested, so the stored one stays as it is.
void Register() {
  DebugUtils::LogWarning(EnvironmentConfig::Instance().push ? "Push registration is configured, but no longer used"
                                                            : "Push registration is not configured");
}
std::string GetDeviceToken() { return Settings::Text(PlayerPrefsKey::GCMRegistrationId); }
// Removes the local copy only.
void RemovePushNotifications() { Settings::Remove(PlayerPrefsKey::GCMRegistrationId); }
}  // namespace PushNotificationManager
