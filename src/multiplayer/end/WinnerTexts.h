#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "multiplayer/end/MPEndGameResult.h"

struct PlayerGameSession;

// What the winner screens say of scores and prizes.
namespace WinnerTexts {
// The score of each row of the result, as players read it: strokes, skins, holes up, or why there is none.
std::vector<std::string> Scores(const MPEndGameResult& result);
bool HasPlayedTieBreak(const PlayerGameSession& player);  // who wins it by the clock may not have
std::string TieBreak(const PlayerGameSession& player);    // empty when no ball of theirs decided a tie

// What has decided a game for coins that looks level: empty when the scores say it.
std::string Decision(const MPEndGameResult& result);

bool ShowsCoins(const MPEndGameResult& result);
std::int64_t Coins(const MPEndGameResult& result);  // of a tie, half of what each has staked
std::int32_t Credits(const MPEndGameResult& result);
std::string ReturnedStake(const MPEndGameResult& result);  // of a match for credits that nobody has won, else empty
bool CountsForTurfWar(const MPEndGameResult& result);      // and the signed-in player's club gets the points
}  // namespace WinnerTexts
