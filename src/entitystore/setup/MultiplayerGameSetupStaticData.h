#pragma once
#include <span>

#include "core/terms/Tier.h"
#include "entitystore/setup/MultiplayerGameSetupComponents.h"

// The available types of game, and the settings that the player's tier determines.
namespace MultiplayerGameSetupStaticData {
using OptionGroupType = MultiplayerGameSetupComponents::OptionGroupType;

inline constexpr int DefaultShotTimeout = 90;  // seconds

struct GameTypeSettings {
  GameType gameType;
  std::vector<GameMode> gameModes;
  int minAS, maxAS, maxCount;  // places on the server, including the server's own; players
};
const std::vector<GameTypeSettings>& AvailableGameTypes();
const GameTypeSettings& SettingsOf(GameType gameType);

// Empty if the user chooses everything.
const std::vector<OptionGroupType>& LockedOptionGroupTypes(GameType gameType, GameMode gameMode);

struct Defaults {
  std::string_view pinSettings;
  int teeIndex, greenIndex, windIndex;

  // Returns the group's option for this tier, or null if the course doesn't offer it.
  const MultiplayerGameSetupOptionArchetype* FindAutoSelect(
      OptionGroupType type, std::span<const MultiplayerGameSetupOptionArchetype> options) const;
};
const Defaults& GetTierDefaults(Tier tier);
}  // namespace MultiplayerGameSetupStaticData
