#pragma once
#include "core/terms/TopMenuPlayEntryMode.h"
#include "play/world/CourseConfig.h"

// Settings that the desktop's screens for live games pass to each other.
struct TopMultiplayerDesktopGameSettings {
  NESTED_ENUM(GameMode, StrokePlay, MatchPlay, Blitz, AlternateShot, SkinsGame)
  NESTED_ENUM(PlayerMode, Host, Guest)

  const CourseConfig::Course* selectedCourse = nullptr;
  GameMode mode = GameMode::StrokePlay;
  PlayerMode playerMode = PlayerMode::Host;
  int wager = 0;  // credits
};

namespace EnumConverter {
inline TopMultiplayerDesktopGameSettings::GameMode PlayEntryModeToMultiplayerGameMode(TopMenuPlayEntryMode /*mode*/) {
  return TopMultiplayerDesktopGameSettings::GameMode::MatchPlay;
}
}  // namespace EnumConverter
