#pragma once
#include <algorithm>
#include <array>
#include <cstdlib>
#include <stdexcept>
#include <string>

// How often the player leaves the game, and in which state the player finds the server and the network on return.
struct Weather {
  std::string name;
  int absences;         // in a thousand actions of the player
  int longAbsences;     // in a hundred absences: hours or days, until rentals, memberships or events have ended
  int mishapsOnReturn;  // in a hundred absences, besides lost lines
};

// The weather that a seed has drawn, 0 or 1, unless `WEATHER=storm` or `WEATHER=calm` in the environment decides.
inline Weather WeatherOf(int draw) {
  const std::array all{
      Weather{.name = "calm", .absences = 30, .longAbsences = 30, .mishapsOnReturn = 0},
      Weather{.name = "storm", .absences = 120, .longAbsences = 75, .mishapsOnReturn = 50},
  };
  const char* wanted = std::getenv("WEATHER");
  if (!wanted) return all.at(draw);
  const auto found = std::ranges::find(all, wanted, &Weather::name);
  if (found == all.end()) throw std::invalid_argument("WEATHER is calm or storm, not " + std::string(wanted));
  return *found;
}
