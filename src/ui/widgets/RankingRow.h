#pragma once
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

// One place of a ranking, in texts as they are shown: each board maps its records to these. Without a name it is still
// being loaded.
struct Standing {
  std::string id;  // of the player or club, for who taps on it
  std::string place, name, country, level, score, prize;
  std::vector<std::string> columns;  // what only this board has, such as the score of each round
  std::optional<std::size_t> mark;   // which of the template's marks it has
  bool isOwn = false;
};

// Between two places: below it one is out, or moves up or down.
struct RankingLine {
  int after = 0;  // so many places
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
