#include <cmath>
#include <gmock/gmock.h>
#include <pugixml.hpp>

#include "localserver/RawClient.h"

using testing::HasSubstr;

namespace {

class LocalServerShop : public testing::Test {
 protected:
  void Enter(const std::string& name, const std::string& password) {
    client.SignIn(name, password);
    client.token = client.Store("/auth/token", "id=").body;
  }
  static pugi::xml_document Parse(const RawReply& reply) {
    pugi::xml_document document;
    EXPECT_TRUE(document.load_string(reply.body.c_str())) << reply.body;
    return document;
  }
  RawReply Buy(const std::string& id, const std::string& choice = "quantity=1&autoEquip=1") {
    return client.Store("/zazuraz/item/" + id + "/purchase", choice + "&isInVelmoraGame=0&returnRecommendations=0");
  }
  int Credits() {
    const RawReply profile =
        client.Game(kGameServer, "GetProfile",
                    R"("UserId":"Robin","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0")");
    return Parse(profile).select_node("//@Credits").attribute().as_int();
  }
  int PriceOf(const std::string& id) {
    return Parse(client.Store("/zazuraz/item/" + id, "ignore=")).select_node("//Item/Price").node().text().as_int();
  }
  std::string Equipped(const char* slot) {
    const auto inventory = Parse(client.StoreGet("/zazuraz/items/inventory/?equipped=1&topShop=1&returnRecommended=0"));
    const std::string path = "//InventorySlot[SlotType='" + std::string(slot) + "']//GameObjectID";
    return inventory.select_node(path.c_str()).node().child_value();
  }

  LocalServer server;
  RawClient client{server};
};

TEST_F(LocalServerShop, EveryPlaceOfTheBagHoldsSomething) {
  for (const auto& [name, password] : {std::pair("Robin", "green18"), std::pair("Casey", "first9")}) {
    Enter(name, password);
    for (const char* slot : {"Balls", "Putter", "Irons", "Driver", "LobWedge", "SandWedge", "Wood", "Hybrid"}) {
      EXPECT_NE(Equipped(slot), "") << slot << " of " << name;
    }
  }
}

TEST_F(LocalServerShop, ChecksOwnershipLevelAndBalance) {
  Enter("Robin", "green18");
  EXPECT_THAT(client.Store("/zazuraz/items/category/Drivers?topshop=1&thumbnails=0", "ignore=").body,
              HasSubstr("<GameObjectID>JEX_12_01_Driver</GameObjectID>"));
  EXPECT_EQ(Buy("JEX_12_01_Driver").status, 200);
  EXPECT_EQ(Equipped("Driver"), "JEX_12_01_Driver");
  EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body, HasSubstr("Credits=\"3300\""));
  EXPECT_EQ(Buy("JEX_12_01_Driver").headers.at("warning"), "API:ZazUraz_PlayerAlreadyOwns");
  EXPECT_EQ(Buy("NOTHING").headers.at("warning"), "API:ZazUraz_ItemNotFound");

  Enter("Casey", "first9");
  EXPECT_EQ(Buy("JEX_12_01_Driver").headers.at("warning"), "API:ZazUraz_PlayerLevelInvalid");
  EXPECT_EQ(Buy("JEX_TICKET", "quantity=999").headers.at("warning"), "API:ZazUraz_InsufficientCredits");
}

TEST_F(LocalServerShop, ChargesForTheChosenOptionAndQuantity) {
  Enter("Robin", "green18");
  const struct {
    const char *id, *choice;
    int price;
    const char* refusal = "";
  } cases[] = {
      {"JEX_TICKET_OPTION_SET", "quantity=1&groupKey=5+passes", 175},
      {"JEX_BALL_LAGOON_OPTION_SET", "quantity=3&groupKey=Green", 330},
      {"JEX_BALL_LAGOON_OPTION_SET", "quantity=1&groupKey=Mauve", 0, "API:ZazUraz_GroupItemNotFound"},
      {"JEX_BALL_LAGOON_OPTION_SET", "quantity=-1", 0, "API:ZazUraz_QuantityInvalid"},
      {"JEX_BREEZE_Driver", "quantity=2", 0, "API:ZazUraz_QuantityInvalid"},
      {"JEX_SOVEREIGN_Driver", "quantity=1", 0, "API:ZazUraz_ItemCannotBePurchased"},
  };
  for (const auto& [id, choice, price, refusal] : cases) {
    const int before = Credits();
    EXPECT_EQ(Buy(id, choice).headers["warning"], refusal) << id << " " << choice;
    EXPECT_EQ(before - Credits(), price) << id << " " << choice;
  }
}

TEST_F(LocalServerShop, SalePriceStillAppliesIfTheSaleEndsDuringPayment) {
  Enter("Robin", "green18");
  const auto offer = Parse(client.Store("/zazuraz/item/JEX_RIDGE_Wood", "ignore="));
  const int left = offer.select_node("//SecondsRemaining").node().text().as_int(), price = PriceOf("JEX_RIDGE_Wood");
  server.LetTimePass(left + 20);
  ASSERT_GT(PriceOf("JEX_RIDGE_Wood"), price);
  const int before = Credits();
  Buy("JEX_RIDGE_Wood");
  EXPECT_EQ(before - Credits(), price);
}

TEST_F(LocalServerShop, CourseBuildersAreSoldOnlyToClubMembers) {
  Enter("Robin", "green18");
  EXPECT_EQ(Buy("JEX_COURSEBUILDER", "quantity=1").headers["warning"], "API:CountryClub_NotMember");
}

TEST_F(LocalServerShop, ARentedClubIsCheaperToKeep) {
  Enter("Robin", "green18");
  EXPECT_EQ(PriceOf("JEX_12_01_Driver"), 900);
  client.Store("/zazuraz/item/JEX_12_01_Driver/rent",
               "duration=Day1&promoType=None&currency=Credits&returnRecommendations=0");
  EXPECT_EQ(PriceOf("JEX_12_01_Driver"), 720);
  const int beforeGift = Credits();
  client.Store("/zazuraz/item/JEX_12_01_Driver/gift", "recipient=Tamsin&quantity=1&returnRecommendations=0");
  EXPECT_EQ(beforeGift - Credits(), 900) << "the discount is for the renter alone";
  const int before = Credits();
  Buy("JEX_12_01_Driver");
  EXPECT_EQ(before - Credits(), 720);
}

TEST_F(LocalServerShop, AnExpiringMembershipIsDiscountedAlsoAsAGift) {
  const std::string membership = "/zazuraz/item/JEX_PLUS_MEMBER_OPTION_SET";
  for (const auto& [name, price] : {std::pair("Mira", 2500), std::pair("Mats", 2000)}) {  // 200 days are left, or three
    Enter(name, "member12");
    const auto listed = Parse(client.Store(membership, "ignore="));
    EXPECT_EQ(listed.select_node("/ItemWrapper/Item/Price").node().text().as_int(), price) << name;
    EXPECT_EQ(listed.select_node("//ItemGroupItem/Price").node().text().as_int(), price) << name;
    const auto held = Parse(client.Store("/zazuraz/item/JEX_PLUS_MEMBER-1_YEAR", "ignore="));
    EXPECT_STREQ(held.select_node("/ItemWrapper/Item/ID").node().child_value(),
                 listed.select_node("/ItemWrapper/Item/ID").node().child_value());
    client.Store(membership + "/gift", "recipient=Tamsin&quantity=1&groupKey=1+Year&returnRecommendations=0");
    EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body,
                HasSubstr("Credits=\"" + std::to_string(9000 - price) + "\""));
  }
}

TEST_F(LocalServerShop, TheLowerMembershipWaitsForTheHigherOne) {
  constexpr int day = 24 * 3600;
  Enter("Mira", "member12");
  const auto running = [&] {
    const auto profile = Parse(client.Game(
        kGameServer, "GetProfile",
        R"("UserId":"Mira","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0","IncludeInventory":"1")"));
    const auto memberships = profile.select_nodes("//powerUpDef");
    EXPECT_EQ(memberships.size(), 1u) << "only one membership should be active at a time";
    const auto membership = memberships.first().node();
    const double days = double(membership.attribute("expires").as_llong() -
                               profile.first_child().attribute("UtcServerTime").as_llong()) /
                        1000 / day;
    return std::pair(std::string(membership.attribute("id").value()), std::lround(days));
  };
  using Membership = std::pair<std::string, long>;
  const std::string plus = "JEX_PLUS_MEMBER-1_YEAR", premier = "JEX_PREMIER_MEMBER-1_YEAR";
  EXPECT_EQ(running(), Membership(plus, 200));
  Buy(premier, "quantity=1");
  EXPECT_EQ(running(), Membership(premier, 365));
  Buy(plus, "quantity=1");  // has the same effect as a gift
  EXPECT_EQ(running(), Membership(premier, 365));
  const auto inbox = [&] { return client.Game(kGameServer, "GetItemInboxContent", "").body; };
  EXPECT_THAT(inbox(), HasSubstr("Plus membership on hold"));

  server.LetTimePass(364 * day);
  EXPECT_EQ(running(), Membership(premier, 1));
  EXPECT_EQ(std::pair(PriceOf(plus), PriceOf(premier)), std::pair(2500, 4000))
      << "only the membership that expires soon should have the renewal price";
  client.Game(kGenericRouter, "GetEvents", "");
  server.LetTimePass(3 * day);
  EXPECT_THAT(client.Game(kGenericRouter, "GetEvents", "").body, HasSubstr(plus))
      << "the client should get an event about the Plus membership";
  EXPECT_EQ(running(), Membership(plus, 563));
  EXPECT_THAT(inbox(), testing::AllOf(HasSubstr("Your Plus membership is on"), Not(HasSubstr("membership on hold"))));
  EXPECT_EQ(std::pair(PriceOf(plus), PriceOf(premier)), std::pair(2500, 4000))
      << "the renewal price should still apply after the membership has expired";

  Enter("Milo", "member12");  // whose Premier has run out
  Buy(plus, "quantity=1");
  EXPECT_EQ(PriceOf(premier), 4000)
      << "an expired Premier membership should keep its renewal price after a Plus purchase";
}

TEST_F(LocalServerShop, PreviousClubsReturnWhenARentalExpires) {
  Enter("Robin", "green18");
  const auto rent = [&](const std::string& id) {
    EXPECT_EQ(client
                  .Store("/zazuraz/item/" + id + "/rent",
                         "duration=Day1&promoType=None&currency=Credits&returnRecommendations=0")
                  .status,
              200);
    client.Store("/zazuraz/items/equip", "itemType=Club&gameObjectId=" + id);
  };
  const auto inBag = [&] {
    const auto inventory = Parse(client.Game(kGameServer, "GetInventory", ""));
    std::vector<std::string> ids;
    for (const auto& club : inventory.select_nodes("//ClubIds/e[@IsInBag='true']/@ClubId"))
      ids.push_back(club.attribute().value());
    return ids;
  };
  const auto save = [&](std::vector<std::string> ids, const std::string& without) {
    std::string list;
    for (const std::string& id : ids) list += id == without ? "" : id + ";";
    client.Game(
        kGameServer, "SaveBag",
        R"("BagId":"","BallId":"Jex_Ball_Default","ClubIds":")" + list + R"(","ReplaceClubIds":"","BagSetNumber":"")");
  };
  const auto play = [&] {
    return AttributeOf(
        client.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=1;Hole=1")"),
        "ERR");
  };
  using testing::Contains;
  using testing::Not;
  Buy("JEX_BREEZE_Driver");  // better than the first driver
  rent("JEX_12_01_Driver");
  save(inBag(), "JEX_08_01_4H");
  rent("JEX_12_01_4H");
  EXPECT_EQ(play(), "0");
  server.LetTimePass(25 * 3600);
  EXPECT_EQ(play(), "3") << "a game should not start with expired rental clubs";
  EXPECT_EQ(Equipped("Driver"), "JEX_BREEZE_Driver");
  EXPECT_THAT(inBag(), Contains("JEX_12_01_Driver"))
      << "the expired club should stay in the bag until the player has been informed";

  save({"JEX_08_01_Putter", "JEX_08_01_5I", "JEX_08_01_3W", "JEX_08_01_SW", "JEX_08_01_LW"}, "");
  EXPECT_THAT(inBag(), testing::AllOf(Contains("JEX_BREEZE_Driver"), Not(Contains("JEX_12_01_Driver"))));
  EXPECT_THAT(inBag(), Not(Contains(testing::HasSubstr("4H"))))
      << "no hybrid should be in the bag, as before the rental";
  EXPECT_EQ(play(), "0");

  const auto before = inBag();
  rent("JEX_12_01_Driver");
  const auto packed = inBag();
  server.LetTimePass(25 * 3600);
  save(packed, "");  // by a client that hasn't noticed the end of the rental
  EXPECT_THAT(inBag(), testing::UnorderedElementsAreArray(before));
}

TEST_F(LocalServerShop, OnlyBetterClubsAreRecommended) {
  Enter("Robin", "green18");
  const auto recommended = [&] {
    const auto inventory = Parse(client.StoreGet("/zazuraz/items/inventory/?topShop=1&returnRecommended=1"));
    return std::string(
        inventory.select_node("//InventorySlot[SlotType='Irons']/RecommendedItem/GameObjectID").node().child_value());
  };
  EXPECT_EQ(recommended(), "JEX_BREEZE_IRON_SET");
  client.Store("/zazuraz/item/JEX_SOVEREIGN_IRON_SET/rent",
               "duration=Day7&promoType=None&currency=Coins&returnRecommendations=0");
  client.Store("/zazuraz/items/equip", "itemType=Club&gameObjectId=JEX_SOVEREIGN_IRON_SET");
  EXPECT_EQ(recommended(), "JEX_GALE_IRON_SET");
}

TEST_F(LocalServerShop, RentedClubsAreNotRecommended) {
  Enter("Robin", "green18");
  const auto driver = [&] {
    const auto list = Parse(client.Store("/zazuraz/items/category/Recommended?topshop=1&thumbnails=0", "ignore="));
    return std::string(list.select_node("//Item[Category='Drivers']/GameObjectID").node().child_value());
  };
  const std::string best = driver();
  ASSERT_NE(best, "");
  client.Store("/zazuraz/item/" + best + "/rent",
               "duration=Hour2&promoType=Rental&currency=Credits&returnRecommendations=0");
  EXPECT_EQ(driver(), "");
}

TEST_F(LocalServerShop, SupportsRentingGiftingAndSelling) {
  Enter("Robin", "green18");
  const auto rent = [&](const char* duration) {
    return client.Store("/zazuraz/item/JEX_12_01_Driver/rent", "duration=" + std::string(duration) +
                                                                   "&promoType=None&currency=Credits"
                                                                   "&returnRecommendations=0");
  };
  const auto give = [&](const char* name) {
    return client.Store("/zazuraz/item/JEX_12_01_Driver/gift",
                        "recipient=" + std::string(name) + "&quantity=1&returnRecommendations=0");
  };
  EXPECT_EQ(rent("Day9").headers.at("warning"), "API:ZazUraz_DurationInvalid");
  EXPECT_EQ(rent("Day1").status, 200);
  EXPECT_THAT(client.Store("/zazuraz/item/JEX_12_01_Driver", "ignore=").body, HasSubstr("RentalSecondsRemaining"));
  EXPECT_EQ(Buy("JEX_12_01_Driver", "quantity=1").status, 200) << "buying a rented club should be possible";
  EXPECT_EQ(rent("Day1").headers.at("warning"), "API:ZazUraz_PlayerAlreadyOwnsOrRents");
  EXPECT_THAT(client.Store("/zazuraz/items/sell", "items=JEX_12_01_Driver,NOTHING").body,
              HasSubstr("<Count>1</Count><Amount>450</Amount>"));
  EXPECT_EQ(give("Nobody").headers.at("warning"), "API:ZazUraz_PlayerNotFound");
  EXPECT_EQ(give("Tamsin").status, 200);
  EXPECT_EQ(give("Tamsin").headers.at("warning"), "API:ZazUraz_RecipientAlreadyOwns");
}

TEST_F(LocalServerShop, AGiftWaitsInTheInboxAndIsCollectedOnce) {
  Enter("Casey", "first9");
  RawClient giver{server};
  giver.SignIn("Robin", "green18");
  giver.token = giver.Store("/auth/token", "id=").body;
  ASSERT_EQ(giver
                .Store("/zazuraz/item/JEX_BALL_PEBBLE/gift",
                       "recipient=Casey&quantity=2&message=Enjoy&returnRecommendations=0")
                .status,
            200);
  const auto balls = [&] {
    const auto profile = Parse(client.Game(
        kGameServer, "GetProfile",
        R"("UserId":"Casey","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0","IncludeInventory":"1")"));
    return profile.select_node("//e[@BallId='JEX_BALL_PEBBLE']/@BallCount").attribute().as_int();
  };
  EXPECT_EQ(balls(), 0);

  const auto inbox = Parse(client.Game(kGameServer, "GetItemInboxContent", ""));
  const std::string id =
      R"("GameEntityId":")" + std::string(inbox.select_node("//@gameEntityId").attribute().value()) + '"';
  EXPECT_THAT(
      client.Game(kGenericRouter, "GetEvents", "").body,
      testing::AllOf(HasSubstr(R"(Code="172" count="1")"), HasSubstr("Enjoy"), HasSubstr(R"(userName="Robin")")));
  for (int time = 0; time < 2; ++time) client.Game(kGameServer, "CollectItemInboxReward", id);
  EXPECT_EQ(balls(), 24);
}

TEST_F(LocalServerShop, FindsItemsByIdAndByGameObjectId) {
  Enter("Robin", "green18");
  const auto pass = Parse(client.Store("/zazuraz/item/Jex_TICKET", "ignore="));
  const std::string id = pass.select_node("//Item/ID").node().child_value();
  EXPECT_THAT(client.Store("/zazuraz/item/" + id, "ignore=").body,
              HasSubstr("<GameObjectID>JEX_TICKET</GameObjectID>"));
}

}  // namespace
