#pragma once
#include <string>

#include "engine/data/Conversion.h"
#include "state/player/Player.h"

// "100 / 900": what this level has brought so far, and what it asks for, as the bars beside it show it.
inline std::string ExperienceText(int experience, int atThisLevel, int atNextLevel) {
  return ToText(experience - atThisLevel, "N0") + " / " + ToText(atNextLevel - atThisLevel, "N0");
}
inline std::string ExperienceText(const Player& player) {
  return ExperienceText(player.experience, player.experienceRequiredThisLevel, player.experienceRequiredNextLevel);
}
