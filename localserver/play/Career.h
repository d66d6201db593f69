#pragma once
#include <optional>
#include <vector>

#include "play/Tally.h"
#include "world/World.h"

// All that a player has done, here and in the days before. Single rounds are forgotten in time; these sums stay.
struct Career {
  Tally holes;
  int rounds = 0;
  int best = 0;                           // of eighteen holes; 0: there is none
  int entered = 0, wins = 0, topTen = 0;  // of tournaments

  void Add(const Career& others);
  void AddBest(int strokes);
  void AddPlace(int place);               // in a tournament
  std::optional<double> Average() const;  // of a round; it begins with eighteen holes
};

Career CareerOf(const World& world, const Player& player);

void CountHole(const World& world, Player& player, const Round& round);  // the present one, which was finished
void AddToCareer(const World& world, Player& player, const Round& round, const std::string& courseName);

inline constexpr int kTopTen = 10;
void CountTournamentEntry(const World& world, Player& player);
void CountTournamentPlace(const World& world, Player& player, int place);

// The last rounds that the player has finished here, the oldest first
std::vector<Round> RoundsOf(const Player& player);
void KeepFinished(Player& player, const pugi::xml_node& entry);  // with a "round", and the line "e" that lists it
void SumUpOlderCareer(const World& world, Player& player);       // of a world that was saved before there were sums

pugi::xml_document StatisticsOf(const World& world, const Player& player);  // as the profile shows them
