#pragma once
#include "net/events/EventList.h"

// Handles the server's events during a multiplayer game, and keeps them in the game's inbox for the turns. Starts with
// the game, not with the first turn, because players may leave before that.
namespace MatchNews {
void Follow(const EventList& before = {});  // the active game, until another one takes its place
void Stop();
}  // namespace MatchNews
