/*
 * Holds the settings for adverts, offers and bundles as plain structs, whose initial values serve
 * as defaults until Fields fills them from XML. Advertisement gathers the advert sections; within
 * it, placements contain sources, and sources contain targets. The bundle types stand beside it,
 * and PromoBundles and LevelUpBundles own their items in vectors and search them by id or level.
 * Loading has to come before these searches, and the pointers they return belong to the vectors.
 */
#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "core/config/DeviceSpec.h"
#include "engine/data/DateTime.h"

// A forward declaration is enough because the structs only take XmlFields by reference. It spares
// the users of these settings the XML header.
class XmlFields;
// Enums declared this way have int as their underlying type and can be stored as members without
// their enumerators. The full definitions must keep that type.
enum class InterstitialAdVideoPlacement;
enum class VideoAdProvider;

// Sections of the mobile configuration for adverts, promotions and bundles.
namespace MobileConfig {
// How often adverts may be shown.
struct AdViewLimit {
  std::string id;
  // On unless the configuration turns it off, unlike most switches in these sections.
  bool enabled = true;
  std::int32_t installSkip = 0;  // opportunities skipped after the installation
  TimeSpan installPeriod;
  std::int32_t count = 0;  // per period; below 1: no limit
  TimeSpan period;
  std::int32_t skip = 0;  // opportunities skipped after each advert
  bool showToNationsMember = false;
  void Fields(XmlFields& f);
};

struct OfferWall {
  std::string sdkKey;
  bool isActive = false;
  std::string placementName = "placement_offerwall";
  void Fields(XmlFields& f);
};

struct SurveyClient {
  bool isActive = false;
  void Fields(XmlFields& f);
};

struct SurveyWall {
  bool isActive = false;
  std::string offerwallId = "672";
  void Fields(XmlFields& f);
};

struct SponsorAd {
  bool enabled = false;
  std::string imageUrl;
  // These dates aren't optional, so a missing date can't be told from a default DateTime. The
  // sections below use optional dates where this difference counts.
  DateTime startDate, endDate;
  void Fields(XmlFields& f);
};

struct SocialPostTournamentSponsor {
  bool enabled = false;
  std::string tournamentId;  // empty: every tournament
  std::string postMessage, inGameMessage;
  std::optional<DateTime> startDate, endDate;
  void Fields(XmlFields& f);
};

// Shown after games in one coin room.
struct CoinRoomPostGamePrompt {
  bool enabled = false;
  // IsActive needs both dates, so a prompt with only a start date never becomes active.
  std::optional<DateTime> startDate, endDate;
  std::string coinRoomName, titleTextStringId, bodyTextStringId, disclaimerStringId, buttonTextStringId, imageUrl,
      linkUrl, promptId;
  std::int32_t maxViews = 0, hideOptionMinViews = 0;
  bool IsActive() const;
  void Fields(XmlFields& f);
};

// Restricts an advert to players who match all of these attributes.
struct Target {
  // Names and values are compared as text by whoever evaluates them, and a name can have only one
  // value. Alternatives for the same name don't fit into one Target.
  std::map<std::string, std::string> values;
  void Fields(XmlFields& f);
};

struct Source {
  // The braces set the enum to zero, since its enumerators aren't known here. Without them the
  // value would be indeterminate.
  VideoAdProvider provider{};
  // The limit is referred to by id only. Loading doesn't check that adViewLimits contains it.
  std::string adViewLimitId, context;
  bool useFallback = false;  // tries the next source if this one has no video
  std::vector<Target> targets;
  void Fields(XmlFields& f);
};

struct Placement {
  InterstitialAdVideoPlacement id{};  // default: while a game loads
  std::vector<Source> sources;
  void Fields(XmlFields& f);
};

struct InterstitialVideo {
  std::vector<Placement> placements;
  void Fields(XmlFields& f);
};

struct Advertisement {
  std::vector<AdViewLimit> adViewLimits;
  // An empty optional means that the section wasn't given, which differs from a section that is
  // present with isActive off. Test it before reading its members.
  std::optional<OfferWall> offerWall;
  std::optional<SurveyClient> surveyClient;
  std::optional<SurveyWall> surveyWall;
  std::optional<InterstitialVideo> interstitialVideo;
  std::optional<SponsorAd> puttPreviewAd, ruvizuDidAd;
  std::optional<SocialPostTournamentSponsor> socialPostSponsor;
  std::optional<CoinRoomPostGamePrompt> coinRoomPostGamePrompt;
  void Fields(XmlFields& f);
};

// Times are seconds.
struct InterstitialClient {
  // Both default to no devices, so the configuration has to name the devices before anything is
  // switched on.
  DeviceSpec isEnabledOn = DeviceSpec::NoDevices, autoInitSdkOn = DeviceSpec::NoDevices;
  float videoRequestTimeoutSeconds = 0, videoPlaybackTimeoutSeconds = 0;
  void Fields(XmlFields& f);
};

struct AdMediation {
  DeviceSpec isEnabledOn = DeviceSpec::NoDevices;
  std::string appKey;
  float rewardedVideoRequestTimeoutSeconds = 0, interstitialVideoRequestTimeoutSeconds = 0,
        serverControlledRewardAmount = 0;
  bool rewatchRewardVideo = false;
  void Fields(XmlFields& f);
};

struct BundleId {
  std::string id;
  void Fields(XmlFields& f);
};

// Counted from the day on which the player joined.
struct TimeSlot {
  bool enabled = false;
  TimeSpan timeOffset;
  TimeSpan availableFor;
  void Fields(XmlFields& f);
};

struct ExtraImage {
  std::string id, tallUrl;
  void Fields(XmlFields& f);
};

struct PromoBundles {
  bool enabled = false;
  std::vector<BundleId> bundleIds;
  std::vector<TimeSlot> timeslots;
  std::vector<ExtraImage> extraImages;
  // Returns null if no image has this id. The pointer refers to an element of extraImages and must
  // not outlive it.
  const ExtraImage* FindExtraImageById(std::string_view id) const;  // the first one
  void Fields(XmlFields& f);
};

struct LevelUnlock {
  std::int32_t value = 0;
  void Fields(XmlFields& f);
};

struct LevelUpBundle {
  // Holiday separates the two level lookups. The other classes, None included, are treated alike
  // by GetBundleForLevel.
  NESTED_ENUM(BundleClass, None, Bronze, Silver, Gold, Holiday)
  std::string bundleId;
  BundleClass bundleClass = BundleClass::None;
  std::int32_t discountPercentage = 0;
  // Single levels, not limits: entries 5 and 10 don't cover level 7.
  std::vector<LevelUnlock> levels;
  std::int32_t levelRangeMin = 0;  // only for holiday bundles
  // Inclusive, like the minimum. A maximum below the minimum matches no level.
  std::int32_t levelRangeMax = 0;
  void Fields(XmlFields& f);
};

// The bundles offered after a level-up.
struct LevelUpBundles {
  std::int32_t timeLimitHours = 24;
  DateTime holidayPromoStartDate, holidayPromoEndDate;
  std::string bronzeBundleTexture, silverBundleTexture, goldBundleTexture, fallbackBundleTexture, holidayBundleTexture,
      bronzeHeaderTexture, silverHeaderTexture, goldHeaderTexture, fallbackHeaderTexture, holidayHeaderTexture,
      creditsTexture, coinsTexture, spinsTexture, scratchersTexture;
  // Has an effect only if fallbackBundleId names an entry of bundles; otherwise the lookup still
  // returns null.
  bool useFallbackBundle = true;
  std::string fallbackBundleId;
  // The order matters: the first match wins in each of the lookups.
  std::vector<LevelUpBundle> bundles;
  // May return null, so check the result before use.
  const LevelUpBundle* GetBundleForLevel(int level) const;
  const LevelUpBundle* GetFallbackBundle() const;
  const LevelUpBundle* GetHolidayBundleForLevel(int level) const;  // doesn't check the holiday's dates
  void Fields(XmlFields& f);
};

struct StaticBundle {
  std::string id, image;
  bool active = false;
  void Fields(XmlFields& f);
};

struct StaticBundles {
  std::vector<StaticBundle> bundles;
  void Fields(XmlFields& f);
};

struct Wins {
  // A win without attributes therefore stands for position 1 with a "SILVER" pack.
  std::int32_t position = 1;
  std::string packType = "SILVER";
  void Fields(XmlFields& f);
};

struct WeeklyBonusSponsor {
  std::int32_t refreshesEvery = 7;  // days
  std::vector<Wins> wins;
  void Fields(XmlFields& f);
};
}  // namespace MobileConfig
