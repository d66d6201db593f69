#pragma once
#include <string>

struct GameSession;
struct PlayerGameSession;
struct PlayerHoleSession;
struct TeamGameSession;

// The meaning of scores. The scores themselves come from the server.
namespace HoleScoreLogic {
inline constexpr int kEagle = -2, kBirdie = -1, kBogey = 1, kdoubleBogey = 2;

inline bool IsEagle(int score, int par) { return score == par + kEagle; }
inline bool IsBirdie(int score, int par) { return score == par + kBirdie; }
inline bool IsBogey(int score, int par) { return score == par + kBogey; }
inline bool IsDoubleBogey(int score, int par) { return score == par + kdoubleBogey; }

// Set the score difference of both sides.
void CalcMatchPlayScore(PlayerGameSession& first, PlayerGameSession& second);
void CalcAltShotScore(TeamGameSession& first, TeamGameSession& second);
void CalcLead(const GameSession& game);                 // in a match of two players or teams
std::string GetMatchPlayScoreString(int differential);  // "AS", "2 UP", "1 DN"

enum class HoleWinner { Halved, First, Second };
HoleWinner CalcMatchPlayHoleScore(const PlayerHoleSession& first, const PlayerHoleSession& second);

int CurrentHoleSkinWorth();  // one, and one more for each hole just before that nobody won
}  // namespace HoleScoreLogic
