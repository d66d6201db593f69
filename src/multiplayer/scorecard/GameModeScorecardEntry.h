#pragma once
#include <map>
#include <optional>

#include "engine/ui/scrolling/ScrollView.h"
#include "multiplayer/scorecard/GameCard.h"
#include "multiplayer/scorecard/GameModeScores.h"
#include "play/hud/scorecard/ScorecardGridEntries.h"
#include "play/hud/scorecard/ScorecardScoreEntry.h"

struct HoleSession;
struct PlayerGameSession;

// The card of several players: who plays at the left, a column for each hole, and the results at the right.
class GameModeScorecardEntry : public TemplateParts {
 public:
  void InitAllPlayers();
  void InitOnePlayer(const std::string& userId);  // in detail
  void EnableExpandButton();
  void SetFooterDisplay(ScorecardScoreEntry::Display to);

 protected:
  virtual void Init();  // rebuilds the card from the current game
  void Clear();
  GameObject* Add(const Ref<GameObject>& part, GameObject* parent);
  void AddPlayer(GameObject* row, const Player& player);
  void AddHole(ScorecardScoreEntry& column, int number);  // the hole's heading; also adds its par to the sums
  void AddResults(ScorecardScoreEntry& column, const std::string& title, int par);
  Routine Reposition();

  Part<GameObject> leftInfoLocator{this, "leftInfoLocator"}, centerScoreLocator{this, "centerScoreLocator"};
  Part<GameObject> rightResultsLocator{this, "rightResultsLocator"};
  Part<GameObject> holeTitleTemplate{this, "holeTitleTemplate"}, playerInfoTemplate{this, "playerInfoTemplate"};
  Part<GameObject> scoreEntryTemplate{this, "scoreEntryTemplate"}, resultEntryTemplate{this, "resultEntryTemplate"};

  struct Sums {
    int par = 0;
    std::map<std::string, int> distances;  // by tee
  };
  Sums out, in, total;  // of the front nine, of the back nine, of all holes

 private:
  void Update() override;
  void AddTees();
  void AddHoles();
  ScorecardScoreEntry* ColumnOn(GameObject* column) const;
  void FillSubtotal(bool showsIn);
  void Fill(ScorecardScoreEntry& column, const Sums& sums, const GameModeScores::Texts& texts);

  Part<GameCard> gameCard{this, "gameCard"};
  PartList<ScorecardComponent> controls{this, "controls", Optional};
  Part<ScrollView> scoresScrollView{this, "scoresScrollView"};
  Part<ScorecardTeeEntry> teeRowTemplate{this, "teeRowTemplate", Optional};

  std::vector<PlayerGameSession*> playerSessions;
  std::optional<GameModeScores> scores;
  std::vector<std::string> teeCodes;
  std::vector<Ref<GameObject>> allEntries;
  std::vector<ScorecardPlayerInfoEntry*> playerInfoEntries;
  std::vector<ScorecardScoreEntry*> scoreEntries;
  Weak<ScorecardScoreEntry> subTotalEntry;
  bool subTotalDisplayingIn = false;
  ScorecardScoreEntry::Display display = ScorecardScoreEntry::Display::Par;
};
