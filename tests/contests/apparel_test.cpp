/*
 * Tests worn apparel sets, sponsor packs and the world's random luck against the sample data. The
 * fixture loads its own world for each test and works on the player Casey. PutOn changes what the
 * player owns and wears and LevelOfSet reads the resulting bonus, while Open returns what a pack
 * gave. Within a test, changes add up, so the order of the steps matters.
 */
#include <gmock/gmock.h>
#include <map>
#include <set>

#include "Paths.h"
#include "common/Xml.h"
#include "world/Gear.h"

namespace localserver {

struct Apparel : testing::Test {
  std::vector<std::string> Sponsors() const {
    std::vector<std::string> codes;
    for (const auto sponsor : rules.Pieces().parent().child("sponsorDefs").children())
      codes.emplace_back(sponsor.attribute("code").value());
    return codes;
  }
  // Compares with the sponsor's code exactly; pieces that belong to another sponsor or to none are
  // left out.
  std::set<std::string> PiecesOf(const std::string& sponsor) const {
    std::set<std::string> codes;
    for (const auto piece : rules.Pieces().children()) {
      if (piece.attribute("sponsor").value() == sponsor) codes.insert(piece.attribute("code").value());
    }
    return codes;
  }
  // The piece's slot decides which field of the worn gear is written, so putting on another piece
  // of the same slot replaces the earlier one. The level is set on the player's own copy, after
  // AddGear has added it.
  void PutOn(const std::string& code, int level) {
    const auto piece = rules.Pieces().find_child_by_attribute("code", code.c_str());
    AddGear(world, player, code, 0);
    Set(FindGear(world, player, code), "Level", level);
    Set(profile.child("EquippedGear"), std::string(piece.attribute("slot").value()) + "Code", code);
  }
  // Returns 0 when no bonus applies, because a missing attribute reads as 0. The id that the call
  // fills in is not needed here.
  int LevelOfSet() {
    std::string id;
    return BonusesOfWornSet(world, player, id).attribute("levelRequirement").as_int();
  }
  // Opens a pack, and returns the number of cards of each piece.
  std::map<std::string, int> Open(const std::string& code) {
    pugi::xml_document pack;
    OpenPack(world, player, code, pack.append_child("SponsorPack"));
    std::map<std::string, int> cards;
    // Quantities are summed, so a piece listed in two items still gives one total.
    for (const auto item : pack.first_child().child("GearItems").children())
      cards[item.attribute("GearCode").value()] += item.attribute("Quantity").as_int();
    return cards;
  }

  // The order of these members matters: the rules and the player come from the world, and the
  // profile comes from the player.
  World world{sourceFolder / "sample"};
  const GearRules rules{world};
  Player& player = *world.FindByName("Casey");
  pugi::xml_node profile = player.profile.first_child();
};

TEST_F(Apparel, SetBonusDependsOnTheLowestPiece) {
  for (const std::string& sponsor : Sponsors()) {
    SCOPED_TRACE(sponsor);
    // The world is shared by all rounds of this loop, so each sponsor's pieces replace those left
    // on by the one before.
    for (const std::string& code : PiecesOf(sponsor)) PutOn(code, 4);
    const int highest = LevelOfSet();
    EXPECT_EQ(highest, sponsor == "Meadow" ? 1 : 3);
    // Relies on each sponsor's shoes having the sponsor's code plus "Shoes" as their code.
    PutOn(sponsor + "Shoes", 1);
    EXPECT_EQ(LevelOfSet(), 1);
    PutOn("DefaultShoes", 1);
    EXPECT_EQ(LevelOfSet(), 0) << "four pieces should give no bonus";
    PutOn(sponsor + "Shoes", 4);
    PutOn("ChampionCap", 1);
    EXPECT_EQ(LevelOfSet(), highest) << "the champion's cap should complete any set without lowering its level";
  }
}

TEST_F(Apparel, PacksHoldThePromisedCardsAndEventuallyEveryPiece) {
  std::set<std::string> all{"ChampionCap"};
  // Each pack must hold six different pieces with five cards each, 30 cards in all. The result is
  // the union of the pieces seen.
  const auto openMany = [&](int packs) {
    std::set<std::string> seen;
    for (int i = 0; i < packs; ++i) {
      const auto cards = Open("JEX_APPAREL_PACK_PLATINUM");
      EXPECT_THAT(cards, testing::SizeIs(6));
      EXPECT_THAT(cards, testing::Each(testing::Pair(testing::_, 5)));
      for (const auto& [code, count] : cards) seen.insert(code);
    }
    return seen;
  };
  for (const std::string& sponsor : Sponsors()) {
    Set(profile, "ActiveSponsorCode", sponsor);
    auto pieces = PiecesOf(sponsor);
    all.insert(pieces.begin(), pieces.end());
    pieces.insert("ChampionCap");
    // Equality checks two things: six packs bring out each piece of the sponsor and the champion's
    // cap, and no piece of another sponsor turns up.
    EXPECT_EQ(openMany(6), pieces);
  }
  Set(profile, "ActiveSponsorCode", "");
  Set(profile, kSponsorReputation, 100000);
  EXPECT_EQ(openMany(20), all) << "without a sponsor, packs should hold the pieces of all sponsors";
}

TEST_F(Apparel, LuckFollowsItsProbability) {
  int wins = 0;
  for (int i = 0; i < 5000; ++i) wins += world.IsLucky(0.1);
  // The mean is 5000 * 0.1 = 500 and the standard deviation about 21, so a margin of 100 makes a
  // chance failure very rare.
  EXPECT_NEAR(wins, 500, 100);
  // Outcomes listed here are used in order and override the probability: 0 still wins and 1 still
  // loses.
  world.orderedLuck = {true, false};
  EXPECT_TRUE(world.IsLucky(0));
  EXPECT_FALSE(world.IsLucky(1));
}

}  // namespace localserver
