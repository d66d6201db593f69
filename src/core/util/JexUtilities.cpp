/*
 * Answers questions about the device and store, and builds the sign-in URL for community pages.
 * Device facts come from Device, while the memory limit comes from the mobile configuration. The
 * shadow and device spec checks both rest on the low-memory test, so changing that limit shifts
 * them together.
 */
#include "core/util/JexUtilities.h"

#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/draw/Graphics.h"
#include "engine/web/WebForm.h"

namespace JexUtilities {
std::string GetPlatform() { return std::string(Device::store); }
std::string GetUserAgentOperatingSystem() {
  return ContainsIgnoringCase(Device::OperatingSystem(), "Android") ? "Android" : "None";
}
std::string ProviderApp(const std::string& provider) {
  // This store's name doesn't follow the pattern of provider plus "Device".
  return EqualsIgnoringCase(provider, "SamsungGalaxyStore") ? "SamsungDevice" : provider + "Device";
}

int GetAPILevel() { return Device::apiLevel; }
std::uint64_t GetPhysicalDeviceMemory() { return Device::Memory(); }
bool IsLowMemoryDevice() {
  // A device exactly at the threshold doesn't count as low.
  return GetPhysicalDeviceMemory() < MobileConfigRepository::Vars().lowMemoryDevice.threshold;
}
bool MeetsDeviceSpec(DeviceSpec spec) {
  switch (spec) {
    case DeviceSpec::NoDevices: return false;
    case DeviceSpec::LowMemoryDevices: return IsLowMemoryDevice();
    case DeviceSpec::HighMemoryDevices: return !IsLowMemoryDevice();
    case DeviceSpec::AllDevices: return true;
  }
  // Reached just for a value outside the cases above, which then matches no device.
  DebugUtils::LogError("Unknown device spec: " + NameOf(spec));
  return false;
}
bool SupportsShadows() { return !IsLowMemoryDevice(); }
std::string GetBundleVersion() { return Device::Version(); }

Picture ScaleTexture(const Picture& source, int width, int height) { return source.Resampled(width, height); }

std::string CSPageUrlBuilder(const std::string& returnUrl, const std::string& token) {
  // A "%" anywhere marks the URL as already escaped. Escaping it again would turn "%2F" into
  // "%252F".
  const bool isEscaped = returnUrl.find('%') != returnUrl.npos;
  const EnvironmentConfig& environment = EnvironmentConfig::Instance();
  const std::pair<const char*, std::string> values[] = {
      {"a_v", environment.GetVersionNumber()},
      {"a_t", token},
      {"client", "Zuzu"},
      {"device", "Tablet"},
      {"platform", GetUserAgentPlatform()},
      {"hl", LocalizationLogic::languageCode()},
  };
  std::string url = "https://" + environment.communitySite.hostname +
                    "/login.aspx?returnUrl=" + (isEscaped ? returnUrl : EscapeUrl(returnUrl));
  // The return URL already opened the query, so each value here follows an "&".
  for (const auto& [name, value] : values) url += std::string("&") + name + "=" + EscapeUrl(value);
  return url;
}
}  // namespace JexUtilities
