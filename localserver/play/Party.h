#pragma once
#include <vector>

#include "game/GameServer.h"
#include "play/Round.h"

// Several players in one game, who play in turn. A player alone is a party of one.

std::vector<Player*> PlayersOf(const World& world, const Round& round);  // in the order of their numbers
int NextActor(GameCall& call, const Round& round);                       // none when the game is over: -1

// Answers with everybody's scores as they stand, then goes on to the next hole when all have finished this one.
void EndTurn(GameCall& call, Round& round, pugi::xml_node response);

// The others learn the answer as an event, and everybody the result when it ended the game.
enum class Audience { Others, Everybody };
void ShareTurn(GameCall& call, const Round& round, int eventCode, const pugi::xml_node& response,
               Audience audience = Audience::Others);

void StartTogether(GameCall& call, const std::vector<Player*>& players, const pugi::xml_node& setup);
void LeaveGame(GameCall& call, Player& player);
