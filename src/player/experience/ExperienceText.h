#pragma once
#include <string>

#include "engine/data/Conversion.h"
#include "state/player/Player.h"

// "100 / 900": the experience gained in this level, and the experience that the level takes.
inline std::string ExperienceText(int experience, int atThisLevel, int atNextLevel) {
  return ToText(experience - atThisLevel, "N0") + " / " + ToText(atNextLevel - atThisLevel, "N0");
}
inline std::string ExperienceText(const Player& player) {
  return ExperienceText(player.experience, player.experienceRequiredThisLevel, player.experienceRequiredNextLevel);
}
