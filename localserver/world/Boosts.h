#pragma once
#include <pugixml.hpp>

#include "World.h"

// Boosts, aids and memberships. The profile keeps them under "PowerUps", each with its end or the shots it has left.

void GiveBoost(const World& world, Player& player, const pugi::xml_node& definition, int quantity);
void UseSlowMeter(Player& player);       // by every swing of the meter: a client never tells whether it was slowed
void NoteExpiredBoosts(Player& player);  // a membership stays, and says how near its end is

// In the profile, beside the one that clients know: the one that waits, and the higher one that ended before it.
inline constexpr const char* kOtherMemberships = "OtherMemberships";
void GoOnWithMembership(const World& world, Player& player);         // What has waited runs since the higher one ended.
std::int64_t EndOfMembership(const Player& player, const char* id);  // 0: they never had it, or it waits

enum class Membership { None, Plus, Premier };
Membership MembershipOf(const Player& player);  // that is running

// What the definition of that membership promises; none: the player is no member.
pugi::xml_node BenefitsOf(const World& world, const Player& player);

// What they add to the experience of whatever is played, in per cent.
double BoostedExperience(const World& world, const Player& player);
double ExperienceOfMembership(const World& world, const Player& player);
