/*
 * Declares the summary panel, which keeps the stats it was given and a list of score categories
 * with the index of the one on display. Init must be called before UpdateDisplay, because it fills
 * that list.
 */
#pragma once
#include <optional>
#include <vector>

#include "data/images/GUIStreamedTexture.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "tournaments/TournamentLeaderboardData.h"
#include "ui/BasePanel.h"

class ClickListener;
class TextureWidget;

// Shows the result of a challenge: the score, the standing, and, one at a time, the player's best and average scores.
class EndOfGameSummaryPanel final : public BasePanel {
 public:
  EndOfGameSummaryPanel();
  ~EndOfGameSummaryPanel() override;

  void Init(const std::vector<PlayerStats>& stats);
  void ShowBracketButton();
  // The step wraps around at both ends, and 0 redraws the current category. It is meant for single
  // steps: one further back than the number of categories would give a negative index.
  void UpdateDisplay(int step);  // to the next category, or the one before
  void LeaderboardStateCheck(const std::vector<TournamentLeaderboardData>& rows);
  // The button's visibility is itself the record of whether there are standings, so no separate
  // flag can disagree with it.
  bool HasLeaderboard() const { return leaderboardButton->gameObject->IsActive(); }
  Ref<ClickListener> CreateClickListener() const;

 private:
  struct Category {
    const char* key;
    // A pointer to a member, so one piece of code can display any of the float scores.
    float PlayerStats::* score;
  };
  void RepositionAndColorMainMenuButton();

  Part<Label> playerNameLabel{this, "playerNameLabel"}, challengeNameLabel{this, "challengeNameLabel"};
  Part<Label> yourScoreLabel{this, "yourScoreLabel"}, yourTierLabel{this, "yourTierLabel"};
  Part<GameObject> standingParent{this, "standingParent"};
  Part<Label> yourStandingLabel{this, "yourStandingLabel"};
  Part<Label> potentialLabel{this, "potentialLabel"}, potentialScoreLabel{this, "potentialScoreLabel"};
  Part<GUIStreamedTexture> courseStreamedTexture{this, "courseStreamedTexture"};
  Part<TextureWidget> playerFlagTexture{this, "playerFlagTexture"};
  Part<Button> scoreCardButton{this, "scoreCardButton"}, leaderboardButton{this, "leaderboardButton"};
  Part<Label> leaderboardLabel{this, "leaderboardLabel"};
  Part<Button> continueButton{this, "continueButton"};
  // Either the first is shown together with continueButton, or onlyMainMenuButton replaces both.
  Part<Button> mainMenuButton{this, "mainMenuButton"}, onlyMainMenuButton{this, "onlyMainMenuButton"};
  Part<Button> upButton{this, "upButton"}, downButton{this, "downButton"};
  Part<SoundSource> endOfGameMusic{this, "endOfGameMusic"};

  std::vector<Category> categories;
  // Stays between 0 and the number of categories minus 1.
  int index = 0;
  // Empty if the game returned no stats, so it has to be tested before each use.
  std::optional<PlayerStats> playerStats;
};
Ref<EndOfGameSummaryPanel> CreateEndOfGameSummaryPanel();
