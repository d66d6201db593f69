#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

enum class ScoreSymbol { None, Eagle, Birdie, Bogey, DoubleBogey };
ScoreSymbol SymbolOf(int score, int par);  // a par has none, nor has a score three or more from it

// A score in the ring or the square that it has earned.
class StrokePlayScoreBox final : public TemplateParts {
 public:
  void Show(const std::string& score, ScoreSymbol symbol);

 private:
  PartList<Label> scoreLabels{this, "scoreLabels"};  // each symbol has its own, in the colour that suits it
  Part<GameObject> plain{this, "plain"};
  Part<GameObject> eagle{this, "eagle"};
  Part<GameObject> birdie{this, "birdie"};
  Part<GameObject> bogey{this, "bogey"};
  Part<GameObject> doubleBogey{this, "doubleBogey"};
};
