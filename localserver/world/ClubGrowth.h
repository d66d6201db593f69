#pragma once
#include "World.h"

namespace localserver {

// Credits won per round, on average, by bots and, before the world began, by sample players
inline constexpr int kCreditsOfRound = 15;

// Members bring their club rounds, credits and experience, which raises its level as defined in FOLDER/media/ccxp.xml.

// What a member's round is worth to the club: more at higher levels, and twice as much with a pass.
int ExperienceForClub(const World& world, const pugi::xml_node& club, int points, bool hasPass);
int MemberBonusPercent(const World& world, const Player& player);  // on the experience of the members themselves

// Members are notified of a new level until they have marked the notice as read.
void AddClubExperience(World& world, pugi::xml_node club, const Player& member, int points);
void AddClubExperience(World& world, pugi::xml_node club, int points);  // earned by several members together
void AddClubRound(pugi::xml_node club, const Player& member);
void AddClubCredits(const World& world, const Player& member, long long won);
void DescribeContributors(World& world, const pugi::xml_node& club, pugi::xml_node response);  // the first five

// The weekly passes of the club's level, which are used first, and passes that the club has won.
int SuperPassesOf(const World& world, const pugi::xml_node& club);
int SuperPassesBeyondLevel(const World& world, const pugi::xml_node& club);  // below 0: some of its level are used
bool TakeSuperPass(const World& world, pugi::xml_node club);
void ReturnSuperPass(const World& world, pugi::xml_node club);

std::int64_t LastPlayed(const pugi::xml_node& member, const Player& player);     // 0: never
std::vector<Player*> ActiveMembersOf(World& world, const pugi::xml_node& club);  // finished a game in the last 24 hours

}  // namespace localserver
