/*
 * Gathers all sections of the mobile configuration in one value, which MobileConfigRepository
 * stores and replaces as a whole. The initial values matter in their own right, because a
 * default-constructed object is what callers of Vars get before anything is loaded. Plain sections
 * can be read at any time, while optional ones need a check first.
 */
#pragma once
#include "core/config/MobileConfigAdverts.h"
#include "core/config/MobileConfigGeneral.h"
#include "core/config/MobileConfigPlay.h"

// Switches, times and limits that the operators can change without a new client build. Sections that the file may omit
// are std::optional.
struct MobileConfigVars {
  static constexpr const char* XmlName = "appMobileConfig";

  // Part of the identifiers of multiplayer games
  bool restrictCCMatching = false, restrictRecentPlayerMatching = false, useShortenedMatchmakingStrings = false;
  bool isMobileClientToggle = true, useRealisticTerrainToggle = true, allowGreenFeeToggle = true;

  bool enableApparelBonusToggle = false, enableHeadToHeadStats = false;
  bool enablePromoCodesFeature = true, enableCreateCustomTournaments = true, enableMyOffers = true;
  std::int32_t countryClubMaxBenefitLevel = -1;  // last level in the list of benefits; -1: none
  std::int32_t maxCountryClubCustomCourses = 10;
  std::string courseCreateHelpPromptKey = "courseCreatePrompt";
  // The three initial logo values are bare file names without scheme or host, so code that uses
  // them cannot assume a complete URL.
  std::string clashSmallLogoUrl = "MobileClashLogoSmall.png";
  std::string shootoutsInGameLogoUrl = "CourseAssets_ShootoutInGameLogo.png";
  std::string shootoutsDialogLogoUrl = "CourseAssets_ShootoutDialogLogo.png";

  MobileConfig::GeneralSettings settings;
  MobileConfig::GraphicSettings graphics;
  MobileConfig::CacheManagerSettings cacheManagerSettings;
  MobileConfig::LowMemoryDevice lowMemoryDevice;
  MobileConfig::CrashReporting crashReporting;
  MobileConfig::LocationService locationService;
  MobileConfig::DynamicPermissionDef dynamicPermissionDef;
  std::optional<MobileConfig::SaveAccountPrompt> saveAccountPrompt;
  std::optional<MobileConfig::DeviceBindCreditGiveaway> bindCreditGiveAway;
  // Looked up by id in the repository, as is tracking; if an id occurs twice, the first entry is
  // used.
  std::vector<MobileConfig::Notification> notifications;
  std::vector<MobileConfig::Tracking> tracking;
  MobileConfig::URLDef urlDefs;
  std::optional<MobileConfig::CourseUnlockDate> courseUnlockDate;
  std::optional<MobileConfig::TiersNotAllowed> tiersNotAllowed;
  std::optional<MobileConfig::ThirdPartyAddons> thirdPartyAddons;
  std::optional<MobileConfig::EnabledGameModes> enabledGameModes;
  // Three states are possible: no list, an empty list and a filled one. Check for a value before
  // looping.
  std::optional<std::vector<MobileConfig::CountryClubPassDef>> ccPassDef;
  MobileConfig::SocialNetworkConfig socialNetwork;
  MobileConfig::PlatformGameService platformGameService;
  MobileConfig::PlatformSignInDef platformSignIn;
  MobileConfig::SkyTrak skyTrak;
  MobileConfig::PhigolfConfig phigolf;

  // Always present, but each equipment group inside it is optional and needs its own check.
  MobileConfig::EquipmentWeights equipmentWeights;
  MobileConfig::SlowMeterBoost slowMeterBoost;
  std::optional<MobileConfig::AutoTapVars> autoTapVars;
  std::optional<MobileConfig::CameraSelectionVars> cameraSelectionVars;
  MobileConfig::GlamourCamVars glamourCamVars;
  MobileConfig::FlagAssets flagAssets;
  std::vector<MobileConfig::LightingDef> lightingDefs;
  MobileConfig::DateEventsDef dateEventsDef;
  std::optional<MobileConfig::VersusFlags> versusFlags;
  std::optional<MobileConfig::FeaturedTournamentGroup> featuredTournamentGroup;
  MobileConfig::Multiplayer multiplayer;
  // Holds the coin rooms that GetRiskPoolIndexByValue searches. Without a configuration the list
  // is empty and each search gives -1.
  MobileConfig::SoftCurrency softCurrency;
  MobileConfig::VelmoraDR velMoraDriveRange;

  std::optional<MobileConfig::Advertisement> advertisement;
  std::optional<MobileConfig::InterstitialClient> interstitialClient;
  std::optional<MobileConfig::AdMediation> adMediation;
  std::optional<MobileConfig::PromoBundles> promoBundles;
  std::optional<MobileConfig::LevelUpBundles> levelUpBundles;
  std::optional<MobileConfig::StaticBundles> staticBundles;
  MobileConfig::WeeklyBonusSponsor weeklyBonusSponsor;

  // A new member also needs a line in this method; otherwise the file cannot set it and it keeps
  // its initial value.
  void Fields(XmlFields& f);
};
