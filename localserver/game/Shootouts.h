#pragma once
#include <optional>

#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

// A shootout game is a coin match whose setup names the players that are in the shootout.

// The index of the hole at which the player's next shootout game begins; null if they can't play one now.
std::optional<int> NextHoleInShootout(const World& world, const Player& player);
// The same for the players named in the request; null if the game belongs to no shootout. Throws GameError if the
// caller is named but can't play now.
std::optional<int> FirstHoleForShootout(GameCall& call);
void NoteShootoutPlayers(const GameCall& call, Match& match);  // those named by "GameSetup"
void BookShootoutGame(World& world, Match& match);             // for players who have finished or left
void DescribeShootoutOf(const World& world, const Match& match, pugi::xml_node response);  // for resuming the match

}  // namespace localserver
