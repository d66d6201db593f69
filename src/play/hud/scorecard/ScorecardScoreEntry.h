#pragma once
#include <optional>
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/templates/TemplateParts.h"

struct PlayerHoleSession;

// One column of the card of several players: a hole with its tees' distances, a box for each player, and at its foot
// the par or the handicap.
class ScorecardScoreEntry : public TemplateParts {
 public:
  enum class Display { Par, Handicap };
  // What the card knows of the hole and the player whose box is added.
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
  void Clear();  // of all that was added

 protected:
  GameObject* AddEntry(GameObject* entryTemplate);
  void AddBox(const std::string& score, std::optional<int> holePar);  // without a par it gets no symbol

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

// A column of stroke play: its scores have their symbols.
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
