#pragma once
#include "engine/ui/Label.h"
#include "ui/widgets/TimerLabel.h"

struct GameSession;

// On the winner's screen: what is left to play of the shootout's round, and until when.
class MPWinnerShootoutsEntry final : public TemplateParts {
 public:
  void Init(const GameSession& game);

 private:
  Part<Label> leftToPlay{this, "leftToPlay"};
  Part<Label> roundName{this, "roundName"};
  Part<TimerLabel> endsIn{this, "endsIn"};
};
