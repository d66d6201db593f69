/*
 * Holds the settings for a rematch as plain values and hands them out through IGameModeData. The
 * constructor copies what it needs and keeps no link to the GameSession, so this data can outlive
 * the game and doesn't follow later changes to it.
 */
#pragma once
#include "multiplayer/settings/IGameModeData.h"

struct GameSession;

// The settings of a finished game, for playing it again against the same players.
struct GameModeRematchData final : IGameModeData {
  // The stake is passed in separately and isn't read from the game.
  GameModeRematchData(const GameSession& game, std::int32_t stake);

  std::int32_t maxPlayers = 0, minPlayers = 2;
  std::int32_t wager = 0;  // credits
  std::string teeId, pinId;
  // Standing values for a game with neither a usable setup request nor tier defaults.
  WindSpeed savedWindSpeedId = WindSpeed::Default;
  GreenSpeed savedGreenSpeedId = GreenSpeed::Standard;
  GameMode gameMode = GameMode::Ranked;
  GameType gameType = GameType::None;
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;
  std::optional<std::int32_t> shotTimeout, shotTimeoutCount;
  std::optional<bool> activateApparelBonus;
  // The hole location is the same text as pinId, while the tee location is a label made for
  // display.
  std::string savedHoleLocation, savedTeeLocation;

  int Wager() const override { return wager; }
  WindSpeed SavedWindSpeedId() const override { return savedWindSpeedId; }
  GreenSpeed SavedGreenSpeedId() const override { return savedGreenSpeedId; }
  // Returns the id for setting up the game, whereas SavedTeeLocation returns the text to show.
  std::string SavedTeeLocationToTeeId() const override { return teeId; }
  std::string SavedHoleLocation() const override { return savedHoleLocation; }
  std::string SavedTeeLocation() const override { return savedTeeLocation; }
  std::string SavedHoleLocationToPinId() const override { return pinId; }
  std::string SavedGreenSpeed() const override;
  std::string SavedWindSpeed() const override;
  int MaxPlayers() const override { return maxPlayers; }
  int MinPlayers() const override { return minPlayers; }
  // All three conditions must hold: ranked match play for 50 credits is a challenge, but the same
  // game for 0 credits isn't.
  bool IsChallenge() const override {
    return gameType == GameType::MatchPlay && gameMode == GameMode::Ranked && wager > 0;
  }
  GameMode GetGameMode() const override { return gameMode; }
  GameType GetGameType() const override { return gameType; }
  MpGameIdentifier::HoleGroup GetHoleGroup() const override { return holeGroup; }
  std::optional<std::int32_t> ShotTimeout() const override { return shotTimeout; }
  std::optional<std::int32_t> ShotTimeoutCount() const override { return shotTimeoutCount; }
  bool IsRematch() const override { return true; }
  std::optional<bool> ActivateApparelBonus() const override { return activateApparelBonus; }
};
