#pragma once
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// One place of a ranking, as display texts; each board creates these from its records. The name is empty while the
// place is being loaded.
struct Standing {
  std::string id;  // of the player or club
  std::string place, name, country, level, score, prize;
  std::vector<std::string> columns;  // columns that only this board has, such as the score of each round
  std::optional<std::size_t> mark;   // index of a mark in the template
  bool isOwn = false;
};

// A dividing line between two places, for example for promotion.
struct RankingLine {
  int after = 0;  // number of places above the line
  std::string text;
  std::optional<std::size_t> mark;
};

// The row of any ranking. Its template has the parts that the board wants.
class RankingRow final : public TemplateParts {
 public:
  void Show(const Standing& standing);
  void Show(const RankingLine& line);

  Part<Button> button{this, "button", Optional};

 private:
  Part<GameObject> standingParent{this, "standingParent"};
  Part<GameObject> ownRow{this, "ownRow", Optional};
  Part<Label> placeLabel{this, "placeLabel", Optional};
  Part<Label> nameLabel{this, "nameLabel", Optional};
  Part<Label> levelLabel{this, "levelLabel", Optional};
  Part<Label> scoreLabel{this, "scoreLabel", Optional};
  PartList<Label> columnLabels{this, "columnLabels", Optional};
  Part<GameObject> prizeParent{this, "prizeParent", Optional};
  Part<Label> prizeLabel{this, "prizeLabel", Optional};
  PartList<GameObject> marks{this, "marks", Optional};

  Part<GameObject> lineParent{this, "lineParent", Optional};
  Part<Label> lineLabel{this, "lineLabel", Optional};
  PartList<GameObject> lineMarks{this, "lineMarks", Optional};
};
