#pragma once
#include "play/hud/scorecard/ScorecardScoreEntry.h"

// The skins that a player has won on a hole.
class SkinsScoreBox final : public TemplateParts {
 public:
  void Show(const std::string& skins);

 private:
  Part<GameObject> skinsBG{this, "skinsBG"}, noSkinLabel{this, "noSkinLabel"}, skinSkipped{this, "skinSkipped"};
  Part<GameObject> singleSkin{this, "singleSkin"};
  Part<Label> skinsScoreLabel{this, "skinsScoreLabel"};
};

// A column of a skins game.
class ScorecardSkinsScoreEntry final : public ScorecardScoreEntry {
 public:
  void AddScoreBox(const std::string& score, const ScoreTracker& tracker) override;

 private:
  Part<GameObject> skinsBoxTemplate{this, "skinsBoxTemplate"};
};
