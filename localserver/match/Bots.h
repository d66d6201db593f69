#pragma once
#include <vector>

#include "game/GameServer.h"

namespace localserver {

// Bots are sample players that the server plays, so that a single player has opponents. Nobody can sign in as them (see
// `accounts.xml`). Rooms treat them like all other players.

// The behaviour that a test has ordered: `/control/bots`.
enum class Mood : int {
  Usual,
  Ties,          // ends level with the best of the others
  Loses,         // needs a stroke more than the others on every hole
  Stalls,        // lets the clock run out
  Leaves,        // in the middle of the game
  AsksToDrop,    // asks to drop the game at once
  RefusesToDrop  // refuses to drop the game; others agree
};

// The bots that are free to play, the best first. Empty while they are switched off.
std::vector<Player*> FreeBots(const World& world);

// "player=Marlow&mood=loses" changes one bot, "mood=loses" all; "mood=off" switches them off. Returns false if the
// player or the mood is unknown.
bool ChangeMood(World& world, const Fields& query);
void ForgetMoods(World& world);

double SkillOf(const Player& player);  // from 0 to 1, by their average score

// Calls an operation as a bot, the way a client would. To set up the game, the host of a room uses
//   CallAs(world, courses, *host, actor.session, GameSetup, {{"Name", "Type=3;CourseId=LARK;..."}});
// Returns the reply.
using GameOperation = void (*)(GameCall& call, pugi::xml_node response);
pugi::xml_document CallAs(World& world, Courses& courses, Player& bot, const std::string& actorSession,
                          GameOperation operation, const Fields& parameters);

}  // namespace localserver
