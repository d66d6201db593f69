#pragma once
#include <pugixml.hpp>

#include "World.h"

namespace localserver {

// The event that rewards spending. A player's own copy of this reply keeps their standing.
inline constexpr const char* kSpenderReply = "GetTieredSpenderProgress";

bool IsRunning(const pugi::xml_node& spenderEvent);
void CountSpentCredits(Player& player, int credits);  // ignored until the client has asked for the event

}  // namespace localserver
