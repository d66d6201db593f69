#pragma once
#include <pugixml.hpp>
#include <string>
#include <vector>

#include "World.h"

// The clubs of the sample data: facts are attributes, members, messages and the like are children.

enum class ClubForm { Info, Found, Joinable, Looking };  // the replies that describe a club, each with names of its own

void DescribeClub(World& world, pugi::xml_node club, ClubForm form, pugi::xml_node target);

std::vector<pugi::xml_node> AllClubs(World& world);  // with the facts that follow from their members
// By "TotalMembers", "CreditsEarned" or "Name"; only so many stay.
void SortClubs(std::vector<pugi::xml_node>& clubs, const std::string& order, const std::string& count);
int DirectorsOf(const pugi::xml_node& club);  // beside the owner
int RoundsOf(const pugi::xml_node& club);     // that its members have played, also those who have left
pugi::xml_node FindClub(const World& world, const std::string& id);
pugi::xml_node ClubOf(const World& world, const Player& player);  // none: the player is in no club
pugi::xml_node MemberOf(const pugi::xml_node& club, const Player& player);

// What the title of a member allows: "invite", "createTourney" and the other names that the settings have.
bool IsAllowed(const pugi::xml_node& club, const Player& player, const std::string& permission);

bool IsFull(const pugi::xml_node& club);
bool TakesMembers(const pugi::xml_node& club);  // it looks for some, and has room

// False: the club is full. Whatever else the player has asked for, or was asked, is settled by it.
bool JoinClub(World& world, pugi::xml_node club, Player& player, const char* title = "Recruit");
// More of what only clubs can use, "superPasses" or "courseBuilders". Who is in none brings it to their next one.
void GiveToClub(const World& world, Player& player, const char* stock, int quantity);
void LeaveClub(const World& world, const Player& player);  // one without members is closed
