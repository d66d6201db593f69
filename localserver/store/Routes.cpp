#include <algorithm>
#include <iterator>

#include "store/Accounts.h"
#include "store/Bag.h"
#include "store/Campaigns.h"
#include "store/Clubs.h"
#include "store/Pictures.h"
#include "store/Players.h"
#include "store/Shop.h"

namespace localserver {

namespace {

constexpr auto kNone = Token::None;
constexpr auto kAny = Token::Any;
constexpr auto kPlayer = Token::Player;
constexpr bool kAsks = true;

constexpr std::string_view kNothing = "ignore";  // the form of requests without parameters
constexpr std::string_view kPurchaseQuery = "equipped? rentals? topShop? returnRecommended?";

// If the sample data has a file for the path, it replaces the reply given here. The first matching line counts.
const Route kRoutes[] = {
    // Start and sign-in
    {"GET", "/gdpr", kNone, "", "", "<BoolResult><RC>0</RC><Bool>False</Bool></BoolResult>"},
    {"GET", "/ip", kAny, "", "", "127.0.0.1 127.0.0.1"},
    {"POST", "/echo", kAny, "", "id"},
    {"POST", "/auth/token", kNone, "", "id", "", GetToken, kAsks},
    {"POST", "/auth/protected", kAny, "", kNothing},
    {"POST", "/auth/captcha/check", kNone, "", "identifier extra token"},
    {"POST", "/auth/captcha/*", kNone, "", "identifier", "", GetCaptcha, kAsks},
    {"POST", "/auth/login", kNone, "", "username? email? password captcha attempts?", "", CheckLogin, kAsks},

    // Accounts and devices
    {"POST", "/user", kNone, "",
     "username email? password? provider? providerApp? providerToken? deviceId? providerID? captcha requestCount",
     "<SignupResponse><AccessToken/><UserUpdateData><Country>DE</Country><State/><RegistrationIp>127.0.0.1"
     "</RegistrationIp><UtcCreated>2026-01-01T00:00:00Z</UtcCreated></UserUpdateData></SignupResponse>",
     SignUp},
    {"POST", "/user/logout", kNone, "", kNothing, "", ForgetCookie},
    {"POST", "/user/devicelookup", kAny, "", "deviceId captcha", "", LookUpDevice, kAsks},
    {"POST", "/user/changedevice", kPlayer, "", "deviceId captcha", "", ChangeDevice},
    {"POST", "/user/recoverdevice", kAny, "",
     "deviceId captcha email? newPassword? provider? providerApp? providerToken? subscribeMarketing?", "",
     RecoverDevice},
    {"POST", "/user/upgradedevice", kAny, "",
     "deviceId email? oldPassword? newPassword? captcha provider? providerApp? providerToken?", "", UpgradeDevice},
    {"POST", "/user/disabledevice", kAny, "", "password captcha username deviceid", "", DisableDevice},
    {"POST", "/user/providers", kPlayer, "", kNothing, "", GetProviders, kAsks},
    {"POST", "/user/forgotpassword", kNone, "", "email username? captcha?", "", ForgotPassword},
    {"POST", "/user/deletion/request", kPlayer, "", "captcha password? provider? providerApp? deviceID? providerToken?",
     "", RequestDeletion},
    {"POST", "/user/deletion/revoke", kPlayer, "", kNothing, "", RevokeDeletion},
    {"GET", "/user/deletion/status", kAny, "", "", "<AccountBanStatusResult/>", GetDeletionStatus, kAsks},
    {"POST", "/user/block", kPlayer, "", "blockedCsUserId", "", BlockPlayer},
    {"POST", "/user/unblock", kPlayer, "", "blockedCsUserId", "", UnblockPlayer},
    {"POST", "/user/*/setpermissions", kNone, "", "app token"},
    {"POST", "/user/*", kNone, "app token id? username?", kNothing, "", SignInByProvider, kAsks},
    {"POST", "/images/user/avatar", kPlayer, "", "image JexGenerated", "", UploadPicture},
    {"GET", "/images/user/areCustomImagesAllowed", kPlayer, "", "", "<boolean>true</boolean>"},

    // Catalogue
    {"POST", "/zazuraz/item/*", kPlayer, "reviews? related? rollUpSets? returnParent?", kNothing, "", GetItem, kAsks},
    {"POST", "/zazuraz/item/*/replacement", kPlayer, "", kNothing, "", GetReplacement, kAsks},
    {"POST", "/zazuraz/itemgroupitem/*", kPlayer, "availableInGame", kNothing, "", GetGroupItem, kAsks},
    {"POST", "/zazuraz/itemgroupitem/*/userlevel/*", kPlayer, "", kNothing, "", GetGroupItemForLevel, kAsks},
    {"POST", "/zazuraz/itemgroupitem/*/parent", kPlayer, "", kNothing, "", GetGroupParent, kAsks},
    {"POST", "/zazuraz/itemgroupitem/*/refillable", kPlayer, "", kNothing, "", GetRefill, kAsks},
    {"POST", "/zazuraz/itemsetitem/*/parent", kPlayer, "", kNothing, "", GetSetParent, kAsks},
    {"POST", "/zazuraz/items", kPlayer, "idList", kNothing, "", GetItems, kAsks},
    {"POST", "/zazuraz/brands", kPlayer, "orderCutoff?", kNothing, "", GetBrands, kAsks},
    {"POST", "/zazuraz/brands/*", kPlayer, "orderCutoff?", kNothing, "", GetBrands, kAsks},
    {"POST", "/zazuraz/items/brand/*", kPlayer, "filter? sort? pageSize? pageIndex?", kNothing, "", GetItemsOfBrand,
     kAsks},
    {"POST", "/zazuraz/items/category/*", kPlayer,
     "filter? sort? pageSize? pageNumber? topshop thumbnails refreshCache?", kNothing, "", GetCategory, kAsks},
    {"POST", "/zazuraz/items/category/*/*", kPlayer,
     "filter? sort? pageSize? pageNumber? topshop thumbnails refreshCache?", kNothing, "", GetCategory, kAsks},
    {"POST", "/zazuraz/items/featured/*/*", kPlayer, "", kNothing, "", GetFeaturedItems, kAsks},
    {"POST", "/zazuraz/items/related/*", kPlayer, "currency?", kNothing, "", GetRelatedItems, kAsks},
    {"POST", "/zazuraz/reviews/*", kPlayer, "", kNothing, "", GetReviews, kAsks},
    {"POST", "/zazuraz/bundles", kPlayer, "", kNothing, "<Bundles/>", GetBundles, kAsks},
    {"POST", "/zazuraz/billboards", kPlayer, "", kNothing, "<BillboardList/>", GetBillboards, kAsks},
    {"POST", "/zazuraz/items/customclubs/*", kPlayer, "", kNothing, "", GetCustomClubs, kAsks},
    {"POST", "/zazuraz/items/coingear", kPlayer, "", "upgrades", "", GetCoinGear, kAsks},
    {"POST", "/zazuraz/setting/rentalcostpercentage", kNone, "", kNothing, "<ArrayOfRentalSettings/>"},
    {"POST", "/zazuraz/setting/clubresalepercentage", kNone, "", kNothing, "50"},
    {"POST", "/zazuraz/setting/SingleInventoryGameObjectIds", kPlayer, "", kNothing, "", GetSingleIds, kAsks},
    {"POST", "/promo/*", kPlayer, "segments", kNothing, ""},
    {"POST", "/promos/deposit", kPlayer, "", kNothing, "<ArrayOfActiveDepositPromotionData/>"},
    {"POST", "/promos/*", kPlayer, "", kNothing, "<ArrayOfPromoAssetWrapper/>"},
    {"POST", "/stats/player/awards/*", kPlayer, "userId", kNothing, "<ArrayOfAwardWrapper/>", GetAwards, kAsks},
    {"POST", "/campaign/*/redeem", kPlayer, "", kNothing, "", RedeemCampaignCode},

    // Buying and owning
    {"POST", "/zazuraz/item/*/purchase", kPlayer, "",
     "quantity groupKey? autoEquip? isInGame? nodeId? isInVelmoraGame returnRecommendations", "<ItemList/>", Purchase},
    {"POST", "/zazuraz/item/*/rent", kPlayer, "", "duration promoType currency returnRecommendations", "<ItemList/>",
     Rent},
    {"POST", "/zazuraz/itemgroupitem/*/refill", kPlayer, "", "isInGame nodeId? groupKey?", "", Refill},
    {"POST", "/zazuraz/items/sell", kPlayer, "", "items", "", Sell},
    {"POST", "/zazuraz/item/*/gift", kPlayer, "", "recipient quantity groupKey? message? returnRecommendations",
     "<ItemList/>", Gift},
    {"POST", "/zazuraz/item/*/gift/countryclub", kPlayer, "", "groupKey", "", GiftToClub},
    {"POST", "/zazuraz/items/equip/", kPlayer, "topShop", "ballId clubIds", "", Equip},
    {"POST", "/zazuraz/items/equip", kPlayer, "", "itemType gameObjectId", "", EquipOne},
    {"POST", "/zazuraz/items/sellable", kPlayer, "notEquipped", kNothing, "", GetSellableItems, kAsks},
    {"GET", "/zazuraz/items/inventory/*", kPlayer, kPurchaseQuery, "", "", GetSlots, kAsks},
    {"POST", "/zazuraz/items/inventory/*", kPlayer, "equipped? rentals? topShop? returnRecommended? userID?",
     "ignore? csUserId?", "", GetOwnedItems, kAsks},

    // Country clubs, their tournaments and courses
    {"POST", "/countryclubs/findautojoin", kPlayer, "sampleSize", kNothing, "", FindJoinableClubs, kAsks},
    {"POST", "/countryclubs/find", kPlayer, "name country sort membersOnly count", kNothing, "", FindClubs, kAsks},
    {"POST", "/countryclub/validatename", kPlayer, "", "clubName", "", CheckClubName, kAsks},
    {"POST", "/countryclub/create", kPlayer, "", "captcha clubName", "", CreateClub},
    {"POST", "/countryclub/transfer", kPlayer, "", "captcha receiver autoAccept?", "", TransferClub},
    {"POST", "/countryclub/autojoin", kPlayer, "", kNothing, "", JoinAnyClub},
    {"POST", "/countryclub/quit", kPlayer, "", kNothing, "", QuitClub},
    {"POST", "/countryclub/availableimages", kPlayer, "", kNothing, "", ListClubImages, kAsks},
    {"POST", "/countryclub/permissions/check", kPlayer, "", "permissions", "", CheckPermissions, kAsks},
    {"POST", "/countryclub/invitations/friends", kPlayer, "", kNothing, "", GetInvitableFriends, kAsks},
    {"POST", "/countryclub/invitations/pending", kPlayer, "", kNothing, "", GetSentInvitations, kAsks},
    {"POST", "/countryclub/invitations/playerpending", kPlayer, "", kNothing, "", GetOwnInvitations, kAsks},
    {"POST", "/countryclub/invitations/send", kPlayer, "", "inviteeCsUserIds? inviteeEmails? message?", "",
     SendInvitations},
    {"POST", "/countryclub/invitation/send", kPlayer, "", "inviteeCsUserId message?", "", SendInvitations},
    {"POST", "/countryclub/invitation/cancel", kPlayer, "", "invitationid", "", CancelRequest},
    {"POST", "/countryclub/courses/virtual", kPlayer, "", "noCache", "", GetVirtualCourses, kAsks},
    {"POST", "/countryclub/courses/virtual/create", kPlayer, "", "name holes", "", CreateCourse},
    {"POST", "/countryclub/courses/virtual/*/update", kPlayer, "", "name holes", "", UpdateCourse},
    {"POST", "/countryclub/courses/virtual/*/delete", kPlayer, "", "captcha", "", DeleteCourse},
    {"POST", "/countryclub/courses/real", kPlayer, "", "excludeHoles", "<ArrayOfRealCourse/>"},
    {"POST", "/countryclub/member/*/update", kPlayer, "", "title", "", UpdateMember},
    {"POST", "/countryclub/member/*/remove", kPlayer, "", "captcha message?", "", RemoveMember},
    {"POST", "/countryclub/*/members/active", kPlayer, "", kNothing, "", CountActiveMembers, kAsks},
    {"POST", "/countryclub/*/activity", kPlayer, "count", "countryClubId count", "<ArrayOfCCActivityMessage/>"},
    {"POST", "/countryclub/*/join", kPlayer, "", "countryClubId", "", JoinNamedClub},
    {"POST", "/countryclub/*/close", kPlayer, "", "captcha", "", CloseClub},
    {"POST", "/countryclub/*/message", kPlayer, "", "message", "", UpdateClubMessage},
    {"POST", "/countryclub/*/settings/recruiting", kPlayer, "", "looking message?", "", UpdateRecruiting},
    {"POST", "/countryclub/*/settings/permissions", kPlayer, "",
     "approve createTourney email invite superPass message manageCourses publishCourses", "", UpdatePermissions},
    {"POST", "/images/countryclub/*/logo", kPlayer, "", "logo? selectedLogo? selectedHeader? JexGenerated", "",
     UpdateClubLogo},
    {"POST", "/tournament/countryclub/settings", kPlayer, "", kNothing, "<CCTourneySettings/>"},
    {"POST", "/tournament/countryclub/clubsettings", kPlayer, "", "includeAssets csClubId", "",
     GetClubTournamentSettings, kAsks},
    {"POST", "/tournament/countryclub/courses", kPlayer, "", "gameType isBracket? includeVirtual? includeReal?", "",
     GetTournamentCourses, kAsks},
    {"POST", "/tournament/countryclub/create", kPlayer, "",
     "gameType isBracket numberOfRounds entryFee purse name description? teeMarker? flagImage? payoutRule "
     "globalDuration? trophy? prize tierCodes startAtMidnight useApparelBonus r*",
     "", CreateClubTournament},
    {"POST", "/tournamentresults/player/top", kPlayer, "", kNothing, "<PlayerTournamentResult/>", GetTournamentResult,
     kAsks},
    {"POST", "/tournaments/brackets/past", kPlayer, "dateRange entered", kNothing, "", ListPastBrackets, kAsks},
};

bool Fits(std::string_view pattern, std::string_view path) {
  while (!pattern.empty() && !path.empty()) {
    const auto step = pattern.substr(0, pattern.find('/', 1)), taken = path.substr(0, path.find('/', 1));
    if (step != "/*" ? step != taken : taken == "/..") return false;
    pattern.remove_prefix(step.size());
    path.remove_prefix(taken.size());
  }
  return pattern.empty() && path.empty();
}

}  // namespace

const Route* FindRoute(std::string_view method, std::string_view path) {
  const auto found = std::find_if(std::begin(kRoutes), std::end(kRoutes),
                                  [&](const Route& route) { return route.method == method && Fits(route.path, path); });
  return found == std::end(kRoutes) ? nullptr : &*found;
}

}  // namespace localserver
