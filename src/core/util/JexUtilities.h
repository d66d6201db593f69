#pragma once
#include <cstdint>
#include <string>

#include "core/config/DeviceSpec.h"
#include "core/util/PlatformId.h"
#include "engine/object/Routine.h"

class Picture;

// The client's platform and device
namespace JexUtilities {
// Names and ids sent to servers
std::string GetPlatform();  // the store
inline std::string GetUserAgentPlatform() { return GetPlatform(); }
inline std::string GetSignUpPlatform() { return GetPlatform(); }
std::string GetUserAgentOperatingSystem();
std::string ProviderApp(const std::string& provider);  // "GoogleDevice"
inline std::string ReportingPlatform() { return "Android"; }
inline std::string GetOSName() { return "Android"; }
constexpr PlatformId GetClientPlatformId() { return PlatformId::Google; }
constexpr PlatformId GetPurchasePlatform() { return PlatformId::Google; }

// The device
int GetAPILevel();
std::uint64_t GetPhysicalDeviceMemory();  // bytes
bool IsLowMemoryDevice();
bool MeetsDeviceSpec(DeviceSpec spec);
bool SupportsShadows();
constexpr bool SupportsVibration() { return false; }
inline void Vibrate() {}
std::string GetBundleVersion();
inline std::string GetPrintableBundleVersion() { return GetBundleVersion(); }

// Called by developer tools; not needed on this platform.
inline void DisableIdleTimer() {}
inline void EnableIdleTimer() {}
inline void DumpVmRegions(const std::string& /*tag*/) {}
constexpr std::uint32_t GetDirtyMemorySize() { return 0; }

// The player's location; not available on this platform
constexpr bool isLocationGeoCoderPresent() { return false; }
inline std::string GetLocation() { return {}; }  // country code
inline std::string GetState() { return {}; }
std::string ConvertFullStatename(const std::string& name);  // "New York" is "NY"; other names stay
std::string GetThreeLetterCountryCode(const std::string& twoLetterCode);

// Other apps can't be launched.
constexpr bool CanLaunchAppUrl(const std::string&) { return false; }
constexpr bool LaunchAppUrl(const std::string&) { return false; }

Picture ScaleTexture(const Picture& source, int width, int height);

// URL of a community page that signs the player in by the token. A secret: never log it.
std::string CSPageUrlBuilder(const std::string& returnUrl, const std::string& token);

// Decides when the player may be asked for a review. The platform's own prompt uses the same settings.
void IncrementLaunchCount();
bool IsAppEligibleForReview(int launchCount, int hoursBetweenPrompt);
void UpdateLastReviewTime();
void UpdateLastReviewTime(std::int64_t unixMilliseconds);
inline void ResetReviewTime() { UpdateLastReviewTime(0); }
inline void ResetAppReview() { ResetReviewTime(); }
void ResetReviewDontAskAgain();
void SetReviewTimeToCurrentTime();  // also resets the launch count
}  // namespace JexUtilities
