#pragma once
#include <vector>

#include "game/GameServer.h"

// Sample players whom nobody signs in as (see `accounts.xml`), and who play with those who are alone here. This is the
// one place that knows them. A room seats company as it seats everybody; once a match has begun, they play on their
// own.

// What a test has asked of them: `/control/company`.
enum class Mood : int {
  Usual,
  Ties,          // ends level with the best of the others
  Loses,         // needs a stroke more than the others on every hole
  Stalls,        // lets the clock run out
  Leaves,        // in the middle of the game
  AsksToDrop,    // the game, at the first turn
  RefusesToDrop  // it; otherwise they agree
};

// Who can be asked to play now, the best first: nobody while company is switched off, and nobody who plays already.
std::vector<Player*> FreeCompany(const World& world);

// "player=Marlow&mood=loses", or without a player everybody; "mood=off" sends company away. False: no such thing.
bool ChangeMood(World& world, const Fields& query);
void ForgetMoods(World& world);

double SkillOf(const Player& player);  // from 0 to 1, by their average score

// Calls an operation in the name of company, as its client would: company that hosts a room sets up the game with
//   CallAs(world, courses, *host, actor.session, GameSetup, {{"Name", "Type=3;CourseId=LARK;..."}});
// The answer is the reply's root element.
using GameOperation = void (*)(GameCall& call, pugi::xml_node response);
pugi::xml_document CallAs(World& world, Courses& courses, Player& company, const std::string& actorSession,
                          GameOperation operation, const Fields& parameters);
