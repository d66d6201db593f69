#pragma once
#include <string>

#include "core/terms/GameType.h"
#include "core/terms/TopMenuPlayEntryMode.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// Wagers, fees and pictures of custom games.
namespace GameModeLogic {
GameType ModeToGameType(TopMenuPlayEntryMode mode);  // `None` unless it is a custom game mode
bool GameModeSupportsChallenge(GameType gameType);   // can be played for credits

// Amounts in credits: per hole in skins, per match in match play. 0 for other games, and until the server's values are
// loaded.
int MinWagerAmount(GameType gameType);
int MaxWagerAmount(GameType gameType);
int RateTakenAmount(GameType gameType);  // a match's fee is the wager divided by this rate
int MinTakenAmount(GameType gameType);
int MaxTakenAmount(GameType gameType);
int WagerFee(GameType gameType, int wagerAmount);  // -1: not a valid wager for a hole
// Includes the fee in skins. Throws for skins with HoleGroup::Any.
int CreditsNeededToPlay(GameType gameType, MpGameIdentifier::HoleGroup holeGroup, int wagerAmount);

std::string ModeTexture(TopMenuPlayEntryMode mode);  // URL of the mode's picture
std::string ModeTexture(GameType gameType);
std::string GetSelectorIconUrl(const std::string& displayName);
std::string HeaderForGameType(GameType gameType);
}  // namespace GameModeLogic
