/*
 * Connects the advert, promotion and bundle settings to their names in the XML configuration and
 * answers questions about the loaded values. The Fields methods follow the nesting of the
 * configuration: Advertisement hands over its sections, a placement its sources, and a source its
 * targets, down to plain attributes. The lookups run on the filled vectors afterwards. They scan
 * from front to back, so the order of the items decides between several matches, and they return
 * pointers into these vectors, which stay valid only as long as the vectors aren't changed.
 */
#include "core/config/MobileConfigAdverts.h"

#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"
#include "services/VideoAdProvider.h"

namespace MobileConfig {
// The strings are the names used in the configuration, and the members next to them receive the
// values. A member can be renamed freely, but a changed string no longer matches existing
// configurations.
void AdViewLimit::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("enabled", enabled);
  f.Attribute("installSkip", installSkip);
  f.Attribute("installPeriod", installPeriod);
  f.Attribute("count", count);
  f.Attribute("period", period);
  f.Attribute("skip", skip);
  f.Attribute("showToNationsMember", showToNationsMember);
}
void OfferWall::Fields(XmlFields& f) {
  f.Attribute("sdkKey", sdkKey);
  f.Attribute("isActive", isActive);
  f.Attribute("placementName", placementName);
}
void SurveyClient::Fields(XmlFields& f) { f.Attribute("isActive", isActive); }
void SurveyWall::Fields(XmlFields& f) {
  f.Attribute("isActive", isActive);
  f.Attribute("offerwallId", offerwallId);
}
void SponsorAd::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.Attribute("imageUrl", imageUrl);
  f.Attribute("startDate", startDate);
  f.Attribute("endDate", endDate);
}
void SocialPostTournamentSponsor::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.Attribute("tournamentId", tournamentId);
  f.Attribute("postMessage", postMessage);
  f.Attribute("inGameMessage", inGameMessage);
  f.Attribute("startDate", startDate);
  f.Attribute("endDate", endDate);
}
void CoinRoomPostGamePrompt::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.Attribute("startDate", startDate);
  f.Attribute("endDate", endDate);
  f.Attribute("coinRoomName", coinRoomName);
  f.Attribute("titleTextStringId", titleTextStringId);
  f.Attribute("bodyTextStringId", bodyTextStringId);
  f.Attribute("disclaimerStringId", disclaimerStringId);
  f.Attribute("buttonTextStringId", buttonTextStringId);
  f.Attribute("imageUrl", imageUrl);
  f.Attribute("linkUrl", linkUrl);
  f.Attribute("promptId", promptId);
  f.Attribute("maxViews", maxViews);
  f.Attribute("hideOptionMinViews", hideOptionMinViews);
}
// The attribute names aren't fixed here, unlike in the other sections: whatever attributes the
// element has become the conditions. A new kind of condition therefore needs no change in this
// method.
void Target::Fields(XmlFields& f) {
  std::vector<std::pair<std::string, std::string>> all;
  f.Attributes(all);
  // The insertion keeps an entry that is already in the map, so filling the same object twice adds
  // new names but doesn't replace old values.
  values.insert(all.begin(), all.end());
}
void Source::Fields(XmlFields& f) {
  f.Attribute("provider", provider);
  f.Attribute("adViewLimitId", adViewLimitId);
  f.Attribute("context", context);
  f.Attribute("useFallback", useFallback);
  f.List("targets", "target", targets);
}
void Placement::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.List("sources", "source", sources);
}
void InterstitialVideo::Fields(XmlFields& f) { f.List("placements", "placement", placements); }
void Advertisement::Fields(XmlFields& f) {
  f.List("adViewLimits", "adViewLimit", adViewLimits);
  f.Element("offerWall", offerWall);
  f.Element("surveyClient", surveyClient);
  f.Element("surveyWall", surveyWall);
  f.Element("interstitialVideo", interstitialVideo);
  // This section and the next have the same type, so only the names keep them apart. Swapping the
  // two members would still compile. The names also differ from those of the members and have to
  // match the configuration letter by letter.
  f.Element("puttpreviewsponsorship", puttPreviewAd);
  f.Element("ruvizudidponsorship", ruvizuDidAd);
  f.Element("socialPostSponsorship", socialPostSponsor);
  f.Element("coinRoomPostGamePrompt", coinRoomPostGamePrompt);
}
void InterstitialClient::Fields(XmlFields& f) {
  f.Attribute("isEnabledOn", isEnabledOn);
  f.Attribute("autoInitSdkOn", autoInitSdkOn);
  f.Attribute("videoRequestTimeoutSeconds", videoRequestTimeoutSeconds);
  f.Attribute("videoPlaybackTimeoutSeconds", videoPlaybackTimeoutSeconds);
}
void AdMediation::Fields(XmlFields& f) {
  f.Attribute("isEnabledOn", isEnabledOn);
  f.Attribute("appKey", appKey);
  f.Attribute("rewardedVideoRequestTimeoutSeconds", rewardedVideoRequestTimeoutSeconds);
  f.Attribute("interstitialVideoRequestTimeoutSeconds", interstitialVideoRequestTimeoutSeconds);
  f.Attribute("serverControlledRewardAmount", serverControlledRewardAmount);
  f.Attribute("rewatchRewardVideo", rewatchRewardVideo);
}
void BundleId::Fields(XmlFields& f) { f.Attribute("id", id); }
void TimeSlot::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.Attribute("availableFor", availableFor);
  // The offset is read through an optional so that a missing attribute gives a zero offset, even
  // if the object held another value before.
  std::optional<TimeSpan> offset;
  f.Attribute("timeOffset", offset);
  timeOffset = offset.value_or(TimeSpan());
}
void ExtraImage::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("tallUrl", tallUrl);
}
void PromoBundles::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.List("bundleIds", "bundleId", bundleIds);
  f.List("timeslots", "timeslot", timeslots);
  f.List("extraImages", "extraImage", extraImages);
}
void LevelUnlock::Fields(XmlFields& f) { f.Attribute("value", value); }
void LevelUpBundle::Fields(XmlFields& f) {
  f.Attribute("bundleId", bundleId);
  f.Attribute("bundleClass", bundleClass);
  f.Attribute("discountPercentage", discountPercentage);
  // Levels can be given in two ways: as a list of single levels, which GetBundleForLevel searches,
  // or as a range, which GetHolidayBundleForLevel tests. The bundle class decides which of them
  // counts.
  f.List("levels", "level", levels);
  f.Attribute("levelRangeMin", levelRangeMin);
  f.Attribute("levelRangeMax", levelRangeMax);
}
void LevelUpBundles::Fields(XmlFields& f) {
  f.Attribute("timeLimitHours", timeLimitHours);
  f.Attribute("holidayPromoStartDate", holidayPromoStartDate);
  f.Attribute("holidayPromoEndDate", holidayPromoEndDate);
  f.Attribute("bronzeBundleTexture", bronzeBundleTexture);
  f.Attribute("silverBundleTexture", silverBundleTexture);
  f.Attribute("goldBundleTexture", goldBundleTexture);
  f.Attribute("fallbackBundleTexture", fallbackBundleTexture);
  f.Attribute("holidayBundleTexture", holidayBundleTexture);
  f.Attribute("bronzeHeaderTexture", bronzeHeaderTexture);
  f.Attribute("silverHeaderTexture", silverHeaderTexture);
  f.Attribute("goldHeaderTexture", goldHeaderTexture);
  f.Attribute("fallbackHeaderTexture", fallbackHeaderTexture);
  f.Attribute("holidayHeaderTexture", holidayHeaderTexture);
  f.Attribute("creditsTexture", creditsTexture);
  f.Attribute("coinsTexture", coinsTexture);
  f.Attribute("spinsTexture", spinsTexture);
  f.Attribute("scratchersTexture", scratchersTexture);
  f.Attribute("useFallbackBundle", useFallbackBundle);
  f.Attribute("fallbackBundleId", fallbackBundleId);
  f.List("bundles", "levelUpBundle", bundles);
}
void StaticBundle::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("image", image);
  f.Attribute("active", active);
}
void StaticBundles::Fields(XmlFields& f) { f.List("bundles", "bundle", bundles); }
void Wins::Fields(XmlFields& f) {
  f.Attribute("position", position);
  f.Attribute("packType", packType);
}
void WeeklyBonusSponsor::Fields(XmlFields& f) {
  f.Attribute("refreshesEvery", refreshesEvery);
  f.List("wins", "win", wins);
}

// Needs the switch and both dates; if either date is missing, the prompt is inactive and not
// open-ended. The view counts aren't considered here, so a caller has to apply them separately.
bool CoinRoomPostGamePrompt::IsActive() const {
  // The time is taken once, so both comparisons use the same moment. It is UTC, so the configured
  // dates are compared as UTC too.
  const DateTime now = DateTime::UtcNow();
  // Both limits are exclusive. From 1 June 00:00 to 8 June 00:00, the prompt is inactive at
  // exactly 00:00 on either day and active between them. The dates are tested before they are
  // dereferenced.
  return enabled && startDate && endDate && now > *startDate && now < *endDate;
}

const ExtraImage* PromoBundles::FindExtraImageById(std::string_view id) const {
  return FindFirst(extraImages, [&](const ExtraImage& image) { return image.id == id; });
}

// Looks for a regular bundle that lists exactly this level, then tries the fallback. If the first
// bundle lists 5 and 10 and the second lists 10, level 10 gives the first one, and level 7 gives
// the fallback bundle or, with useFallbackBundle off, null.
const LevelUpBundle* LevelUpBundles::GetBundleForLevel(int level) const {
  const auto* own = FindFirst(bundles, [level](const LevelUpBundle& bundle) {
    // Holiday bundles are left out even if they list the level, because they have their own
    // lookup. Bundles of class None do take part.
    return bundle.bundleClass != LevelUpBundle::BundleClass::Holiday &&
           FindFirst(bundle.levels, [level](const LevelUnlock& unlock) { return unlock.value == level; });
  });
  // The condition groups as (own || !useFallbackBundle), so a found bundle wins, and null is
  // returned directly when the fallback is off.
  return own || !useFallbackBundle ? own : GetFallbackBundle();
}
// Compares only the id, so the class and levels of the fallback bundle don't matter. The result is
// null if no bundle has this id, which means that GetBundleForLevel can return null even with the
// fallback on.
const LevelUpBundle* LevelUpBundles::GetFallbackBundle() const {
  return FindFirst(bundles, [this](const LevelUpBundle& bundle) { return bundle.bundleId == fallbackBundleId; });
}
// Ignores the list of levels and never uses the fallback bundle. Where ranges overlap, the earlier
// bundle wins.
const LevelUpBundle* LevelUpBundles::GetHolidayBundleForLevel(int level) const {
  return FindFirst(bundles, [level](const LevelUpBundle& bundle) {
    // Both ends belong to the range: 10 to 20 includes levels 10 and 20, while 21 doesn't match. A
    // holiday bundle that keeps the default range, 0 to 0, matches only level 0.
    return bundle.bundleClass == LevelUpBundle::BundleClass::Holiday && level >= bundle.levelRangeMin &&
           level <= bundle.levelRangeMax;
  });
}
}  // namespace MobileConfig
