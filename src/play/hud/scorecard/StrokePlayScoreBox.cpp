/*
 * Turns a score and its par into a symbol, and shows the score with that symbol's frame.
 */
#include "play/hud/scorecard/StrokePlayScoreBox.h"

ScoreSymbol SymbolOf(int score, int par) {
  // A 3 on a par 5 gives -2, an eagle; a 2 gives -3 and has no symbol.
  switch (score - par) {
    case -2: return ScoreSymbol::Eagle;
    case -1: return ScoreSymbol::Birdie;
    case 1: return ScoreSymbol::Bogey;
    case 2: return ScoreSymbol::DoubleBogey;
    default: return ScoreSymbol::None;
  }
}

void StrokePlayScoreBox::Show(const std::string& score, ScoreSymbol symbol) {
  // All labels get the text, so whichever frame is switched on shows it.
  for (Label* label : scoreLabels) label->SetText(score);
  plain->SetActive(symbol == ScoreSymbol::None);
  eagle->SetActive(symbol == ScoreSymbol::Eagle);
  birdie->SetActive(symbol == ScoreSymbol::Birdie);
  bogey->SetActive(symbol == ScoreSymbol::Bogey);
  doubleBogey->SetActive(symbol == ScoreSymbol::DoubleBogey);
}
