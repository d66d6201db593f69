#pragma once
#include <optional>

#include "game/GameServer.h"
#include "match/Match.h"

// Games of a shootout are matches for coins whose players say that they are in it.

// Where on the course the player's next game of a shootout begins. None: they can't play in one now.
std::optional<int> NextHoleInShootout(const World& world, const Player& player);
// That of the players whom the call names. None: the game belongs to no shootout. Throws GameError when the caller says
// that they are in one, but can't play now.
std::optional<int> FirstHoleForShootout(GameCall& call);
void NoteShootoutPlayers(const GameCall& call, Match& match);  // that "GameSetup" names
void BookShootoutGame(World& world, Match& match);             // for all who have finished it, or have left
void DescribeShootoutOf(const World& world, const Match& match, pugi::xml_node response);  // for who takes it up again
