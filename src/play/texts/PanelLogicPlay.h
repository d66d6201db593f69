#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"

struct GameSession;
struct PlayerGameSession;
struct TeeDef;

// Texts and pictures that several screens of a round use.
namespace PanelLogic {
// Scores and strokes
int GetOverUnderScore();  // of the active player, up to the first incomplete hole
int GetOverUnderScore(const PlayerGameSession& playerGameSession);
std::string ConvertOverUnderScore(int parScore);        // E, +3, -2
std::string ConvertShotNumber(int score, int par);      // FOR BIRDIE, 1ST SHOT
std::string GetSkillChallengeScoreString(int score);    // 123.45
std::string GetSkillChallengePenaltyString(int score);  // +1; empty without a penalty
std::string GetScoreString(GameType gameType, int score);
float ExperienceProgress();  // through the current level, 0 to 1; -1 without a player

// True if the last swing was perfect.
bool PerfectShotActive();
void SetPerfectShotActive(bool active);

// Lies and greens
std::string LieMessage();                          // of the stroke being prepared: "ROUGH | 5-10% LIE"
std::string LieName(const std::string& lieLabel);  // translated if possible
std::string FindDepthRange(int depth, int increment, int max);
std::string ConvertGreenSpeedToString(float speed, bool includeValueInString);
inline float GetGreenSpeed(GreenSpeed greenSpeed) { return DefaultSpeedOf(greenSpeed); }

// Pictures of the game being played, the best first: its own, then those of its course.
std::vector<std::string> GetInGameLogoImageUrls();
std::vector<std::string> GetDialogSponsorImageUrls();
std::string GetCustomCourseUrl(const GameSession& gameSession, const std::string& url);  // a file of a club's course

std::string GetTeeColor(std::string_view teeId);  // hexadecimal, of a tee in the active game; white if it has no colour
std::string GetTeeColor(const TeeDef& tee);       // the hole's own colour if it is a number, or else the game's
}  // namespace PanelLogic
