#pragma once
#include "play/Career.h"

namespace localserver {

// Statistics from the time before players joined this server, derived from the level and average they had then.
Career PastCareerOf(const World& world, const Player& player);
void ListPastRounds(const World& world, const Player& player, pugi::xml_node list);
void ListPastBadges(const World& world, const Player& player, pugi::xml_node list);  // of shootouts

}  // namespace localserver
