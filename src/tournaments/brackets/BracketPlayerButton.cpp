/*
 * Draws one seat of the bracket. The seat's look selects a set of four colours, while the name,
 * the score and the own mark come from the seat's data. The panel makes new buttons whenever it
 * rebuilds the tree, so Init runs on a fresh copy of the prefab.
 */
#include "tournaments/brackets/BracketPlayerButton.h"

#include "engine/ui/touch/Collider.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/brackets/Bracket.h"
#include "ui/look/ColorLogic.h"

namespace {
struct SeatColors {
  Color nameBg, name, scoreBg, score;
};

// The colour sets are static, so the returned reference stays valid after the call.
const SeatColors& ColorsOf(BracketSeat::Look look) {
  using namespace colors;
  static constexpr Color ink950 = Color::FromBytes(4, 24, 34), ink900 = Color::FromBytes(8, 34, 46),
                         ink800 = Color::FromBytes(14, 47, 61), ink700 = Color::FromBytes(23, 65, 80),
                         ink600 = Color::FromBytes(38, 88, 106), faint = Color::FromBytes(143, 169, 179),
                         soft = Color::FromBytes(180, 202, 210), chalk = Color::FromBytes(243, 247, 246),
                         chalkLine = Color::FromBytes(185, 200, 202), goldLow = Color::FromBytes(217, 153, 27);
  static constexpr SeatColors empty{ink950.WithAlpha(0.55f), faint, ink950, faint},
      inactive{ink800, soft, ink700, soft}, active{ink700, White, ink600, White},
      winner{chalk, ink950, chalkLine, ink950}, loser{ink900, faint, ink800, faint},
      victory{ColorLogic::Gold, ink950, goldLow, ink950};
  switch (look) {
    case BracketSeat::Look::Empty: return empty;
    case BracketSeat::Look::FilledInactive: return inactive;
    case BracketSeat::Look::FilledActive: return active;
    case BracketSeat::Look::Winner: return winner;
    case BracketSeat::Look::Loser: return loser;
    case BracketSeat::Look::Victory: return victory;
  }
  // Reached only with a value outside the enum, as the six looks return above.
  return empty;
}
}  // namespace

void BracketPlayerButton::Init(const BracketSeat& seat) {
  // The panel files the user id under this same name, so a click can be traced back to its player.
  gameObject->name = seat.ObjectName();
  const SeatColors& colors = ColorsOf(seat.look);
  // The three states share one background, so hovering or pressing doesn't change the colour that
  // tells a winner from a loser.
  for (const auto state : {Button::State::Normal, Button::State::Hover, Button::State::Pressed}) {
    button->SetStateColor(state, colors.nameBg);
  }
  nameLabel->SetText(seat.name);
  nameLabel->SetColor(colors.name);

  // A left seat uses its right score and a right seat its left one, so the score faces the middle.
  // The other one is switched off.
  Score& score = seat.isLeft ? *rightScore : *leftScore;
  (seat.isLeft ? leftScore : rightScore)->gameObject->SetActive(false);
  score.gameObject->SetActive(!seat.isVacant);
  score.scoreBg->SetColor(colors.scoreBg);
  score.scoreLabel->SetText(seat.score);
  score.scoreLabel->SetColor(colors.score);

  ownMark->SetActive(seat.userId == PlayerLogic::CurrentPlayer()->csUserId);
  gameObject->Find<Collider>()->leastSize = {0, 0};  // no minimum touch size: the neighbours are too close
}
