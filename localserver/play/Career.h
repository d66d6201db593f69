#pragma once
#include <optional>
#include <vector>

#include "play/Tally.h"
#include "world/World.h"

namespace localserver {

// A player's totals, also from before the world began. Single rounds are deleted after a while; these totals stay.
struct Career {
  Tally holes;
  int rounds = 0;
  int best = 0;                           // of eighteen holes; 0: there is none
  int entered = 0, wins = 0, topTen = 0;  // of tournaments
  long long credits = 0;                  // won in contests and matches

  void Add(const Career& others);
  void AddBest(int strokes);
  void AddPlace(int place);               // in a tournament
  std::optional<double> Average() const;  // per round; null before eighteen holes are played
};

Career CareerOf(const World& world, const Player& player);

void CountHole(const World& world, Player& player, const Round& round);  // the current hole, which has to be finished
void AddToCareer(const World& world, Player& player, const Round& round, const std::string& courseName);

inline constexpr int kTopTen = 10;
void CountTournamentEntry(const World& world, Player& player);
void CountTournamentPlace(const World& world, Player& player, int place);
void CountCreditsWon(const World& world, Player& player, long long credits);

// The last rounds that the player has finished here, the oldest first
std::vector<Round> RoundsOf(const Player& player);
void KeepFinished(Player& player, const pugi::xml_node& entry);  // `entry`: a "round" and an "e" for the list of rounds
void SumUpOlderCareer(const World& world, Player& player);       // for worlds saved before there were totals

pugi::xml_document StatisticsOf(const World& world, const Player& player);  // as the profile shows them

}  // namespace localserver
