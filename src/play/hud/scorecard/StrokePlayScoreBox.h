#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

enum class ScoreSymbol { None, Eagle, Birdie, Bogey, DoubleBogey };
ScoreSymbol SymbolOf(int score, int par);  // None for par, and from three strokes above or below par

// A score, in a ring or a square according to its symbol.
class StrokePlayScoreBox final : public TemplateParts {
 public:
  void Show(const std::string& score, ScoreSymbol symbol);

 private:
  PartList<Label> scoreLabels{this, "scoreLabels"};  // one per symbol, each in its own colour
  Part<GameObject> plain{this, "plain"};
  Part<GameObject> eagle{this, "eagle"};
  Part<GameObject> birdie{this, "birdie"};
  Part<GameObject> bogey{this, "bogey"};
  Part<GameObject> doubleBogey{this, "doubleBogey"};
};
