#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"

struct GameSession;
struct PlayerGameSession;
struct TeeDef;

// The texts and pictures that the screens of a round show again and again.
namespace PanelLogic {
// Scores and strokes
int GetOverUnderScore();  // of the active player, over the holes completed without a gap
int GetOverUnderScore(const PlayerGameSession& playerGameSession);
std::string ConvertOverUnderScore(int parScore);        // E, +3, -2
std::string ConvertShotNumber(int score, int par);      // FOR BIRDIE, 1ST SHOT
std::string GetSkillChallengeScoreString(int score);    // 123.45
std::string GetSkillChallengePenaltyString(int score);  // +1; nothing without a penalty
std::string GetScoreString(GameType gameType, int score);
std::string PlacementSuffix(int placement);  // st, nd, rd, th
float ExperienceProgress();                  // through the current level, 0 to 1; -1 without a player

// Set while the last swing was a perfect one.
bool PerfectShotActive();
void SetPerfectShotActive(bool active);

// The ground
std::string LieMessage();                          // of the stroke being prepared: "ROUGH | 5-10% LIE"
std::string LieName(const std::string& lieLabel);  // in the player's language, or as the course has it
std::string FindDepthRange(int depth, int increment, int max);
std::string ConvertGreenSpeedToString(float speed, bool includeValueInString);
inline float GetGreenSpeed(GreenSpeed greenSpeed) { return DefaultSpeedOf(greenSpeed); }

// Pictures of the game being played, the best first: its own, then those of its course.
std::vector<std::string> GetInGameLogoImageUrls();
std::vector<std::string> GetDialogSponsorImageUrls();
std::string GetCustomCourseUrl(const GameSession& gameSession, const std::string& url);  // a file of a club's course

std::string GetTeeColor(std::string_view teeId);  // as text, of a tee of the game being played; white when it has none
std::string GetTeeColor(const TeeDef& tee);       // the hole's own, unless that is only the word that names its markers
}  // namespace PanelLogic
