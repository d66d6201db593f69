#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

struct BracketSeat;

// A player's place in the drawn bracket. The score stands on the side of the next round.
class BracketPlayerButton final : public TemplateParts {
 public:
  void Init(const BracketSeat& seat);

  Part<Button> button{this, "button"};

 private:
  struct Score : TemplateParts {
    Part<Sprite> scoreBg{this, "scoreBg"};
    Part<Label> scoreLabel{this, "scoreLabel"};
  };

  Part<Label> nameLabel{this, "nameLabel"};
  Part<Score> leftScore{this, "leftScore"};
  Part<Score> rightScore{this, "rightScore"};
  Part<GameObject> ownMark{this, "ownMark"};  // marks the signed-in player's seats
};
