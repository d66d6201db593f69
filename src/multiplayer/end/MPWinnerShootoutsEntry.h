#pragma once
#include "engine/ui/Label.h"
#include "ui/widgets/TimerLabel.h"

struct GameSession;

// Part of the winner screen: the holes left in the shootout round, and its end.
class MPWinnerShootoutsEntry final : public TemplateParts {
 public:
  void Init(const GameSession& game);

 private:
  Part<Label> leftToPlay{this, "leftToPlay"};
  Part<Label> roundName{this, "roundName"};
  Part<TimerLabel> endsIn{this, "endsIn"};
};
