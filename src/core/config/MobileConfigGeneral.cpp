/*
 * Connects the general settings, such as polling rates, cache sizes, account prompts and game
 * modes, to their names in the XML configuration. The methods only pass names and member
 * references to XmlFields; they neither check ranges nor convert units, so code that uses a value
 * has to cope with whatever was configured. Most values are attributes, while nested settings and
 * some switches are child elements. The structs share no state, and their sections can be filled
 * in any order.
 */
#include "core/config/MobileConfigGeneral.h"

#include "engine/data/XmlFields.h"

namespace MobileConfig {
void GeneralSettings::Fields(XmlFields& f) {
  // The units aren't part of the names: this rate and the club message polling are in seconds,
  // whereas the next value is in hours. Keep the scale in mind when changing a configured number.
  f.Attribute("defaultPollingRate", defaultPollingRate);
  f.Attribute("hoursBetweenClubRequest", hoursBetweenClubRequest);
  f.Attribute("puttPreviewEnabled", puttPreviewEnabled);
  f.Attribute("shotDisplayEnabled", shotDisplayEnabled);
  f.Attribute("clubMessagePolling", clubMessagePolling);
  f.Attribute("clubMessageCharacterLimit", clubMessageCharacterLimit);
  f.Attribute("clubMessageMaxMessages", clubMessageMaxMessages);
  f.Attribute("groupPassPrice", groupPassPrice);
  f.Attribute("singlePassPrice", singlePassPrice);
  f.Attribute("clubCreationTier", clubCreationTier);
  f.Attribute("advancedPuttingEnabled", advancedPuttingEnabled);
  f.Attribute("customCoursesImage", customCoursesImage);
  f.Attribute("turfWarEnabled", turfWarEnabled);
  f.Attribute("languageOptionEnabled", languageOptionEnabled);
  f.Attribute("referFriendEnabled", referFriendEnabled);
  // The polling interval only makes sense below the timeout. With the defaults of 2 and 15
  // seconds, polls at 2, 4 and so on up to 14 seconds fit, which makes seven.
  f.Attribute("gearPurchasePolling", gearPurchasePolling);
  f.Attribute("gearPurchaseTimeout", gearPurchaseTimeout);
  f.Attribute("customBallFXEnabled", customBallFXEnabled);
  f.Attribute("defaultZazUrazTab", defaultZazUrazTab);
  f.Attribute("displayFlashSalesIfTheyExist", displayFlashSalesIfTheyExist);
  f.Attribute("leaderboardPageLoadRate", leaderboardPageLoadRate);
}
void QualityGraphicSettings::Fields(XmlFields& f) {
  // The count is optional, so an unset value remains distinct from a configured 0.
  f.Attribute("vsyncCount", vsyncCount);
  f.Attribute("worldRenderTextureEnabled", worldRenderTextureEnabled);
}
void GraphicSettings::Fields(XmlFields& f) {
  f.Attribute("reflectionProbesEnabled", reflectionProbesEnabled);
  // Both levels have the same type and attributes, and only the element names separate them. They
  // are filled independently: a value set for one isn't carried over to the other.
  f.Element("lowQuality", lowQuality);
  f.Element("highQuality", highQuality);
}
void CacheManagerSettings::Fields(XmlFields& f) {
  f.Attribute("isEnabled", isEnabled);
  // Both sizes are in bytes and aren't compared with each other here. By default the cache size is
  // 20,000,000 and the folder size 25,000,000.
  f.Attribute("cacheSize", cacheSize);
  f.Attribute("rotateFolderSize", rotateFolderSize);
  // The four purge switches start as true, so leaving one out doesn't turn it off; that takes an
  // explicit false.
  f.Attribute("purgeEnabled", purgeEnabled);
  f.Attribute("purgeLegacyCache", purgeLegacyCache);
  f.Attribute("purgeDefaultUrlCache", purgeDefaultUrlCache);
  f.Attribute("purgeJexUrlCache", purgeJexUrlCache);
}
// The threshold itself isn't low memory: with the default, a device with 999,999,999 bytes counts
// as low and one with 1,000,000,000 doesn't.
void LowMemoryDevice::Fields(XmlFields& f) { f.Attribute("threshold", threshold); }
void CrashReporting::Fields(XmlFields& f) {
  f.Attribute("commandsLeaveBreadcrumbs", commandsLeaveBreadcrumbs);
  f.Attribute("reportShootoutsHandledExceptions", reportShootoutsHandledExceptions);
}
void LocationService::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.Attribute("locationTimeOut", locationTimeOut);
}
void DynamicPermissionDef::Fields(XmlFields& f) { f.Attribute("enabled", enabled); }
void SaveAccountPrompt::Fields(XmlFields& f) {
  f.Attribute("displayAfterScorecard", displayAfterScorecard);
  f.Attribute("displayAfterLoad", displayAfterLoad);
  f.Attribute("displayAfterCreditPurchase", displayAfterCreditPurchase);
}
void DeviceBindCreditGiveaway::Fields(XmlFields& f) { f.Attribute("amount", amount); }
void Notification::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("action", action);
  f.Attribute("body", body);
  f.Attribute("enabled", enabled);
  // The type tells how the delay is meant and defaults to absolute, so a relative reminder has to
  // say so.
  f.Attribute("delayType", delayType);
  // An optional value, which keeps a missing delay apart from a delay of zero.
  f.Attribute("delay", delay);
}
void Tracking::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("link", link);
}
void URLDef::Fields(XmlFields& f) {
  f.Attribute("privacyUrl", privacyUrl);
  f.Attribute("termsUrl", termsUrl);
  f.Attribute("changeContactUrl", changeContactUrl);
  f.Attribute("changePasswordUrl", changePasswordUrl);
  f.Attribute("transactionHistoryUrl", transactionHistoryUrl);
}
// The date stays text here. Whoever uses it has to parse it and handle text that isn't a date.
void CourseUnlockDate::Fields(XmlFields& f) { f.Attribute("date", date); }
// The names arrive as one string and aren't split or checked here, so a misspelt tier isn't
// noticed while loading.
void TiersNotAllowed::Fields(XmlFields& f) { f.Attribute("tiers", tiers); }
void ThirdPartyAddons::Fields(XmlFields& f) {
  // This switch is a child element, whereas the numbers below are attributes of the section
  // itself. Writing it as an attribute would not reach this member.
  f.Element("rateApp", rateApp);
  f.Attribute("launchCount", launchCount);
  f.Attribute("hoursBetweenPrompt", hoursBetweenPrompt);
  f.Attribute("minimumSessionTimeInMinutes", minimumSessionTimeInMinutes);
}
void SocialNetworkConfig::Fields(XmlFields& f) { f.Attribute("socialLogin", socialLogin); }
void PlatformGameService::Fields(XmlFields& f) {
  f.Attribute("isEnabled", isEnabled);
  // The sign-in section below uses the same attribute name, but the values are separate and have
  // different defaults: 10 seconds here and 120 there.
  f.Attribute("authenticationTimeOut", authenticationTimeOut);
}
void PlatformSignInDef::Fields(XmlFields& f) {
  f.Attribute("authenticationEnabled", authenticationEnabled);
  f.Attribute("authenticationTimeOut", authenticationTimeOut);
}
void SkyTrak::Fields(XmlFields& f) {
  f.Attribute("isEnabledOn", isEnabledOn);
  f.Attribute("disablePromoBundle", disablePromoBundle);
  // The default of -1 means a search without a time limit, and 0 means the same. Only a positive
  // number ends the search.
  f.Attribute("timeOut", timeOut);
  f.Attribute("defaultPuttDistance", defaultPuttDistance);
  f.Attribute("toggleSwingDistance", toggleSwingDistance);
}
void PhigolfConfig::Fields(XmlFields& f) {
  f.Attribute("isEnabledOn", isEnabledOn);
  f.Attribute("firmwareEnforcement", firmwareEnforcement);
}
// Each mode is a child element of its own and starts as false, so a mode that isn't mentioned
// stays off. A new mode needs both a member and a line here; with the member alone, it could never
// be switched on by the configuration.
void EnabledGameModes::Fields(XmlFields& f) {
  f.Element("headToHead", headToHead);
  f.Element("headToHeadDevice", headToHeadDevice);
  f.Element("tournaments", tournaments);
  f.Element("courses", courses);
  f.Element("playFriends", playFriends);
  f.Element("playFriendsSkyTrak", playFriendsSkyTrak);
  f.Element("playFriendsPhiZuzu", playFriendsPhiZuzu);
  f.Element("playVelMora", playVelMora);
  f.Element("countryClubs", countryClubs);
  f.Element("swingTraining", swingTraining);
  f.Element("puttPractice", puttPractice);
  f.Element("CTTH", CTTH);
  f.Element("specialEvent", specialEvent);
  f.Element("shootout", shootout);
  f.Element("matchplay", matchplay);
  f.Element("strokePlayMP", strokePlayMP);
  f.Element("alternateShot", alternateShot);
  f.Element("skins", skins);
  f.Element("challengeOnMobile", challengeOnMobile);
}
// The limits and the price start at 0, and nothing here ensures that the minimum is below the
// maximum.
void CountryClubPassDef::Fields(XmlFields& f) {
  f.Attribute("minActivePlayers", minActivePlayers);
  f.Attribute("maxActivePlayers", maxActivePlayers);
  f.Attribute("price", price);
}
}  // namespace MobileConfig
