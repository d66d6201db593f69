#pragma once
#include <optional>
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/templates/TemplateParts.h"

struct PlayerHoleSession;

// One column of a multiplayer scorecard: a hole with its tees' distances, a box for each player, and the par or the
// handicap at the bottom.
class ScorecardScoreEntry : public TemplateParts {
 public:
  enum class Display { Par, Handicap };
  // The hole and the player of a score box.
  struct ScoreTracker {
    int currentPar = 0;
    const PlayerHoleSession* currentHoleSession = nullptr;
    std::string teamId;
  };

  void Init(const std::string& title, const std::string& parText, const std::string& handicapText);
  void SetTo(Display display);
  virtual void AddTeeDistance(int distance);
  virtual void AddScoreBox(const std::string& score, const ScoreTracker& tracker);
  void Reposition() { scoreGrid->Reposition(); }
  void Clear();

 protected:
  GameObject* AddEntry(GameObject* entryTemplate);
  void AddBox(const std::string& score, std::optional<int> holePar);  // no symbol if `holePar` is null

  Part<Label> columnTitleLabel{this, "columnTitleLabel", Optional};
  Part<GameObject> teeDistanceTemplate{this, "teeDistanceTemplate"};

 private:
  Part<Label> parHandicapLabel{this, "parHandicapLabel"};
  Part<Table> scoreGrid{this, "scoreGrid"};
  Part<GameObject> scoreBoxTemplate{this, "scoreBoxTemplate"};
  Part<GameObject> leadTemplate{this, "leadTemplate", Optional};  // "2 UP"

  std::string par, handicap;
  std::vector<Ref<GameObject>> entries;
};

// A stroke play column, whose scores have symbols.
class ScorecardStrokePlayScoreEntry : public ScorecardScoreEntry {
 public:
  void AddScoreBox(const std::string& score, const ScoreTracker& tracker) override;
};

// A column of one player's round in detail: score, fairway, green and putts.
class ScorecardStrokePlaySummaryEntry final : public ScorecardStrokePlayScoreEntry {
 public:
  void AddScoreBox(const std::string& score, const ScoreTracker& tracker) override;

 private:
  void AddCheckBox(bool isVisible);

  Part<GameObject> checkMarkTemplate{this, "checkMarkTemplate"};
};
