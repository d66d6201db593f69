#pragma once
#include <string>
#include <vector>

#include "core/config/MobileConfigPlay.h"

enum class VelmoraMode { VelMora, VelPressure, VelShot, VelScramble };  // only the first can be chosen
enum class RoomType { None, Open, Private };

// The room that a player has chosen.
struct VelMoraGameSettings {
  using Bay = MobileConfig::BayDef::Bay;

  VelmoraMode gameMode = VelmoraMode::VelMora;
  RoomType roomType = RoomType::None;
  Bay bay = Bay::None;
  std::string courseId;
  std::string dataName;                 // the game's name, for invitations into it
  std::vector<std::string> inviteList;  // user ids
};
