#pragma once
#include <span>

#include "core/terms/Tier.h"
#include "entitystore/setup/MultiplayerGameSetupComponents.h"

// Which games there are, and what the player's tier decides in them.
namespace MultiplayerGameSetupStaticData {
using OptionGroupType = MultiplayerGameSetupComponents::OptionGroupType;

inline constexpr int DefaultShotTimeout = 90;  // seconds

struct GameTypeSettings {
  GameType gameType;
  std::vector<GameMode> gameModes;
  int minAS, maxAS, maxCount;  // the server's places, of which one is its own; players
};
const std::vector<GameTypeSettings>& AvailableGameTypes();
const GameTypeSettings& SettingsOf(GameType gameType);

// None for a game in which the user chooses everything.
const std::vector<OptionGroupType>& LockedOptionGroupTypes(GameType gameType, GameMode gameMode);

struct Defaults {
  std::string_view pinSettings;
  int teeIndex, greenIndex, windIndex;

  // Which of a group's options the tier stands for. The course may have none.
  const MultiplayerGameSetupOptionArchetype* FindAutoSelect(
      OptionGroupType type, std::span<const MultiplayerGameSetupOptionArchetype> options) const;
};
const Defaults& GetTierDefaults(Tier tier);
}  // namespace MultiplayerGameSetupStaticData
