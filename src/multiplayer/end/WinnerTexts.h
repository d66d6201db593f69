#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "multiplayer/end/MPEndGameResult.h"

struct PlayerGameSession;

// Texts of the winner screens for scores and prizes.
namespace WinnerTexts {
// The score of each row of the result, as players read it: strokes, skins, holes up, or why there is none.
std::vector<std::string> Scores(const MPEndGameResult& result);
bool HasPlayedTieBreak(const PlayerGameSession& player);  // false if the player won by timeout before playing
std::string TieBreak(const PlayerGameSession& player);    // distance to the pin; empty without a tiebreaker shot

// Explains the result of a coin game if the scores don't. Otherwise empty.
std::string Decision(const MPEndGameResult& result);

bool ShowsCoins(const MPEndGameResult& result);
std::int64_t Coins(const MPEndGameResult& result);  // in a tie, half of each player's stake
std::int32_t Credits(const MPEndGameResult& result);
std::string ReturnedStake(const MPEndGameResult& result);  // of a tied match for credits, otherwise empty
bool CountsForTurfWar(const MPEndGameResult& result);      // the coins also count for the signed-in player's club
}  // namespace WinnerTexts
