#pragma once
#include "World.h"

struct Prize;

// What a round of company has won for its club. Of players, the credits themselves are counted.
inline constexpr int kCreditsOfRound = 15;

// What members bring their club: rounds, credits, and experience, with which it grows from level to level, as
// FOLDER/media/ccxp.xml has them.

// What a member's round is worth to the club: more at higher levels, and twice as much with a pass.
int ExperienceForClub(const World& world, const pugi::xml_node& club, int points, bool hasPass);
int MemberBonusPercent(const World& world, const Player& player);  // on the experience of the members themselves

// Members hear of a new level with their next events, and until they have marked its notice as read.
void AddClubExperience(World& world, pugi::xml_node club, const Player& member, int points);
void AddClubExperience(World& world, pugi::xml_node club, int points);  // that all of them have brought together
void AddClubRound(pugi::xml_node club, const Player& member);
void AddClubCredits(const World& world, const Player& member, const std::vector<Prize>& won);
void DescribeContributors(World& world, const pugi::xml_node& club, pugi::xml_node response);  // the first five

// Of its level, and what it has won beyond them. A battle takes those of the level first; they come back every week.
int SuperPassesOf(const World& world, const pugi::xml_node& club);
int SuperPassesBeyondLevel(const World& world, const pugi::xml_node& club);  // below 0: some of its level are used
bool TakeSuperPass(const World& world, pugi::xml_node club);
void ReturnSuperPass(const World& world, pugi::xml_node club);

std::int64_t LastPlayed(const pugi::xml_node& member, const Player& player);     // 0: never
std::vector<Player*> ActiveMembersOf(World& world, const pugi::xml_node& club);  // who has finished a game within a day
