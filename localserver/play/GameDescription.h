#pragma once
#include "game/GameServer.h"
#include "match/Match.h"
#include "play/Round.h"

namespace localserver {

// What the client needs to start or resume a game.
void DescribeGame(GameCall& call, const Round& round, const Match* match, pugi::xml_node response);
void DescribeHole(GameCall& call, const Round& round, const HoleCard& card, pugi::xml_node hole);
void DescribeSavedRound(const Round& round, pugi::xml_node game);  // in a list of open games
void DescribeTees(const pugi::xml_node& coursePlan, pugi::xml_node teeNodes);
void DescribeTournament(const World& world, const Round& round, pugi::xml_node node);  // nothing without a tournament

}  // namespace localserver
