#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"
#include "http/Http.h"

void WritePlayer(const World& world, const Player& player, pugi::xml_node record);  // as lists show players
void WritePlayerInfo(const World& world, const Player& player, pugi::xml_node record);

// Answers the searches for players and the list of the blocked ones; false: it is none of them.
bool FillPlayers(World& world, const std::string& method, const Fields& form, pugi::xml_node result);
