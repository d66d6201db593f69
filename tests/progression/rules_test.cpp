/*
 * Checks the rules behind goals, achievements, rewards and level-up offers by calling them
 * directly with small hand-made data. Most tests are tables of inputs and expected results, and
 * the input is either filled in field by field or parsed from short XML texts. Item rules look up
 * definitions by id in a shared repository, so a test adds the definitions it needs before it
 * calls the rule.
 */
#include <gmock/gmock.h>

#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/api/progression/GetPlayerAchievementProgressRequest.h"
#include "progression/achievements/AchievementsConfig.h"
#include "progression/goals/AllRewardsPanel.h"
#include "progression/goals/GoalRules.h"
#include "progression/levels/LevelUpOffers.h"
#include "progression/levels/LevelUpSpecs.h"
#include "progression/rewards/RewardLook.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "ui/ScreenTest.h"

namespace {
struct ProgressionRules : ScreenTest {};

std::vector<GoalsConfig::Milestone> MilestonesAt(std::initializer_list<int> stars) {
  std::vector<GoalsConfig::Milestone> milestones;
  for (const int required : stars) milestones.emplace_back().requiredStars = required;
  return milestones;
}

// The repository and the caller share the same object, so a test can still change the definition
// after it has been added.
std::shared_ptr<BallSetDef> DefineBall(const std::string& id, const std::string& objectType = "Ball") {
  const auto ball = std::make_shared<BallSetDef>();
  ball->id = id;
  ball->zazUrazData.objectType = objectType;
  EquipmentDefRepository::Add(ball);
  return ball;
}
}  // namespace

// With 65 stars and the 20 milestone claimed, the next one is 40, although the stars would already
// reach 60. Catching up concerns milestones claimed before a membership: a Plus member gets the
// one at 20, a player without membership nothing.
TEST_F(ProgressionRules, NextMilestoneDependsOnClaimsNotOnStars) {
  GoalsConfig goals;
  EXPECT_FALSE(goals.NextMilestone());
  goals.goalMilestones = MilestonesAt({20, 40, 60});
  goals.currentStars = 65;
  goals.claimedMilestone = 20;
  EXPECT_EQ(goals.NextMilestone()->requiredStars, 40);
  EXPECT_FALSE(goals.CatchUpMilestone(JexMembershipStatus::None));
  EXPECT_EQ(goals.CatchUpMilestone(JexMembershipStatus::Plus)->requiredStars, 20);
  // When everything is claimed, the last milestone remains the next one. It is not ready to
  // redeem, even though 65 stars exceed its 60.
  goals.claimedMilestone = 60;
  EXPECT_EQ(goals.NextMilestone()->requiredStars, 60);
  EXPECT_FALSE(goals.IsReadyToRedeem(*goals.NextMilestone(), 65));

  // The result runs from 0 to 1. Two milestones do not scroll at all, and far too many stars stop
  // at 1 instead of running past the end.
  EXPECT_EQ(AllRewardsPanel::ScrollAmount(MilestonesAt({20, 40}), 30), 0);
  const auto five = MilestonesAt({20, 40, 60, 80, 100});
  EXPECT_EQ(AllRewardsPanel::ScrollAmount(five, 0), 0);
  EXPECT_NEAR(AllRewardsPanel::ScrollAmount(five, 40), 0.353, 0.001);
  EXPECT_EQ(AllRewardsPanel::ScrollAmount(five, 500), 1);
}

TEST_F(ProgressionRules, GoalCreatesAMatchingGameSetup) {
  GetCourseListResponse courses;
  courses.courseData.emplace_back().courseId = "LARK";
  struct Case {
    std::vector<PlayerGoal::Replacement> settings;
    std::string holes;  // empty: no game
  };
  // Without a hole count a round has 18 holes, but a skill challenge has the front nine. With nine
  // holes, IsFront9 picks the half. A course missing from the list, or no settings at all, gives
  // no game.
  for (const auto& [settings, holes] :
       std::vector<Case>{{{{"CourseId", "LARK"}}, "full_18"},
                         {{{"CourseId", "LARK"}, {"HoleCount", "9"}, {"IsFront9", "True"}}, "front_9"},
                         {{{"CourseId", "LARK"}, {"HoleCount", "9"}, {"IsFront9", "false"}}, "back_9"},
                         {{{"CourseId", "LARK"}, {"GameType", "SkillChallenge"}}, "front_9"},
                         {{{"CourseId", "GONE"}, {"GameType", "SkillChallenge"}}, ""},
                         {{}, ""}}) {
    PlayerGoal goal;
    goal.replacements = settings;
    const auto request = GoalRules::CreateGameSetup(goal, courses);
    EXPECT_EQ(request ? request->holes : "", holes);
  }
}

TEST_F(ProgressionRules, LowScoresQualifyAndDirectPayersSkipOnlyTheLevel) {
  const auto config = ParseXml<AchievementsConfig>(R"(<achievements>
    <achievement id="BEST" tracking="Min" minLevel="10" minTier="Amateur">
      <levels><level id="1" progress="80"/><level id="2" progress="72"/></levels>
      <triggers><RoundScorePosted Course="A"/><TotalScoreUpdate Course="B"/><RoundComplete CoinRoom="500"/></triggers>
    </achievement></achievements>)");
  const auto& best = config.achievementDefs.at(0);
  // Lower is better here. With level 1 claimed, level 2 asks for 72, so 72 qualifies and 74 does
  // not. With both levels claimed, even 60 earns nothing more.
  const auto isReady = [&](int score, int claimed) {
    const AchievementProgress progress{"BEST", 0, score, claimed};
    return best.IsReadyToRedeem(&progress);
  };
  EXPECT_TRUE(isReady(72, 1));
  EXPECT_FALSE(isReady(74, 1));
  EXPECT_FALSE(isReady(60, 2));
  EXPECT_FALSE(best.IsReadyToRedeem(nullptr));
  // The course comes from TotalScoreUpdate, although another trigger with a course stands before
  // it.
  EXPECT_EQ(best.CourseId(), "B");
  EXPECT_EQ(best.CoinRoomEntryFee(), "500");

  // The tier is met, but a fresh player is below level 10 and so restricted. Paying directly lifts
  // the level rule alone: once the tier drops below Amateur, the restriction is back.
  Player player;
  player.tier = Tier::Amateur;
  EXPECT_TRUE(best.RestrictedByLevelOrTier(player));
  player.isDirectPayer = true;
  EXPECT_FALSE(best.RestrictedByLevelOrTier(player));
  player.tier = Tier::Hack;
  EXPECT_TRUE(best.RestrictedByLevelOrTier(player));
}

TEST_F(ProgressionRules, RewardTextDependsOnTheWidgetStyle) {
  using enum AttachmentType;
  using enum RewardLook::Style;
  struct Case {
    ItemInboxAttachment reward;
    RewardLook::Style style;
    // The expected modifier and description, joined by a bar; a side left blank means that the
    // style shows nothing there.
    std::string texts;
  };
  // Earned puts the number into the description, while Revealed keeps it apart. In a pack's id the
  // part after the underscore names the kind, so "GOLD_silver" becomes "Silver". A count of 1
  // takes the singular, and Completed shows no text at all.
  for (const auto& [reward, style, texts] :
       std::vector<Case>{{{AddCoins, "", 1500}, Earned, "|1,500 coins"},
                         {{AddCoins, "", 1500}, Revealed, "1,500|Coins"},
                         {{AddApparelPack, "GOLD_silver", 2}, Milestone, "2x Silver|Apparel pack"},
                         {{AddApparelPack, "plain", 2}, Revealed, "2|Apparel pack"},
                         {{AddItem, "JEX_SUPER_TICKET", 1}, Milestone, "1|Super pass"},
                         {{AddItem, "JEX_SUPER_TICKET", 3}, Milestone, "3|Super passes"},
                         {{AddItem, "JEX_SUPER_TICKET", 3}, Completed, "|"},
                         {{AddScratchers, "", 3}, Amount, "3|"}}) {
    const RewardLook look = RewardLook::Of(reward, style);
    EXPECT_EQ(look.modifier + "|" + look.description, texts);
  }
}

TEST_F(ProgressionRules, LevelListsEachItemOncePerModeAndToleratesBadData) {
  DefineBall("A");
  DefineBall("BAG", "Bag");
  DefineBall("SPEED_1", "Snack");
  DefineBall("APPLE", "Snack");
  // LevelData is XML inside an attribute, so each opening bracket is written as an entity. The
  // outer parse turns it back before the inner one starts.
  const auto read = [](const std::string& data) {
    return ParseXml<NewLevelMessage>("<e Level='3' LevelData='" + data + "'/>", "e");
  };
  const auto offers = LevelUpOffers::BuildLevelItemList(
      read(R"(&lt;level>&lt;unlocks>&lt;item id="A"/>&lt;item id="BAG"/>&lt;item id="SPEED_1"/>&lt;item id="APPLE"/>)"
           R"(&lt;item id="NONE"/>&lt;/unlocks>&lt;rentals>&lt;item id="A"/>&lt;/rentals>)"
           R"(&lt;coingear>&lt;item id="A"/>&lt;/coingear>&lt;/level>)"));
  std::string listed;
  for (const auto& offer : offers) listed += offer.id + ToText(int(offer.mode)) + " ";
  // Each entry is the id followed by the number of its mode. A appears once as an unlock and once
  // for rentals and coingear together. The bag, SPEED_1 and the undefined NONE are dropped, while
  // APPLE stays although it has the same type as SPEED_1.
  EXPECT_EQ(listed, "A2 APPLE2 A1 ");

  // Broken inner XML costs only the level data; the level number from the outer element survives.
  const auto broken = read("&lt;level");
  EXPECT_EQ(broken.level, 3);
  EXPECT_FALSE(broken.levelData);
}

TEST_F(ProgressionRules, ClubDistanceGainUsesThePlayersUnits) {
  const auto driver = std::make_shared<ClubDef>();
  driver->clubClass = "Driver";
  Item::Club offered;
  offered.distance = "250";
  // Compares anew on each call, so the second check sees the changed unit. Nothing with a distance
  // stands against the offer, so the whole distance is the gain: 250 yards are 228.6 metres, shown
  // as 229.
  const auto gain = [&] { return LevelUpSpecs::Compare(driver.get(), offered, Player()).attributes.at(0).text; };
  EXPECT_EQ(gain(), "+250.0");
  OptionsLogic::Options().unitMeasurement.Set(OptionsLogic::Unit::Metric);
  EXPECT_EQ(gain(), "+229.0") << "the gain should be the difference of the rounded distances in the store";
}

TEST_F(ProgressionRules, UnlimitedDurabilityIsNotComparedAsANumber) {
  using enum LevelUpSpecs::Verdict;
  const auto equipped = DefineBall("OLD");
  Player player;
  player.ballSetItems.emplace_back().id = "OLD";
  player.ballSetItems.back().isEquipped = true;
  struct Case {
    float offered, owned;
    LevelUpSpecs::Attribute shown;
  };
  // A durability of -1 means unlimited. If either side is unlimited, no difference is computed:
  // the offer shows "U" or its own plain value. Two finite values are subtracted, so 2 against 3.5
  // gives -1.5.
  for (const Case& c : {Case{-1, -1, {"-", BothUnlimited}}, Case{-1, 3, {"U", Better}}, Case{4, -1, {"4", Worse}},
                        Case{2, 3.5, {"-1.5", Worse}}, Case{3, 3, {"+0.0", Same}}}) {
    Item::Ball offered;
    offered.durability = c.offered;
    // Changes the definition that is already in the repository, which the player's equipped ball
    // refers to by the id "OLD".
    equipped->inventoryDisplay.durability = c.owned;
    EXPECT_EQ(LevelUpSpecs::Compare(equipped.get(), offered, player).attributes.at(2), c.shown) << c.shown.text;
  }
}
