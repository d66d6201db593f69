#pragma once
#include <string>
#include <vector>

// Settings keys other than player options. Don't correct their spelling: existing files use them.
namespace PlayerPrefsKey {
using Key = const char*;

// Sign-in. The values are secrets that belong only in the settings file.
inline constexpr Key AutoLoginCookie = "login.cookie";
inline constexpr Key SocialLoginId = "login.socialId";  // user id on the social network, for the saved sign-in
inline constexpr Key AppleUserId = "AppleUserId";       // user id at the other platform's sign-in
inline constexpr Key AndroidGUID = "login.androidguid";
inline constexpr Key NotedUserId = "login.notedUserId";        // owner of the stored clothes, consent and devices
inline constexpr Key OptionsUserId = "login.optionsUserId";    // owner of the swing meter options; kept after sign-out
inline constexpr Key UnBindedPlayer = "UnbindedPlayer";        // 1: the account belongs to this device alone
inline constexpr Key SaveAccountPrompt = "SaveAccountPrompt";  // 0: the player doesn't want to be asked again
inline constexpr Key DisplaySavePrompt = "DisplaySavePrompt";  // 1: it is time to ask
inline constexpr Key DisplaySavePromptLevel = "DisplaySavePromptLevel";  // level at which the prompt was due

// Installation and start
inline constexpr Key FirstInstall = "first.install";
inline constexpr Key FirstInstallTime = "first.install.time";
inline constexpr Key BundleVersion = "BundleVersion";  // version whose reminders are scheduled
inline constexpr Key appRatingSessionStartTime = "appRatingSessionStartTime";
inline constexpr Key AndroidReviewVersion = "android.ReviewVersion";

// The platform's services
inline constexpr Key GooglePlayRefused = "google.play.refused";
inline constexpr Key GooglePlayAutoAuthenticate = "google.play.auto.authenticate";
inline constexpr Key GameCenterRefused = "game.center.refused";
inline constexpr Key GameCenterAutoAuthenticate = "game.center.auto.authenticate";
inline constexpr Key GCMRegistrationId = "google.registrationid";  // the push token: a secret
inline constexpr Key StorageWritesDeclined = "dynaperm.StorageWritesPermanentlyDeclined";
inline constexpr Key urlCachePurgeRequired = "cache.purgeRequired";

// Language
inline constexpr Key savedLanguageCode = "language.savedLanguageCode";  // last choice on this device
inline constexpr Key InitialLanugageSelection = "InitialLanugageSelection";

// Menus, prompts, first steps
inline constexpr Key FTEShown = "FTE";  // the tutorial of older versions was played
inline constexpr Key FirstTimeInMainMenu = "FirstTimeInMainMenu";
inline constexpr Key LoginPromptShown = "LoginPromptShownPlayerPref";
inline constexpr Key ConsecutiveDayBonusCount = "ConsecutiveDayBonusCount";  // followed by the player's csUserId
inline constexpr Key ConsecutiveDayBonusLoginDate = "ConsecutiveDayBonusLoginDate";  // the same
inline constexpr Key FacebookPermissionSkipAmount = "FacebookPermissionSkipAmount";
inline constexpr Key RateAppLaunchCount = "RateAppLaunchCount";
inline constexpr Key LastTimeRateAppShown = "LastTimeRateAppShown";
inline constexpr Key LastLevelUpTime = "LastLevelUp";
inline constexpr Key PurchasedApparelStarterBundle = "purchasedApparelStarterBundle";

// The display
inline constexpr Key CustomFullscreen = "screen.customFullscreen";
inline constexpr Key CustomScreenWidth = "screen.customScreenWidth";
inline constexpr Key CustomScreenHeight = "screen.customScreenHeight";
inline constexpr Key EngineDisplayFix = "screen.displayFix";

// Store, gear, gifts
inline constexpr Key headWearCount = "apparel.headwearCount";  // number of items that the player has seen
inline constexpr Key shirtCount = "apparel.shirtCount";
inline constexpr Key pantsCount = "apparel.pantsCount";
inline constexpr Key gloveCount = "apparel.gloveCount";
inline constexpr Key footWearCount = "apparel.footwearCount";
inline constexpr Key ownedGearItems = "apparel.owned";
inline constexpr Key giftBallDate = "gifting.giftBallDate";
inline constexpr Key TopShopFilter = "topshop.gifting";         // the filter's tip was shown
inline constexpr Key LastChanceRentals = "rental.lastChances";  // rentals already offered again at a discount

// Clubs, events, games with others
inline constexpr Key ClubChatReadDate = "cc.chatreaddatelong";
inline constexpr Key ClubRequestDate = "clubrequestdate";
inline constexpr Key DontShowCCGoalsInfo = "DontShowCCGoalsInfo";  // the club's goals needn't be explained again
inline constexpr Key lastPlayedRoom = "coingame.lastPlayedRoom";
inline constexpr Key lastSponsorCode = "sponsor.lastSponsorCode";
inline constexpr Key lastSponsorActivationDate = "sponsor.lastSponsorActivationDate";
inline constexpr Key gameWithSponsorQuestion = "sponsor.gameWithQuestion";  // last game that asked about a sponsor
inline constexpr Key WinnersCircle = "winnerscircleevents";
inline constexpr Key CancelledRematchGameID = "CancelledRematchGameID";

// Swing devices
inline constexpr Key SwingDevice = "SwingDevice";
inline constexpr Key SkyTrakDeviceSSID = "SkyTrakDeviceSSID";
inline constexpr Key SkyTrakCookie = "SkyTrakCookie";  // a secret
inline constexpr Key SkyTrakUserStartUpOptIn = "SkyTrakUserStartUpOptIn";
inline constexpr Key PhigolfUserId = "phigolf.userId";
inline constexpr Key phiZuzuRealClub = "phigolf.realclub";
inline constexpr Key phiZuzuAutoPutt = "phigolf.autoputt";
inline constexpr Key phiZuzuShowAvatar = "phigolf.showAvatar";
inline constexpr Key phiZuzuLeftHanded = "phigolf.lefthanded";  // written by older versions

// Keys per coin room or ad placement
std::string GetCoinRoomEndGamePromptHidden(const std::string& room);
std::string GetCoinRoomEndGamePromptViews(const std::string& room);
std::string GetAdViewLimitDataViews(const std::string& placement);  // a list of dates
std::string GetAdViewLimitDataSkips(const std::string& placement);

// One-time facts about the player, named as in `PlayerProgression`
inline constexpr Key MigratedPlayerProgression_V1 = "tip.MigratedPlayerProgression_V1";
inline constexpr Key ApparelPackProgressionFixUp = "ApparelPackProgressionFixUp";
inline constexpr Key StarterPackBundlePurchased = "StarterPackBundlePurchased";
inline const std::vector<std::string> PlayerProgressionMigrate_V1;  // keys that the first migration moves: none
}  // namespace PlayerPrefsKey
