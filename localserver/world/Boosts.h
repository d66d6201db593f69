#pragma once
#include <pugixml.hpp>

#include "World.h"

namespace localserver {

// Boosts, aids and memberships. The profile keeps them under "PowerUps", each with its end or the shots it has left.

void GiveBoost(const World& world, Player& player, const pugi::xml_node& definition, int quantity);
void UseSlowMeter(Player& player);       // called for every metered swing; clients don't report whether it was slowed
void NoteExpiredBoosts(Player& player);  // removes used-up boosts, but keeps memberships with their grace period

// Part of the profile that clients don't read: a membership that waits, and a higher one that has expired.
inline constexpr const char* kOtherMemberships = "OtherMemberships";
void StartWaitingMembership(const World& world, Player& player);     // starts a waiting membership if none runs
std::int64_t EndOfMembership(const Player& player, const char* id);  // 0: never owned, or waiting

enum class Membership { None, Plus, Premier };
Membership MembershipOf(const Player& player);  // that is running

// Benefits from the definition of the running membership; null if there is none.
pugi::xml_node BenefitsOf(const World& world, const Player& player);

// Percentages that boosts and the membership add to earned experience.
double BoostedExperience(const World& world, const Player& player);
double ExperienceOfMembership(const World& world, const Player& player);

}  // namespace localserver
