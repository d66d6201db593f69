/*
 * Ties the top level of the mobile configuration to its XML names. One method passes every section
 * to XmlFields, and sections with a struct of their own describe their contents in that struct's
 * Fields method.
 */
#include "core/config/MobileConfigVars.h"

#include "engine/data/XmlFields.h"

// Unlike the nested structs, which mostly use attributes for plain values, this level passes even
// single flags, numbers and strings as elements. Several XML names differ from the members, for
// example "cacheManager" for cacheManagerSettings and "trackingInteractions" for tracking, so
// search for both when following a setting.
void MobileConfigVars::Fields(XmlFields& f) {
  f.Element("restrictCCMatching", restrictCCMatching);
  f.Element("restrictRecentPlayerMatching", restrictRecentPlayerMatching);
  f.Element("useShortenedMatchmakingStrings", useShortenedMatchmakingStrings);
  f.Element("isMobileClientToggle", isMobileClientToggle);
  f.Element("useRealisticTerrainToggle", useRealisticTerrainToggle);
  f.Element("allowGreenFeeToggle", allowGreenFeeToggle);
  f.Element("enableApparelBonusToggle", enableApparelBonusToggle);
  f.Element("enableHeadToHeadStats", enableHeadToHeadStats);
  f.Element("enablePromoCodesFeature", enablePromoCodesFeature);
  f.Element("enableCreateCustomTournaments", enableCreateCustomTournaments);
  f.Element("enableMyOffers", enableMyOffers);
  f.Element("countryClubMaxBenefitLevel", countryClubMaxBenefitLevel);
  f.Element("maxCountryClubCustomCourses", maxCountryClubCustomCourses);
  f.Element("courseCreateHelpPromptKey", courseCreateHelpPromptKey);
  f.Element("clashSmallLogoUrl", clashSmallLogoUrl);
  f.Element("shootoutsInGameLogoUrl", shootoutsInGameLogoUrl);
  f.Element("shootoutsDialogLogoUrl", shootoutsDialogLogoUrl);
  f.Element("settings", settings);
  f.Element("graphics", graphics);
  f.Element("cacheManager", cacheManagerSettings);
  f.Element("lowMemoryDevice", lowMemoryDevice);
  f.Element("crashReporting", crashReporting);
  f.Element("locationService", locationService);
  f.Element("dynamicPermissionDef", dynamicPermissionDef);
  f.Element("saveAccountPrompt", saveAccountPrompt);
  f.Element("deviceBindCreditGiveAway", bindCreditGiveAway);
  f.List("notifications", "notification", notifications);
  f.List("trackingInteractions", "tracking", tracking);
  f.Element("urlDefs", urlDefs);
  f.Element("courseUnlockDate", courseUnlockDate);
  f.Element("tiersNotAllowed", tiersNotAllowed);
  f.Element("thirdPartyAddons", thirdPartyAddons);
  f.Element("enabledGameModes", enabledGameModes);
  // The vector is itself optional here, unlike the other lists at this level, so having no list
  // and having an empty list are different states.
  f.List("countryClubPassDefs", "countryClubPassDef", ccPassDef);
  f.Element("socialNetwork", socialNetwork);
  f.Element("platformGameService", platformGameService);
  f.Element("platformSignIn", platformSignIn);
  f.Element("skyTrak", skyTrak);
  f.Element("phigolf", phigolf);
  f.Element("equipmentWeights", equipmentWeights);
  f.Element("slowMeterBoost", slowMeterBoost);
  f.Element("autoTapVars", autoTapVars);
  f.Element("cameraSelectionVars", cameraSelectionVars);
  f.Element("glamourCamVars", glamourCamVars);
  f.Element("flagAssets", flagAssets);
  f.List("LightingDefs", "LightingDef", lightingDefs);
  // The element holds a DateEventsDef, which in turn holds the "DateEvents" list; the events are
  // therefore two levels below this name.
  f.Element("DateEventsDefs", dateEventsDef);
  f.Element("versusFlags", versusFlags);
  f.Element("featuredTournamentGroup", featuredTournamentGroup);
  f.Element("multiplayer", multiplayer);
  // This name and "velmoradr" are written entirely in lower case, unlike the members they fill.
  f.Element("softcurrency", softCurrency);
  f.Element("velmoradr", velMoraDriveRange);
  f.Element("advertisement", advertisement);
  f.Element("interstitialClient", interstitialClient);
  f.Element("adMediation", adMediation);
  f.Element("promoBundles", promoBundles);
  f.Element("levelUpBundles", levelUpBundles);
  f.Element("staticBundles", staticBundles);
  f.Element("weeklyBonusSponsor", weeklyBonusSponsor);
}
