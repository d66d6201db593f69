#pragma once
#include "contests/Contests.h"
#include "contests/Rules.h"

namespace localserver {

// Two weekly contests between clubs: for the experience that members earn, and for the week's goal. The entrants are
// the members, grouped by club.
extern const ContestRules kClubExperienceRules, kClubGoalRules;

enum class ClubBoard { Goal, Experience };

// Null if there is no record of that week.
const Contest* FindClubWeek(const World& world, ClubBoard board, int weeksAgo = 0);
// The goal of that week. The goals in the table take turns.
pugi::xml_node WeeklyGoalOf(const Contest& week);

// A member who changes clubs starts from zero.
void CountForClub(World& world, ClubBoard board, const Player& member, int score);

// The player's results of last week, until the client has shown them: the reply to "GetCCLeaderboardResults". In a new
// world, the prizes of the sample data's last week are already paid.
pugi::xml_node ClubWeekNewsOf(const World& world, Player& player);

struct ClubRow {
  std::string name;
  int csId = 0, level = 1;  // of a club, or of a member
  int place = 0;
  long long score = 0;
  std::vector<Prize> prizes;
};
std::vector<ClubRow> RankClubs(const World& world, const Contest& week);
std::vector<ClubRow> RankMembers(World& world, const Contest& week, const std::string& club);

// Adds a member's credits to the prize for the club's best member.
void AddClubPrize(World& world, ClubBoard board, const std::string& club, int credits);

}  // namespace localserver
