#pragma once
#include <string>

#include "state/player/Player.h"

// "100 / 900": what this level has brought so far, and what it asks for, as the bars beside it show it.
inline std::string ExperienceText(int experience, int atThisLevel, int atNextLevel) {
  return std::to_string(experience - atThisLevel) + " / " + std::to_string(atNextLevel - atThisLevel);
}
inline std::string ExperienceText(const Player& player) {
  return ExperienceText(player.experience, player.experienceRequiredThisLevel, player.experienceRequiredNextLevel);
}
