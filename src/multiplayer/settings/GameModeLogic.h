#pragma once
#include <string>

#include "core/terms/GameType.h"
#include "core/terms/TopMenuPlayEntryMode.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// What a game with rules of the player's choice costs, and how its kinds look.
namespace GameModeLogic {
GameType ModeToGameType(TopMenuPlayEntryMode mode);  // of the play menu; `None` for all but custom games
bool GameModeSupportsChallenge(GameType gameType);   // can be played for credits

// In credits: for a hole of skins, for a whole match. 0 for all other games, and before the server's amounts are here.
int MinWagerAmount(GameType gameType);
int MaxWagerAmount(GameType gameType);
int RateTakenAmount(GameType gameType);  // the wager is divided by it for the fee of a match
int MinTakenAmount(GameType gameType);
int MaxTakenAmount(GameType gameType);
int WagerFee(GameType gameType, int wagerAmount);  // -1: nobody may wager that on a hole
// With the fee, for skins. Throws for skins over any number of holes.
int CreditsNeededToPlay(GameType gameType, MpGameIdentifier::HoleGroup holeGroup, int wagerAmount);

std::string ModeTexture(TopMenuPlayEntryMode mode);  // the address of its picture
std::string ModeTexture(GameType gameType);
std::string GetSelectorIconUrl(const std::string& displayName);
std::string HeaderForGameType(GameType gameType);
}  // namespace GameModeLogic
