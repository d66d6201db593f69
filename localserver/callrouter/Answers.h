#pragma once
#include <pugixml.hpp>
#include <string>

#include "http/Http.h"
#include "world/World.h"

namespace localserver {

struct RouterCall {
  World& world;
  const std::string method;
  const Fields& form;
  pugi::xml_node result;  // to be filled

  std::string Field(std::string_view name) const { return Find(form, name); }
  Player* RequestedPlayer() const { return world.FindByNumber(Field("csUserId")); }
};

// Players.cpp
void FindPlayers(RouterCall& call);
void GetBlockedPlayers(RouterCall& call);
void GetPlayerInfo(RouterCall& call);
void WritePlayer(const World& world, const Player& player, pugi::xml_node record);  // in the form of player lists

// Statistics.cpp: what `play/Career.h` knows of a player
void GetPlayerStats(RouterCall& call);
void GetScoreHistory(RouterCall& call);

// Clubs.cpp
void GetRandomCountryClubs(RouterCall& call);
void GetCountryClubInfo(RouterCall& call);

// Tournaments.cpp
void ListTournaments(RouterCall& call);  // handles every method that returns tournaments
void GetTournamentLeaderboard(RouterCall& call);
void GetBracketTournamentScores(RouterCall& call);

}  // namespace localserver
