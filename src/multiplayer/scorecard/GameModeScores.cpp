/*
 * Turns the results of completed holes into box texts and adds them up on the way. A match of two
 * sides moves one shared lead, while other games keep a sum for each side. Both ways leave the
 * running texts in the same member, so holes must be taken once each and in order.
 */
#include "multiplayer/scorecard/GameModeScores.h"

#include <algorithm>

#include "engine/data/Conversion.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerHoleSession.h"

// The parameter has been moved from by the time sums is sized, so this->sides is needed to reach
// the member of the same name.
GameModeScores::GameModeScores(GameType type, std::vector<Side> sides)
    : type(type), sides(std::move(sides)), sums(this->sides.size()), out(sums.size(), "0"), in(out) {}

GameModeScores::Texts GameModeScores::TakeHole(std::size_t index) {
  Texts boxes;
  if (IsMatch() && sides.size() == 2) {
    using HoleScoreLogic::HoleWinner;
    const HoleWinner winner =
        HoleScoreLogic::CalcMatchPlayHoleScore(sides[0].holes->at(index), sides[1].holes->at(index));
    lead += winner == HoleWinner::First ? 1 : winner == HoleWinner::Second ? -1 : 0;
    boxes = in = Standing();
  } else {
    boxes = TakeStrokes(index);
  }
  // Index 8 is the last to be copied, so the front nine stay fixed while later holes go on
  // changing in.
  if (index < 9) out = in;
  return boxes;
}

static std::string TextOf(const GameModeScores::Side& side, int score) { return side.isOut ? "-" : ToText(score); }

GameModeScores::Texts GameModeScores::TakeStrokes(std::size_t index) {
  const auto onHole = [&](const Side& side) {
    const PlayerHoleSession& hole = side.holes->at(index);
    return type == GameType::Skins ? hole.skinsWon : hole.score;
  };
  // If no side won a skin on this hole, the sides still in the game get the nobodyWonSkin mark
  // instead of 0.
  const bool isSkinLeft =
      type == GameType::Skins && std::ranges::none_of(sides, [&](const Side& side) { return onHole(side) > 0; });
  Texts boxes;
  for (std::size_t i = 0; i < sides.size(); ++i) {
    sums[i] += onHole(sides[i]);
    in[i] = TextOf(sides[i], sums[i]);
    boxes.push_back(isSkinLeft && !sides[i].isOut ? nobodyWonSkin : TextOf(sides[i], onHole(sides[i])));
  }
  return boxes;
}

GameModeScores::Texts GameModeScores::Standing() const {
  Texts texts;
  for (const Side& side : sides) {
    // If the first side has won two holes and the second one, lead is 1 and the two texts are made
    // from 1 and -1.
    const int ownLead = &side == &sides.front() ? lead : -lead;
    texts.push_back(side.isOut ? "-" : HoleScoreLogic::GetMatchPlayScoreString(ownLead));
  }
  return texts;
}

GameModeScores::Texts GameModeScores::Results() const {
  if (IsMatch() && sides.size() == 2) return Standing();
  Texts texts;
  for (std::size_t i = 0; i < sides.size(); ++i) {
    texts.push_back(TextOf(sides[i], type == GameType::Skins ? sides[i].totalSkinsWon : sums[i]));
  }
  return texts;
}
