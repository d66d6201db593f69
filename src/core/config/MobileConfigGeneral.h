#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "core/config/DeviceSpec.h"
#include "core/terms/Tier.h"
#include "engine/data/TimeSpan.h"

class XmlFields;

// General sections of the mobile configuration. Values that a file lacks keep the defaults written here.
namespace MobileConfig {
ENUM(ZazUrazTab, Default, Recommended, Specials)

struct GeneralSettings {
  float defaultPollingRate = 30;              // seconds between polls for pushed events
  std::int32_t hoursBetweenClubRequest = -1;  // -1: the main menu never invites to join a club
  bool puttPreviewEnabled = false, shotDisplayEnabled = false;
  float clubMessagePolling = 3;  // seconds
  std::int32_t clubMessageCharacterLimit = 140, clubMessageMaxMessages = 100, groupPassPrice = 175,
               singlePassPrice = 37;
  Tier clubCreationTier = Tier::Amateur;  // the lowest that may create a club
  bool advancedPuttingEnabled = false;
  std::string customCoursesImage = "courses/JexCustomCourses_FC_01/CourseSelect";
  bool turfWarEnabled = false, languageOptionEnabled = false, referFriendEnabled = false;
  float gearPurchasePolling = 2;  // seconds between polls for a purchase's event, and until the timeout
  float gearPurchaseTimeout = 15;
  bool customBallFXEnabled = true;
  ZazUrazTab defaultZazUrazTab = ZazUrazTab::Default;
  bool displayFlashSalesIfTheyExist = true;
  float leaderboardPageLoadRate = 0.0005F;
  void Fields(XmlFields& f);
};

// For low-memory or high-memory devices.
struct QualityGraphicSettings {
  std::optional<std::int32_t> vsyncCount;
  bool worldRenderTextureEnabled = false;  // shows a still picture of the course while the swing meter moves
  void Fields(XmlFields& f);
};

struct GraphicSettings {
  std::optional<bool> reflectionProbesEnabled;
  QualityGraphicSettings lowQuality, highQuality;
  void Fields(XmlFields& f);
};

struct CacheManagerSettings {
  bool isEnabled = true;
  std::uint64_t cacheSize = 20'000'000;  // bytes
  std::uint64_t rotateFolderSize = 25'000'000;
  bool purgeEnabled = true, purgeLegacyCache = true, purgeDefaultUrlCache = true, purgeJexUrlCache = true;
  void Fields(XmlFields& f);
};

struct LowMemoryDevice {
  std::uint64_t threshold = 1'000'000'000;  // bytes of physical memory; devices with less are low-memory devices
  void Fields(XmlFields& f);
};

struct CrashReporting {
  bool commandsLeaveBreadcrumbs = true, reportShootoutsHandledExceptions = false;
  void Fields(XmlFields& f);
};

struct LocationService {
  bool enabled = true;
  float locationTimeOut = 30;  // seconds
  void Fields(XmlFields& f);
};

struct DynamicPermissionDef {
  bool enabled = true;
  void Fields(XmlFields& f);
};

// When a guest is asked to save the account.
struct SaveAccountPrompt {
  bool displayAfterScorecard = false, displayAfterLoad = false, displayAfterCreditPurchase = false;
  void Fields(XmlFields& f);
};

struct DeviceBindCreditGiveaway {
  std::int32_t amount = 0;
  void Fields(XmlFields& f);
};

// A reminder that the device shows as a local notification.
struct Notification {
  NESTED_ENUM(DelayType, absolute, relative)
  std::string id, action, body;
  bool enabled = false;
  DelayType delayType = DelayType::absolute;
  std::optional<TimeSpan> delay;
  void Fields(XmlFields& f);
};

// A link in messages to friends.
struct Tracking {
  std::string id, link;
  void Fields(XmlFields& f);
};

// Pages of the account and options screens.
struct URLDef {
  std::string privacyUrl, termsUrl, changeContactUrl, changePasswordUrl, transactionHistoryUrl;
  void Fields(XmlFields& f);
};

struct CourseUnlockDate {
  std::string date;
  void Fields(XmlFields& f);
};

struct TiersNotAllowed {
  std::string tiers;  // names, separated by commas
  void Fields(XmlFields& f);
};

// When the player is asked for a review.
struct ThirdPartyAddons {
  bool rateApp = false;
  std::int32_t launchCount = 0, hoursBetweenPrompt = 0, minimumSessionTimeInMinutes = 0;
  void Fields(XmlFields& f);
};

struct SocialNetworkConfig {
  bool socialLogin = false;
  void Fields(XmlFields& f);
};

struct PlatformGameService {
  bool isEnabled = false;
  float authenticationTimeOut = 10;  // seconds
  void Fields(XmlFields& f);
};

struct PlatformSignInDef {
  bool authenticationEnabled = false;
  float authenticationTimeOut = 120;  // seconds
  void Fields(XmlFields& f);
};

struct SkyTrak {
  DeviceSpec isEnabledOn = DeviceSpec::NoDevices;
  bool disablePromoBundle = true;
  float timeOut = -1;             // seconds to look for the device; 0 or less: no limit
  float defaultPuttDistance = 0;  // distance to the pin within which putt mode is the default
  float toggleSwingDistance = 0;
  void Fields(XmlFields& f);
};

struct PhigolfConfig {
  DeviceSpec isEnabledOn = DeviceSpec::NoDevices;
  bool firmwareEnforcement = false;
  void Fields(XmlFields& f);
};

struct EnabledGameModes {
  bool headToHead = false, headToHeadDevice = false, tournaments = false, courses = false, playFriends = false,
       playFriendsSkyTrak = false, playFriendsPhiZuzu = false, playVelMora = false, countryClubs = false,
       swingTraining = false, puttPractice = false, CTTH = false, specialEvent = false, shootout = false,
       matchplay = false, strokePlayMP = false, alternateShot = false, skins = false, challengeOnMobile = false;
  void Fields(XmlFields& f);
};

struct CountryClubPassDef {
  std::int32_t minActivePlayers = 0, maxActivePlayers = 0, price = 0;
  void Fields(XmlFields& f);
};
}  // namespace MobileConfig
