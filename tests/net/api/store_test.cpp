// Special cases among the requests to the store API and the call router, as they are sent.
#include <gtest/gtest.h>

#include "net/OnlineTest.h"
#include "net/api/account/CaptchaCheckRequest.h"
#include "net/api/account/CheckProviderRequest.h"
#include "net/api/account/CustomImagesAllowedRequest.h"
#include "net/api/account/DeleteAccountRequest.h"
#include "net/api/account/DisableDeviceRequest.h"
#include "net/api/account/EchoRequest.h"
#include "net/api/account/ForgotPasswordRequest.h"
#include "net/api/account/GetAccountDisabledStatusRequest.h"
#include "net/api/account/GetProviderRequest.h"
#include "net/api/account/SignUpRequest.h"
#include "net/api/account/UploadProfileImageRequest.h"
#include "net/api/account/VerifyAuthTokenRequest.h"
#include "net/api/catalogue/GetActiveDepositPromotionsRequest.h"
#include "net/api/catalogue/GetAvailableInGameRequest.h"
#include "net/api/catalogue/GetBillboardsRequest.h"
#include "net/api/catalogue/GetBrandsRequest.h"
#include "net/api/catalogue/GetClubResaleValueRequest.h"
#include "net/api/catalogue/GetCoinGearItemsRequest.h"
#include "net/api/catalogue/GetFeaturedItemsRequest.h"
#include "net/api/catalogue/GetItemGroupItemByUserLevelRequest.h"
#include "net/api/catalogue/GetItemGroupItemRequest.h"
#include "net/api/catalogue/GetItemGroupParentRequest.h"
#include "net/api/catalogue/GetItemReplacementRequest.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/catalogue/GetItemReviewsRequest.h"
#include "net/api/catalogue/GetItemSetItemRequest.h"
#include "net/api/catalogue/GetItemsByBrandRequest.h"
#include "net/api/catalogue/GetItemsByCategoryRequest.h"
#include "net/api/catalogue/GetMultiItemRequest.h"
#include "net/api/catalogue/GetPromoRequest.h"
#include "net/api/catalogue/GetPromosRequest.h"
#include "net/api/catalogue/GetRelatedItemsRequest.h"
#include "net/api/catalogue/GetRentalCostRequest.h"
#include "net/api/catalogue/GetSetOfTheWeekRequest.h"
#include "net/api/catalogue/GetZazUrazBundlesRequest.h"
#include "net/api/clubs/CCClubLogoRequest.h"
#include "net/api/clubs/CCCourseCreateRequest.h"
#include "net/api/clubs/CCCreateTournamentRequest.h"
#include "net/api/clubs/CCGetAvailableCoursesRequest.h"
#include "net/api/clubs/CCGetAvailableImagesRequest.h"
#include "net/api/clubs/CCGetClubSettingsRequest.h"
#include "net/api/clubs/CCGetCourseSettingsRequest.h"
#include "net/api/clubs/CCGetSettingsRequest.h"
#include "net/api/clubs/CCGetVirtualCoursesRequest.h"
#include "net/api/clubs/CCUpdatePermissionsRequest.h"
#include "net/api/clubs/CCValidateClubNameRequest.h"
#include "net/api/clubs/CancelCountryClubPendingInvite.h"
#include "net/api/clubs/FindAutoJoinableClubs.h"
#include "net/api/clubs/FindCountryClubsRequest.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/clubs/GetCountryClubActivityRequest.h"
#include "net/api/clubs/GetCountryClubInviteList.h"
#include "net/api/clubs/GetCountryClubPendingList.h"
#include "net/api/clubs/GetCountryClubPlayerPendingInvitationsRequest.h"
#include "net/api/clubs/GetRandomCountryClubsRequest.h"
#include "net/api/clubs/GetRealCoursesRequest.h"
#include "net/api/clubs/SendCountryClubInviteRequest.h"
#include "net/api/inventory/EquipPlayerItemsRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/api/inventory/GetPlayerInventoryRequest.h"
#include "net/api/inventory/GetSellableItemsRequest.h"
#include "net/api/inventory/GetSingleInventoryIdsRequest.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RedeemCodeRequest.h"
#include "net/api/inventory/RefillItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"
#include "net/api/inventory/SaveEquipmentRequest.h"
#include "net/api/inventory/SellItemsRequest.h"
#include "net/api/players/BlockPlayerRequest.h"
#include "net/api/players/FindPlayersRequest.h"
#include "net/api/players/GetPlayerCategoryAwardsRequest.h"
#include "net/api/players/GetPlayerInfoRequest.h"
#include "net/api/players/GetPlayerStatsRequest.h"
#include "net/api/players/GetScoreHistoryRequest.h"
#include "net/api/tournaments/GetActiveBracketTournamentsRequest.h"
#include "net/api/tournaments/GetActiveCountryClubTournamentsRequest.h"
#include "net/api/tournaments/GetActiveReadyGoTournamentsRequest.h"
#include "net/api/tournaments/GetBracketTournamentRequest.h"
#include "net/api/tournaments/GetBracketTournamentScoresRequest.h"
#include "net/api/tournaments/GetMyActiveTounamentsRequest.h"
#include "net/api/tournaments/GetPastBracketTournamentsRequest.h"
#include "net/api/tournaments/GetPastBracketTournamentsSimpleRequest.h"
#include "net/api/tournaments/GetPastCountryClubTournamentsRequest.h"
#include "net/api/tournaments/GetPastReadyGoTournamentsRequest.h"
#include "net/api/tournaments/GetReadyGoTournamentRequest.h"
#include "net/api/tournaments/GetSpecificRecommendedTournamentsRequest.h"
#include "net/api/tournaments/GetTournamentCalendarRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/api/tournaments/GetTournamentLeaderboardExtRequest.h"
#include "net/api/tournaments/GetTournamentResultsRequest.h"
#include "net/api/tournaments/GetTournamentsSortedByRequest.h"

namespace {
// "/path?query body"
std::string Written(const ZazUrazRequest& request) {
  // A query without parameters becomes an empty text, so that the path stands alone. A request
  // without a body is shown as "(GET)", which keeps it apart from one whose body is merely empty:
  // that would end with the space. Most expectations below rely on this, because whether there is
  // a body is part of what they check.
  UriQueryBuilder query;
  request.AddQuery(query);
  return request.GetUrlPath() + query.ToString() + ' ' + request.GetBody().value_or("(GET)");
}
}  // namespace

TEST(AccountCalls, AreWrittenAsTheServerExpectsThem) {
  // Signing up has two forms. Without a provider the email and the password are sent, and the
  // device id is left out although it is set. With a provider its app and token take the place of
  // email and password, and the device id goes along. The values are escaped, so the "&" in the
  // password becomes %26 and can't begin a new field.
  SignUpRequest signUp;
  signUp.username = "Robin";
  signUp.email = "r@x.org";
  signUp.password = "a&b";
  signUp.deviceId = "D1";
  signUp.captcha = "C";
  EXPECT_EQ(Written(signUp), "/user username=Robin&email=r%40x.org&password=a%26b&captcha=C&requestCount=0");
  signUp.provider = "Google";
  signUp.providerApp = "App";
  signUp.providerToken = "T";
  EXPECT_EQ(
      Written(signUp),
      "/user username=Robin&provider=Google&providerApp=App&providerToken=T&deviceId=D1&captcha=C&requestCount=0");

  // Fields that were not filled in are still sent, with nothing after the "=". The spelling of the
  // names matters: this call says "deviceid", signing up says "deviceId", and deleting an account
  // says "deviceID".
  DisableDeviceRequest disable;
  disable.deviceId = "D1";
  EXPECT_EQ(Written(disable), "/user/disabledevice password=&captcha=&username=&deviceid=D1");

  // The request carries one proof of identity at a time. It begins with the password; SetDevice
  // replaces that with a provider and a device id; SetLogin then replaces the device id with a
  // token. Because the same object is used throughout, the expectations also show that nothing of
  // the previous proof is left behind.
  DeleteAccountRequest remove("C", "secret");
  EXPECT_EQ(Written(remove), "/user/deletion/request captcha=C&password=secret");
  remove.SetDevice("Google", "App", "D1");
  EXPECT_EQ(Written(remove), "/user/deletion/request captcha=C&provider=Google&providerApp=App&deviceID=D1");
  remove.SetLogin("Google", "App", "T");
  EXPECT_EQ(Written(remove), "/user/deletion/request captcha=C&provider=Google&providerApp=App&providerToken=T");

  ForgotPasswordRequest forgot("r@x.org");
  // The captcha is set from the beginning but is sent only once there is a username. With the
  // email alone it stays out of the body.
  forgot.captcha = "C";
  EXPECT_EQ(Written(forgot), "/user/forgotpassword email=r%40x.org");
  forgot.username = "Robin";
  EXPECT_EQ(Written(forgot), "/user/forgotpassword email=r%40x.org&username=Robin&captcha=C");

  // The email travels under the name "extra".
  EXPECT_EQ(Written(CaptchaCheckRequest("Robin", "r@x.org", "T")),
            "/auth/captcha/check identifier=Robin&extra=r%40x.org&token=T");
  // The slash in the provider's name becomes %2F, so that it stays one segment of the path. Calls
  // that have nothing to say in their body send "ignore=" instead, and so they don't count as GET
  // requests.
  EXPECT_EQ(Written(CheckProviderRequest("Face/book", "App", "T")), "/user/Face%2Fbook?app=App&token=T ignore=");
}

TEST(UploadProfileImageRequest, SendsTheFileWithItsKind) {
  const UploadProfileImageRequest upload("pixels", true, EncodedImageFormat::PNG);
  // The boundary in the header and the one in the body have to be the same text, or the receiver
  // can't split the parts. What follows the "=" in the content type is that boundary, and the test
  // looks for it in the body without knowing its value.
  const std::string type = upload.GetHeaders().at("Content-Type"), body = *upload.GetBody();
  EXPECT_EQ(type.find("multipart/form-data; boundary="), 0u);
  EXPECT_NE(body.find(type.substr(type.find('=') + 1)), body.npos);
  // The empty line between the part's headers and the pixels is required by the multipart format.
  // The image format decides both the ending of the file name and the content type.
  EXPECT_NE(body.find("name=\"image\"; filename=\"avatar.png\"\r\nContent-Type: image/png\r\n\r\npixels\r\n"),
            body.npos);
  // A plain form field gets a part of its own too, without a file name or a content type.
  EXPECT_NE(body.find("name=\"JexGenerated\"\r\n\r\n1\r\n"), body.npos);
}

TEST(CatalogueCalls, AreWrittenAsTheServerExpectsThem) {
  GetItemRequest item("JEX_CLUB/1");
  EXPECT_EQ(Written(item), "/zazuraz/item/JEX_CLUB%2F1 ignore=");
  // Flags that are off don't appear in the query at all, as the expectation above shows, and flags
  // that are on are written as 1. The flag of the next request behaves differently: it is sent
  // even when it is off, as the word "False" with a capital letter.
  item.includeReviews = item.includeRelatedItems = item.rollUpSets = item.returnParent = true;
  EXPECT_EQ(Written(item), "/zazuraz/item/JEX_CLUB%2F1?reviews=1&related=1&rollUpSets=1&returnParent=1 ignore=");
  EXPECT_EQ(Written(GetItemGroupItemRequest("A", false)), "/zazuraz/itemgroupitem/A?availableInGame=False ignore=");

  // Both kinds of id end up in one list, the game's ids before the GUIDs, although they are set
  // here the other way round. The commas that separate the ids stay as they are, but the "&"
  // inside "B&C" is escaped. The segments of a promo, further down, have their comma escaped as
  // well.
  GetMultiItemRequest several;
  several.itemIds = {Guid()};
  several.gameItemIds = {"A", "B&C"};
  EXPECT_EQ(Written(several), "/zazuraz/items?idList=A,B%26C,00000000-0000-0000-0000-000000000000 ignore=");

  GetBrandsRequest brands;
  EXPECT_EQ(Written(brands), "/zazuraz/brands ignore=");
  // The category is an optional segment at the end of the path and not a query parameter.
  brands.category = ItemCategory::Drivers;
  EXPECT_EQ(Written(brands), "/zazuraz/brands/Drivers ignore=");

  EXPECT_EQ(Written(GetFeaturedItemsRequest(Tier::Pro, 12)), "/zazuraz/items/featured/Pro/12 ignore=");
  // One of the calls with a fixed body of its own in place of "ignore=".
  EXPECT_EQ(Written(GetCoinGearItemsRequest()), "/zazuraz/items/coingear upgrades=1");
  // The segment None is sent by its name like the others; it doesn't mean an empty list.
  EXPECT_EQ(Written(GetPromoRequest("Home", {PlayerSegment::None, PlayerSegment::CasualLoner})),
            "/promo/Home?segments=None%2CCasualLoner ignore=");

  EXPECT_EQ(Written(GetItemSetItemRequest("A")), "/zazuraz/itemsetitem/A/parent ignore=");
  // Without a currency the query is missing completely, and with one it is added by name.
  EXPECT_EQ(Written(GetRelatedItemsRequest("A")), "/zazuraz/items/related/A ignore=");
  EXPECT_EQ(Written(GetRelatedItemsRequest("A", ItemCurrency::Credits)),
            "/zazuraz/items/related/A?currency=Credits ignore=");

  // Prefix and filter compete for the same segment of the path. With neither, the path ends in the
  // slash. The prefix is still set when the filter is added, and the filter wins. The prefix keeps
  // its spelling, as in "SkyTrak", but the filter Home is written in lower case.
  GetPromosRequest promos;
  EXPECT_EQ(promos.GetUrlPath(), "/promos/");
  promos.prefix = GetPromosRequest::PromoPrefix::SkyTrak;
  EXPECT_EQ(promos.GetUrlPath(), "/promos/SkyTrak");
  promos.filter = GetPromosRequest::PromoFilter::Home;
  EXPECT_EQ(promos.GetUrlPath(), "/promos/home");
}

TEST(InventoryCalls, AreWrittenAsTheServerExpectsThem) {
  PurchaseItemRequest purchase("A");
  // Sending a purchase a second time could buy the item twice.
  EXPECT_FALSE(purchase.isRepeatable);
  EXPECT_EQ(Written(purchase), "/zazuraz/item/A/purchase quantity=1&isInVelmoraGame=0&returnRecommendations=0");
  // The group key and `isInGame` are left out until they have been given a value. After that even
  // an empty key and a false flag are sent, as "groupKey=" and "isInGame=0". Code that wants to
  // leave them out must not assign a default.
  purchase.groupKey = "";
  purchase.isInGame = false;
  EXPECT_EQ(Written(purchase),
            "/zazuraz/item/A/purchase quantity=1&groupKey=&isInGame=0&isInVelmoraGame=0&returnRecommendations=0");

  // The same id twice is sent twice; the list isn't reduced to different items. In a body the
  // comma between ids becomes %2C.
  EXPECT_EQ(Written(SellItemsRequest({Guid(), Guid()})),
            "/zazuraz/items/sell items=00000000-0000-0000-0000-000000000000%2C00000000-0000-0000-0000-000000000000");
  // The two equipment calls have almost the same path. Saving everything ends in a slash with a
  // query behind it, and equipping a single item has neither.
  EXPECT_EQ(Written(SaveEquipmentRequest("B", "C,D")), "/zazuraz/items/equip/?topShop=1 ballId=B&clubIds=C%2CD");
  EXPECT_EQ(Written(EquipPlayerItemsRequest(ItemType::Bag, "B")), "/zazuraz/items/equip itemType=Bag&gameObjectId=B");
  EXPECT_EQ(Written(GetPlayerInventoryRequest()), "/zazuraz/items/inventory/?returnRecommended=0 (GET)");
  // Asking for another player's inventory puts the user id into a body, so the call stops being a
  // GET request. The item type becomes a path segment after the slash, which is there even without
  // a type.
  GetPlayerInventoryRequest other(7);
  other.itemType = ItemType::Club;
  other.topShop = true;
  EXPECT_EQ(Written(other), "/zazuraz/items/inventory/Club?topShop=1&returnRecommended=0 csUserId=7");
  // In a path a space becomes %20. In the query of the club search below it becomes "+", so the
  // two kinds of escaping can't be exchanged.
  EXPECT_EQ(Written(RedeemCodeRequest("a b/c")), "/campaign/a%20b%2Fc/redeem ignore=");
  EXPECT_EQ(Written(BlockPlayerRequest(BlockPlayerRequest::Type::Unblock, 7)), "/user/unblock blockedCsUserId=7");
}

TEST(ClubCalls, AreWrittenAsTheServerExpectsThem) {
  FindCountryClubsRequest find;
  // The name is escaped twice: first for XML, where "&" becomes "&amp;", and then for the address,
  // where that becomes "%26amp%3B". The order matters, because the other way round the percent
  // signs would be all that is left for the server to read. The empty country is sent, too.
  find.name = "A & B";
  find.count = 20;
  EXPECT_EQ(Written(find),
            "/countryclubs/find?name=A+%26amp%3B+B&country=&sort=TotalMembers&membersOnly=0&count=20 ignore=");

  CCUpdatePermissionsRequest permissions(7);
  // Each title is followed by a comma, the last one included: "Owner,Director,". Permissions
  // without a title are sent as empty fields, so the request describes the whole set and not just
  // the changes.
  permissions.approve = {CountryClubTitle::Owner, CountryClubTitle::Director};
  EXPECT_EQ(Written(permissions),
            "/countryclub/7/settings/permissions approve=Owner%2CDirector%2C&createTourney=&email=&invite=&superPass="
            "&message=&manageCourses=&publishCourses=");

  // One player and several players are invited through different paths, "invitation" and
  // "invitations", and with different field names. The constructor that is used decides between
  // them. The second form can also hold email addresses.
  EXPECT_EQ(Written(SendCountryClubInviteRequest("7")), "/countryclub/invitation/send inviteeCsUserId=7");
  EXPECT_EQ(Written(SendCountryClubInviteRequest({"7", "8"}, {"r@x.org"})),
            "/countryclub/invitations/send inviteeCsUserIds=7%2C8&inviteeEmails=r%40x.org");
  EXPECT_EQ(Written(CCClubLogoRequest(7, "eagle", "")), "/images/countryclub/7/logo selectedLogo=eagle&JexGenerated=1");
  EXPECT_EQ(Written(CancelCountryClubPendingInvite("I")), "/countryclub/invitation/cancel invitationid=I");
  // The count is sent in the query and again in the body, and the club's id in the path and in the
  // body. Without an argument the count is 50.
  EXPECT_EQ(Written(GetCountryClubActivityRequest(7)), "/countryclub/7/activity?count=50 countryClubId=7&count=50");
  EXPECT_EQ(Written(CCGetAvailableCoursesRequest(GameType::StrokePlay)),
            "/tournament/countryclub/courses gameType=StrokePlay");

  CountryClubCreateCourseData course;
  course.course.name = "Best";
  // All 18 holes are filled in, but the body names just the first nine, 0 to 8.
  for (int i = 0; i < 18; ++i) course.holes[i].emplace().hole.holeGuid = std::to_string(i);
  EXPECT_EQ(CCCourseCreateRequest(course).GetBody(), "name=Best&holes=0%2C1%2C2%2C3%2C4%2C5%2C6%2C7%2C8");
}

TEST(CCCreateTournamentRequest, SendsOnlyTheFieldsOfTheGameType) {
  ClubTournamentRound round;
  round.selectedCourse.code = "C";
  round.shotClockSelection.value = "0";
  CCCreateTournamentRequest request;
  request.name = "Cup";
  request.roundData = {round};
  // The bodies of both game types share this beginning and the end below; what differs between
  // them is written out in the expectations. The prefix "r1_" numbers the rounds from 1. The shot
  // clock value "0" that was set above shows up in neither body.
  const std::string begin =
      "isBracket=0&numberOfRounds=1&entryFee=&purse=&name=Cup&payoutRule=&prize=&tierCodes="
      "&startAtMidnight=0&useApparelBonus=0&r1_CourseCode=C";
  const std::string end = "&r1_AdvancedConditions=1&r1_CutlineType=None&r1_CutlineValue=";
  EXPECT_EQ(request.GetBody(), "gameType=StrokePlay&" + begin +
                                   "&r1_CourseMode=&r1_PlayType=&r1_Duration=&r1_customClubs=0&r1_TeeCode="
                                   "&r1_WindSpeed=&r1_GreenSpeed=" +
                                   end + "&r1_PinCode=");
  // The same request with nothing but another game type. The course mode, the tee and the pin are
  // now missing, names included, while fields that apply to both types stay even when they are
  // empty.
  request.gameType = GameType::SkillChallenge;
  EXPECT_EQ(request.GetBody(), "gameType=SkillChallenge&" + begin +
                                   "&r1_PlayType=&r1_Duration=&r1_customClubs=0&r1_WindSpeed=&r1_GreenSpeed=" + end);
}

TEST(CallRouterCalls, AreWrittenAsTheServerExpectsThem) {
  // The filter is a piece of XML inside a form value. Unescaped it reads
  // "<Type>Career</Type><Value>...</Value>", with a GUID as the value although none was given
  // here.
  EXPECT_EQ(GetPlayerStatsRequest(7, PlayerStatsCategory::Putting, StatsFilterType::Career).GetBody(),
            "csUserId=7&category=Putting&filter=%3CType%3ECareer%3C%2FType%3E%3CValue%3E"
            "00000000-0000-0000-0000-000000000000%3C%2FValue%3E");
  FindPlayersRequest find;
  // Escaped twice like the name in the club search: the apostrophe becomes "&apos;" and then
  // "%26apos%3B". Flags are written as words in lower case here, unlike the 0 and 1 of many store
  // calls.
  find.username = "R'n";
  EXPECT_EQ(find.GetBody(), "username=R%26apos%3Bn&tier=&country=&state=&onlinePlayersOnly=false&exactMatchOnly=false");
  GetTournamentLeaderboardExtRequest board("T", 20);
  EXPECT_EQ(board.GetBody(), "tournamentId=T&tier=Hack&numberOfItems=20");
  // The tier has a default and is sent unless it is switched off. With the user id it is the
  // reverse: it is missing until it is set.
  board.includeTier = false;
  board.csUserId = 7;
  EXPECT_EQ(board.GetBody(), "tournamentId=T&numberOfItems=20&csUserId=7");
  // The platform is added by the request itself, and so is the swing device in the calendar below.
  EXPECT_EQ(GetPastBracketTournamentsRequest(7, DateRangeFilter::Past7Days, true).GetBody(),
            "csUserId=7&onlyPlayerEntered=true&dateRange=Past7Days&platformId=google");
  EXPECT_EQ(GetTournamentCalendarRequest(TournamentType::SkillChallenge, 7, 20).GetBody(),
            "type=SkillChallenge&csUserId=7&numberOfItems=20&platformId=google&swingDeviceType=None");
}

// Adds nothing to the fixture but a name for its tests.
class StoreCalls : public OnlineTest {};

// The server refuses calls with names that it doesn't know.
TEST_F(StoreCalls, AreUnderstood) {
  SignIn();
  // The calls in the long list need ids of things that exist, so the test first fetches a driver,
  // the inventory and a sleeve of balls. These steps use ASSERT, because the lines after them
  // dereference the replies.
  const auto drivers = New<GetItemsByCategoryRequest>(ItemCategory::Drivers);
  Send(drivers);
  ASSERT_TRUE(drivers->response) << drivers->debugMessage;
  ASSERT_FALSE(drivers->response->items.empty());
  // The list holds items of a general type, and the cast gives null if the first one isn't a club.
  // The pointer doesn't own the item: it stays valid because `drivers` keeps the reply until the
  // end of the test.
  const auto* driver = dynamic_cast<const Item::Club*>(drivers->response->items.front().get());
  ASSERT_TRUE(driver);
  EXPECT_EQ(driver->clubType, "Driver");

  const auto inventory = New<GetPlayerInventoryRequest>();
  Send(inventory);
  ASSERT_TRUE(inventory->response) << inventory->debugMessage;
  ASSERT_FALSE(inventory->response->inventorySlots.empty());
  const InventorySlot& balls = inventory->response->inventorySlots.front();
  EXPECT_EQ(balls.slotType, EquipmentSlot::Balls);
  ASSERT_FALSE(balls.items.empty());
  EXPECT_TRUE(balls.items.front()->IsOwned());

  // Looked up by its code name. The reply then provides the GUID that most of the following calls
  // need.
  const auto sleeve = New<GetItemRequest>("JEX_BALL_STARLING");
  Send(sleeve);
  ASSERT_TRUE(sleeve->response) << sleeve->debugMessage;
  const auto starling = sleeve->response->item;

  // Some requests take the id as text and others as a GUID, so both forms of the driver's id are
  // used below.
  const std::string id = ToText(driver->id);
  // Has a variable of its own because its reply is looked at after the list.
  const auto bundles = New<GetZazUrazBundlesRequest>();
  const Guid tournament = FromText<Guid>("5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6301").value();
  // The same driver is rented, sold and given away in this list, so what the player owns
  // afterwards isn't a sound basis for further checks. The last expectation looks only at the
  // bundles.
  ExpectUnderstood({
      New<EchoRequest>(),
      New<VerifyAuthTokenRequest>(),
      New<CaptchaCheckRequest>("Robin", "", "T"),
      New<GetProviderRequest>(),
      New<GetAccountDisabledStatusRequest>(),
      New<CustomImagesAllowedRequest>(),
      New<GetItemRequest>(id),
      New<GetItemGroupItemRequest>(ToText(starling->id), true),
      New<GetItemGroupItemByUserLevelRequest>(starling->id, "Robin"),
      New<GetItemGroupParentRequest>(ToText(starling->id)),
      New<GetItemSetItemRequest>(id),
      New<GetRelatedItemsRequest>(id, ItemCurrency::Credits),
      New<GetItemReviewsRequest>(driver->id),
      New<GetItemsByBrandRequest>(driver->brandId),
      New<GetItemReplacementRequest>(id),
      New<GetSetOfTheWeekRequest>("breeze"),
      New<GetCoinGearItemsRequest>(),
      New<GetAvailableInGameRequest>(ToText(starling->id)),
      New<GetRentalCostRequest>(),
      New<GetClubResaleValueRequest>(),
      New<GetPromoRequest>("Home", std::vector{PlayerSegment::None}),
      New<GetPromosRequest>(),
      New<GetBillboardsRequest>(),
      bundles,
      New<GetActiveDepositPromotionsRequest>(),
      New<GetPlayerCategoryAwardsRequest>(1001, AwardCategory::Courses),
      New<GetPlayerInventoryItemsRequest>(),
      New<GetSingleInventoryIdsRequest>(),
      New<GetSellableItemsRequest>(true),
      New<RentItemRequest>(driver->id, ItemRentalDuration::Day7),
      New<RefillItemRequest>(starling->id),
      New<SellItemsRequest>(std::vector{driver->id}),
      New<GiftItemRequest>(driver->id, "Tamsin"),
      New<RedeemCodeRequest>("WELCOME"),
      New<GetClubPermissions>(std::vector<std::string>{"Invite"}),
      New<CCGetAvailableImagesRequest>(),
      New<CCValidateClubNameRequest>("Eagles"),
      New<CancelCountryClubPendingInvite>("I"),
      New<GetCountryClubActivityRequest>(7),
      New<GetCountryClubInviteList>(),
      New<GetCountryClubPendingList>(),
      New<GetCountryClubPlayerPendingInvitationsRequest>(),
      New<FindAutoJoinableClubs>(),
      New<FindCountryClubsRequest>(),
      New<CCGetVirtualCoursesRequest>(),
      New<GetRealCoursesRequest>(),
      New<CCGetCourseSettingsRequest>(),
      New<CCGetClubSettingsRequest>(301, true),
      New<CCGetAvailableCoursesRequest>(GameType::StrokePlay),
      New<GetTournamentResultsRequest>(),
      New<GetPastBracketTournamentsSimpleRequest>(DateRangeFilter::Past7Days, true),
      New<CCGetSettingsRequest>(301),
      New<FindPlayersRequest>(),
      New<GetPlayerInfoRequest>(1007),
      New<GetPlayerStatsRequest>(1007, PlayerStatsCategory::Putting, StatsFilterType::Career),
      New<GetScoreHistoryRequest>(1007, 10),
      New<GetRandomCountryClubsRequest>(CountryClubSortType::Name, true, 20),
      New<GetActiveBracketTournamentsRequest>(1007),
      New<GetActiveReadyGoTournamentsRequest>(1007),
      New<GetActiveCountryClubTournamentsRequest>(1007),
      New<GetPastBracketTournamentsRequest>(1007, DateRangeFilter::Past7Days, true),
      New<GetPastCountryClubTournamentsRequest>(1007, DateRangeFilter::Past7Days),
      New<GetPastReadyGoTournamentsRequest>(1007, DateRangeFilter::Past7Days, true),
      New<GetBracketTournamentRequest>(tournament, 1007),
      New<GetReadyGoTournamentRequest>(tournament, 1007),
      New<GetBracketTournamentScoresRequest>(tournament, 1007),
      New<GetMyActiveTounamentsRequest>(1007),
      New<GetSpecificRecommendedTournamentsRequest>(1007),
      New<GetTournamentCalendarRequest>(TournamentType::StrokePlay, 1007, 20),
      New<GetTournamentsSortedByRequest>(1007, 20),
      New<GetTournamentInfoRequest>(ToText(tournament), 1007),
      New<GetTournamentLeaderboardExtRequest>(ToText(tournament), 20),
  });
  EXPECT_EQ(bundles->response->starterBundles.at(0).items.size(), 2u);
}
