#pragma once
#include <optional>

#include "game/GameServer.h"
#include "match/Match.h"

// Games of a shootout are matches for coins whose players say that they are in it.

// Where on the course the caller's game of a shootout begins. None: it belongs to none. Throws GameError when the
// player's round can't be played now.
std::optional<int> FirstHoleForShootout(GameCall& call);
void NoteShootoutPlayers(const GameCall& call, Match& match);  // that "GameSetup" names
void BookShootoutGame(World& world, Match& match);             // for all who have finished it, or have left
void DescribeShootoutOf(const World& world, const Match& match, pugi::xml_node response);  // for who takes it up again
