#include "multiplayer/settings/GameModeSettings.h"

#include "core/strings/EnumConverter.h"
#include "play/world/CourseDifficulties.h"

float GameModeSettings::GetGreenSpeedValue(const std::string& greenSpeed) {
  for (const auto& defined : CourseDifficulties::Instance().greenSpeeds) {
    if (defined.id == greenSpeed) return defined.speed;
  }
  return DefaultSpeedOf(EnumConverter::StringToGreenSpeed(greenSpeed));
}

float GameModeSettings::GetGreenSpeedRank(const std::string& greenSpeed) {
  for (const auto& defined : CourseDifficulties::Instance().greenSpeeds) {
    if (defined.id == greenSpeed) return defined.rank;
  }
  return 0;
}
