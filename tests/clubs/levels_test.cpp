/*
 * Checks how club levels, texts and the leaderboard order are worked out from data built in
 * memory. The benefit tests copy one base level and change a few fields, since benefits come from
 * comparing two levels. Tests of displayed wording build English first, because the strings they
 * expect are in that language.
 */
#include <gtest/gtest.h>

#include "clubs/CountryClubData.h"
#include "clubs/chat/CC_ChatMessageEntry.h"
#include "clubs/info/ClubForum.h"
#include "clubs/info/CountryClubActivityHelper.h"
#include "clubs/levels/LevelBenefits.h"
#include "clubs/old/CC_InfoBenefitsPanel.h"
#include "clubs/old/CC_InfoLeaderboardsPanel.h"
#include "clubs/tools/ranks/ClubPermissions.h"
#include "core/strings/StringTable.h"
#include "engine/object/World.h"

namespace {
using Level = CountryClubBenefitsConfig::Level;

struct English {
  World world;
  English() { StringTable::SetLanguageByCode("en"); }
};

Level Third() {
  Level level;
  level.id = 3;
  level.memberLimit = 36;
  level.freeTournaments = 1;
  level.paidTournaments = 5;
  level.superPassCount = 2;
  level.courseBuilderCurrencyAward = 1;
  level.ccXpBonusPercent = 3;
  return level;
}

TEST(ClubLevels, ListOnlyNewBenefits) {
  using enum LevelBenefit::RewardType;
  const Level third = Third();
  // Without a previous level, the passes, the player XP entry and both tournament counts are
  // listed, but not the club XP bonus of 3 or the builder award of 1.
  EXPECT_EQ(LevelBenefit::NewAt(third, nullptr),
            (std::vector<LevelBenefit>{{CCPasses, 2}, {PlayerXP, 0}, {Tournaments, 1, 5}}));
  Level fourth = third;
  EXPECT_TRUE(LevelBenefit::NewAt(fourth, &third).empty());
  fourth.superPassCount = fourth.courseBuilderCurrencyAward = 0;  // less is no benefit
  fourth.freeRuvizuDid = true;
  EXPECT_EQ(LevelBenefit::NewAt(fourth, &third), (std::vector<LevelBenefit>{{RuvizuDid}}));
  // Passes rise from 2 to 3, club XP from 3 to 4 and free tournaments from 1 to 2. The last entry
  // carries the paid count 5 too, although that is unchanged.
  fourth.superPassCount = 3;
  fourth.ccXpBonusPercent = 4;
  fourth.freeTournaments = 2;
  EXPECT_EQ(LevelBenefit::NewAt(fourth, &third),
            (std::vector<LevelBenefit>{{CCPasses, 3}, {ClubXP, 4}, {RuvizuDid}, {Tournaments, 2, 5}}));
}

TEST(ClubLevels, TableShowsTheDifferencesToThePreviousLevel) {
  English texts;
  const Level third = Third();
  Level sixth = third;
  sixth.id = 6;
  // The previous level comes first here but second in NewAt. A new id alone gives no row.
  EXPECT_TRUE(CC_BenefitsEntry::BenefitsOf(&third, sixth).empty());
  sixth.personalXpBonusPercent = 2;
  sixth.ccXpBonusPercent = 9;  // only one bonus is shown, first the members'
  sixth.editTournamentTeesEnabled = sixth.freeDoraVez = true;
  sixth.courseBuilderCurrencyAward = 4;
  // The builder row shows the gain, 4 - 1 = 3, and not the new total.
  EXPECT_EQ(CC_BenefitsEntry::BenefitsOf(&third, sixth),
            (std::vector<CC_BenefitsEntry::Benefit>{
                {"With a club pass", "+2 % XP a round"}, {"", "Your own tees"}, {"", "Course builders: 3"}}));
}

TEST(ClubLevels, ProgressStaysBetweenZeroAndHundredPercent) {
  English texts;
  CountryClubData club;
  // 1125 lies 12.5 % of the way and 1375 lies 37.5 %, so the expected 12 and 38 mean that halves
  // go to the even number. Equal bounds, as in the last row, leave nothing to divide by and have
  // to count as full.
  const struct {
    std::int64_t experience, begins, ends;
    const char* percent;
  } cases[] = {{1125, 1000, 2000, "12 %"},
               {1375, 1000, 2000, "38 %"},
               {900, 1000, 2000, "0 %"},
               {2600, 1000, 2000, "100 %"},
               {5000, 5000, 5000, "100 %"}};
  for (const auto& [experience, begins, ends, percent] : cases) {
    club.experience = experience;
    club.currentLevelMinXP = begins;
    club.nextLevelMinXP = ends;
    EXPECT_EQ(club.LevelProgressText(), percent) << experience;
  }
}

TEST(ClubTexts, ParseLinksForumPathsAndTitles) {
  CountryClubActivityHelper activity;
  activity.ParseElements("[Okoro](user:1011) has won [Spring Cup](tourney:77)!");
  EXPECT_EQ(activity.text, (std::vector<std::string>{" has won ", "!"}));
  EXPECT_EQ(activity.GetLabelForType("tourney"), "Spring Cup");
  EXPECT_EQ(activity.GetLinkForType("user")->data, "1011");
  EXPECT_FALSE(activity.GetLinkForType("club"));
  EXPECT_EQ(activity.GetTextAtIndex(2), "");

  EXPECT_EQ(ClubForum::PathOf("My Club"), "%2Fclubs%2Fmy_club%2Fforum%2Fdefault.aspx");
  EXPECT_EQ(ClubPermissions::Parse("Owner,Director,Baron,"),
            (ClubPermissions::Titles{CountryClubTitle::Owner, CountryClubTitle::Director}));
}

TEST(ClubTexts, ShowTheAgeOfAChatMessage) {
  English texts;
  // Units are cut off, not rounded: 7199 s is one second short of two hours and still gives 1 h.
  const std::pair<int, const char*> cases[] = {
      {-50, "just now"}, {59, "just now"}, {60, "1 min ago"}, {7199, "1 h ago"}, {90'000, "1 d ago"}};
  for (const auto& [seconds, text] : cases) {
    EXPECT_EQ(CC_ChatMessageEntry::GetTimeStamp(TimeSpan::FromSeconds(seconds)), text) << seconds;
  }
}

TEST(ClubBoard, DescendingOrderAlsoReversesEqualClubs) {
  std::vector<ClubLeaderboardEntry> clubs(3);
  clubs[0].name = "A", clubs[1].name = "B", clubs[2].name = "C";
  clubs[0].level = clubs[1].level = 4, clubs[2].level = 2;
  const auto order = [&](CC_InfoLeaderboardsPanel::ColumnType column, bool ascending) {
    CC_InfoLeaderboardsPanel::SortClubs(clubs, column, ascending);
    return clubs[0].name + clubs[1].name + clubs[2].name;
  };
  using enum CC_InfoLeaderboardsPanel::ColumnType;
  // By rising level the clubs are C, A, B; turning that round gives B, A, C, so the tied A and B
  // swap too.
  EXPECT_EQ(order(CC_InfoLeaderboardsPanel::ColumnType::Level, false), "BAC");
  EXPECT_EQ(order(Clubname, true), "ABC");
}
}  // namespace
