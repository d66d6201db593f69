#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DateTime.h"
#include "engine/draw/Color.h"
#include "engine/object/Routine.h"
#include "play/game/GameType.h"
#include "play/game/GreenSpeed.h"

class BasePanel;
class GameObject;
class Grid;
class Label;
class ScrollView;
class Table;
class Texture;
struct GameSession;
struct PlayerGameSession;

// What screens and commands share: ending and showing panels, lists whose content has changed, and the texts that the
// screens of a round show again and again.
namespace PanelLogic {
// Panels. Absent ones are skipped, so that owners need not know whether a panel has gone already.
void DestroyPanel(BasePanel* panel);
void SetPanelVisibility(BasePanel* panel, bool isVisible);
void AddChild(GameObject* parent, GameObject* child);  // to its middle, unturned and in full size

// A frame after their content has changed, when sizes are known.
Routine RepositionTable(Ref<Table> table);
Routine RepositionGrid(Ref<Grid> grid);
Routine RepositionScrollViewAndShowTopOfView(Ref<Table> table, Ref<ScrollView> scrollView, bool scrollBars);
Routine RepositionScrollViewAndShowTopOfView(Ref<Grid> grid, Ref<ScrollView> scrollView, bool scrollBars);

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
std::string LieMessage();  // of the stroke being prepared: "ROUGH | 5-10% LIE"
std::string FindDepthRange(int depth, int increment, int max);
std::string ConvertGreenSpeedToString(float speed, bool includeValueInString);
inline float GetGreenSpeed(GreenSpeed greenSpeed) { return DefaultSpeedOf(greenSpeed); }

// Pictures of the game being played, the best first: its own, then those of its course.
std::vector<std::string> GetInGameLogoImageUrls();
std::vector<std::string> GetDialogSponsorImageUrls();
std::string GetCustomCourseUrl(const GameSession& gameSession, const std::string& url);  // a file of a club's course

// Labels
float GetUILabelLengthInPixels(Label& label);
// Ends a text that doesn't fit with `extension`, after its last whole word if asked.
void AbbreviateLabelString(Label& label, bool lastWordComplete, std::string_view extension);

// Pictures
Ref<Texture> DuplicateTexture(Texture* source);  // of one whose pixels can be read; otherwise absent
void TintTexture(Texture& texture, const Color& tintColor);

// The next moment, in UTC, at that hour of that day of the week.
DateTime GetDateTimeClosing(DateTime::Day day, int hourNeeded);
std::string CalculateTimeLeftText();  // until the coin leaderboard starts anew: "2D 5H 30M"
}  // namespace PanelLogic
