#pragma once
#include <vector>

#include "play/Round.h"
#include "world/World.h"

// The rounds that a player has finished here.
void AddToCareer(const World& world, Player& player, const Round& round, const std::string& courseName);
void KeepFinished(Player& player, const pugi::xml_node& entry);  // with a "round", and the line "e" that lists it
std::vector<Round> RoundsOf(const Player& player);               // the oldest first

// What the profile shows: the sample's figures of a player with a past, joined with those of the rounds played here.
pugi::xml_document StatisticsOf(const World& world, const Player& player);
