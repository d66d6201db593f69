#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"

namespace localserver {

// The clubs of the sample data: facts are attributes, members, messages and the like are children.

enum class ClubForm { Info, Found, Joinable, Looking };  // the replies that describe a club, each with names of its own

void DescribeClub(World& world, pugi::xml_node club, ClubForm form, pugi::xml_node target);

std::vector<pugi::xml_node> AllClubs(World& world);  // updates the attributes that depend on the members
// Sorts by "TotalMembers", "CreditsEarned" or "Name", and keeps the first `count` clubs.
void SortClubs(std::vector<pugi::xml_node>& clubs, const std::string& order, const std::string& count);
int DirectorsOf(const pugi::xml_node& club);  // without the owner
int RoundsOf(const pugi::xml_node& club);     // includes the rounds of former members
pugi::xml_node FindClub(const World& world, const std::string& id);
pugi::xml_node ClubOf(const World& world, const Player& player);  // none: the player is in no club
pugi::xml_node MemberOf(const pugi::xml_node& club, const Player& player);

// Whether a member's title has a permission, such as "invite" or "createTourney".
bool IsAllowed(const pugi::xml_node& club, const Player& player, const std::string& permission);

bool IsFull(const pugi::xml_node& club);
bool TakesMembers(const pugi::xml_node& club);  // is recruiting and has room

// Returns false if the club is full. Otherwise the player's requests and invitations are removed.
bool JoinClub(World& world, pugi::xml_node club, Player& player, const char* title = "Recruit");
// Adds "superPasses" or "courseBuilders" to the player's club. Without a club, the player takes them to the next one.
void GiveToClub(const World& world, Player& player, const char* stock, int quantity);
void LeaveClub(const World& world, const Player& player);  // an empty club is closed

}  // namespace localserver
