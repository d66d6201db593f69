/*
 * Declares a list of statistics and the row it is built from; one group is on view at a time, and
 * showing another replaces its rows.
 */
#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "multiplayer/scorecard/GameCard.h"
#include "play/hud/scorecard/ScorecardGridEntries.h"

struct Player;

// A figure of the statistics.
class GameModePlayerStat final : public TemplateParts {
 public:
  void Init(const std::string& titleText, const std::string& valueText, bool isStriped);

 private:
  Part<Label> title{this, "title"}, value{this, "value"};
  Part<GameObject> stripe{this, "stripe"};
};

// The signed-in player's figures of a game with several players, in four groups.
class GameModeStatsEntry final : public TemplateParts {
 public:
  void Init(const Player& player);
  void ShowScoring();
  void ShowDriving();
  void ShowApproach();
  void ShowPutting();

 private:
  struct Line {
    // A key of the string table, looked up when the row is built. The pointer is not owned, so the
    // string must last until Show returns, as a literal does.
    const char* key;
    std::string value;
  };
  void Show(const std::vector<Line>& lines);

  PartList<ScorecardComponent> groupToggles{this, "groupToggles"};
  Part<GameCard> gameCard{this, "gameCard"};
  Part<Label> playerName{this, "playerName"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> statsGrid{this, "statsGrid"};
  Part<GameModePlayerStat> statEntry{this, "statEntry"};
  // The copies of statEntry now in the grid, kept so that the next group can destroy them.
  std::vector<Ref<GameModePlayerStat>> rows;
};
