#pragma once
#include <optional>
#include <string>

#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// The settings of a custom game, as its lobby reads them. Course conditions are given by name, because other clients
// read them too.
struct IGameModeData {
  virtual ~IGameModeData() = default;

  virtual int Wager() const = 0;  // credits for the game, or for each hole of skins; 0: none
  virtual WindSpeed SavedWindSpeedId() const = 0;
  virtual GreenSpeed SavedGreenSpeedId() const = 0;
  virtual std::string SavedTeeLocationToTeeId() const = 0;  // empty: the course has no such tee
  virtual std::string SavedHoleLocation() const = 0;
  virtual std::string SavedTeeLocation() const = 0;
  virtual std::string SavedHoleLocationToPinId() const = 0;
  virtual std::string SavedGreenSpeed() const = 0;
  virtual std::string SavedWindSpeed() const = 0;
  virtual int MaxPlayers() const = 0;
  virtual int MinPlayers() const = 0;
  virtual bool IsChallenge() const = 0;
  virtual GameMode GetGameMode() const = 0;
  virtual GameType GetGameType() const = 0;
  virtual MpGameIdentifier::HoleGroup GetHoleGroup() const = 0;
  virtual std::optional<std::int32_t> ShotTimeout() const = 0;  // seconds
  virtual std::optional<std::int32_t> ShotTimeoutCount() const = 0;
  virtual bool IsRematch() const = 0;
  virtual std::optional<bool> ActivateApparelBonus() const = 0;
};
