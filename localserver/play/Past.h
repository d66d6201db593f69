#pragma once
#include "play/Career.h"

// What players have done before they came here. It follows from the level and the average that they had then.
Career PastCareerOf(const World& world, const Player& player);
void ListPastRounds(const World& world, const Player& player, pugi::xml_node list);
void ListPastBadges(const World& world, const Player& player, pugi::xml_node list);  // of shootouts
