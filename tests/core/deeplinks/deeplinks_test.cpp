/*
 * Checks which link object an address, an achievement or a player goal leads to. Addresses pass
 * through GetDeepLinkForURL, whose result is cast to the expected class, so a wrong kind of link
 * fails just like a missing one. Tables of cases cover the variants of tournament and store
 * addresses. Achievements and goals are looked up by their type, and the session or the goal's
 * replacements may decide on a more specific screen.
 */
#include <gtest/gtest.h>

#include "clubs/CountryClubDeepLinks.h"
#include "engine/object/World.h"
#include "events/EventDeepLinks.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "net/transport/ClientSession.h"
#include "options/OptionsDeepLink.h"
#include "play/game/GameDeepLinks.h"
#include "shop/StoreDeepLinks.h"
#include "tournaments/TournamentHomeDeepLink.h"

using namespace DeepLinkFactory;

namespace {
struct DeepLinks : testing::Test {
  World world;
  template <class Link>
  static Link Get(const std::string& url) {
    const auto link = std::dynamic_pointer_cast<Link>(GetDeepLinkForURL(url));
    EXPECT_TRUE(link) << url;
    // Returning a default link after a failure lets the remaining cases run instead of following a
    // null pointer.
    return link ? *link : Link();
  }
};
}  // namespace

TEST_F(DeepLinks, OpenTournaments) {
  // The scheme is optional, and whatever stands before the last "://" is ignored.
  for (const char* url : {"zuzu://tourney/123", "tournament/123", "a://b://tourney/123"}) {
    EXPECT_EQ(Get<TournamentHomeDeepLink>(url).tournamentId, "123");
  }
  using Category = TournamentHomeDeepLink::Category;
  struct Case {
    const char* url;
    Category type;
    bool allowFTE;
  };
  // An unknown name still opens the tournaments, just without a category. Of these cases, only the
  // one with a further part after "limited" sets allowFTE.
  const Case cases[] = {
      {"tourneys/Ready-Go-Events", Category::ReadyGo, false},
      {"tourneys/my-tournament-brackets", Category::Bracket, false},
      {"tourneys/limited", Category::LimitedTime, false},
      {"tourneys/limited/CTTH", Category::LimitedTime, true},
      {"tourneys/x", Category::None, false},
  };
  for (const Case& c : cases) {
    const auto link = Get<TournamentHomeDeepLink>(c.url);
    EXPECT_EQ(link.type, c.type) << c.url;
    EXPECT_EQ(link.allowFTE, c.allowFTE) << c.url;
  }
}

TEST_F(DeepLinks, OpenTheStore) {
  const std::string id = "6f9619ff-8b86-d011-b42d-00cf4fc964ff";
  // The braces around the id are accepted but are not part of the result.
  EXPECT_EQ(ToText(Get<ZazUrazDeepLink>("zazuraz/item/{" + id + "}").id), id);
  // Text that is no such id is kept as the object's name, and the case of "item" does not matter.
  EXPECT_EQ(Get<ZazUrazDeepLink>("zazuraz/ITEM/driver").gameObjectId, "driver");
  struct Case {
    const char* url;
    TopShopDeepLink section;
    ItemCategory category;
  };
  // The last part selects both the section and the category. "Clubs" opens its section at the
  // drivers, while "putters" opens the same section at another category.
  const Case cases[] = {
      {"zazuraz", TopShopDeepLink::None, ItemCategory::None},
      {"zazuraz/items/x/Balls", TopShopDeepLink::Balls, ItemCategory::Balls},
      {"zazuraz/items/x/Deals", TopShopDeepLink::Recommended, ItemCategory::None},
      {"zazuraz/items/x/Clubs", TopShopDeepLink::Clubs, ItemCategory::Drivers},
      {"zazuraz/items/x/putters", TopShopDeepLink::Clubs, ItemCategory::Putters},
  };
  for (const Case& c : cases) {
    const auto link = Get<ZazUrazDeepLink>(c.url);
    EXPECT_EQ(link.startLink, c.section) << c.url;
    EXPECT_EQ(link.category, c.category) << c.url;
  }
  EXPECT_EQ(Get<ZazUrazDeepLink>("zazuraz/items/x/ZuzuGear/velmora").brand, ZazUrazDeepLink::Brand::Velmora);
}

TEST_F(DeepLinks, RejectInvalidAddresses) {
  // The first word depends on case, a tournament needs its id, and a trailing slash spoils an
  // otherwise valid "Options".
  for (const char* url : {"", "Tourney/123", "tourney", "Options/", "nowhere", "WinnersCircle"}) {
    EXPECT_EQ(GetDeepLinkForURL(url), nullptr) << url;
  }
  // The check is inside Get; the returned copy is not needed.
  Get<OptionsDeepLink>("Options");
}

TEST_F(DeepLinks, OpenTheScreenForAGoalOrAchievement) {
  // No shootout is active yet, so the achievement leads to the general play menu. Once the session
  // knows an id, the same achievement opens that shootout.
  EXPECT_TRUE(std::dynamic_pointer_cast<TopMenuPlayDeepLink>(GetAchievementDeepLinkType("FINALIST")));
  ClientSession::Instance().activeShootoutId = "7";
  const auto shootout = std::dynamic_pointer_cast<ShootoutDeepLink>(GetAchievementDeepLinkType("FINALIST"));
  ASSERT_TRUE(shootout);
  EXPECT_EQ(shootout->shootoutId, "7");

  const auto club = std::dynamic_pointer_cast<CountryClubsDeepLink>(GetAchievementDeepLinkType("CLASH_ROUNDS"));
  ASSERT_TRUE(club);
  EXPECT_FALSE(club->allowFTE);

  // Builds a goal with a single replacement, as the link depends only on the type and on such a
  // pair.
  const auto goal = [](const char* type, const char* key, const char* value) {
    PlayerGoal one;
    one.goalType = type;
    one.replacements = {{key, value}};
    return GetGoalDeepLinkType(one);
  };
  // Without a room among the replacements the player gets the selection; with one, the link goes
  // to that room.
  EXPECT_TRUE(std::dynamic_pointer_cast<CoinRoomSelectionDeepLink>(goal("DAILY_WIN_COIN_GAME", "", "")));
  EXPECT_TRUE(std::dynamic_pointer_cast<CoinRoomDeepLink>(goal("DAILY_WIN_COIN_GAME", "CoinRoom", "50")));
  const auto course = std::dynamic_pointer_cast<SinglePlayerCourseGameTypeDeepLink>(
      goal("DAILY_PLAY_STROKE_PLAY_ROUND", "CourseId", "KIOC"));
  ASSERT_TRUE(course);
  EXPECT_EQ(course->courseId, "KIOC");
  // An unknown type gives null, so callers must check before opening it.
  EXPECT_EQ(goal("unknown", "", ""), nullptr);
}
