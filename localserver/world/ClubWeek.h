#pragma once
#include "contests/Contests.h"
#include "contests/Rules.h"

// The clubs' week: what members bring their club in it, and how often they do what the week's goal asks for. Each is a
// contest whose entrants are the members, in the group of their club.
extern const ContestRules kClubExperienceRules, kClubGoalRules;

enum class ClubBoard { Goal, Experience };

// None: the server doesn't remember that week. Ends with the present one.
const Contest* FindClubWeek(const World& world, ClubBoard board, int weeksAgo = 0);
// What the present week asks for, or that of another week. The table has several, which take turns.
pugi::xml_node WeeklyGoalOf(const Contest& week);

// Who changes the club begins anew there.
void CountForClub(World& world, ClubBoard board, const Player& member, int score);

// How the last week has ended for the player, until they have seen it: the answer to "GetCCLeaderboardResults". When
// the world begins, those whom the sample lets play in it have had their prizes, but not the news.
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

// A member's credits for whoever comes first among the club's members.
void AddClubPrize(World& world, ClubBoard board, const std::string& club, int credits);
