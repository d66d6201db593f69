#include "multiplayer/scorecard/SkinsScoreEntries.h"

#include "engine/data/Conversion.h"

void SkinsScoreBox::Show(const std::string& skins) {
  const auto won = FromText<int>(skins);  // nullopt: a dash, the player is out of the game
  skinsBG->SetActive(won > 0);
  singleSkin->SetActive(won == 1);
  noSkinLabel->SetActive(won == 0);
  skinSkipped->SetActive(won && won < 0);  // nobody won it, and the next hole is worth more
  skinsScoreLabel->SetText(won > 1 || !won ? skins : "");
}

void ScorecardSkinsScoreEntry::AddScoreBox(const std::string& score, const ScoreTracker&) {
  PartOf<SkinsScoreBox>(AddEntry(skinsBoxTemplate))->Show(score);
}
