#pragma once
#include "net/events/EventList.h"

// Hears what the server tells of a game with others, and keeps for its turns what they have to show. It begins with the
// game itself, not with its first turn: others may leave while this player still looks for a swing device.
namespace MatchNews {
void Follow(const EventList& before = {});  // the active game, until another one takes its place
void Stop();
}  // namespace MatchNews
