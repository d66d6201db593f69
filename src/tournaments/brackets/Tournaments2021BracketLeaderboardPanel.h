#pragma once
#include "tournaments/brackets/BracketsPanel.h"

// A bracket whose clock has a label for each of its parts. Nothing in the game uses it yet.
class Tournaments2021BracketLeaderboardPanel final : public BracketsPanel {
 private:
  void ShowTimeLeft(TimeSpan left) override;

  PartList<Label> endDateHoursLabels{this, "endDateHoursLabel"};
  PartList<Label> endDateMinutesLabels{this, "endDateMinutesLabel"};
  PartList<Label> endDateSecondsLabels{this, "endDateSecondsLabel"};
};

Ref<Tournaments2021BracketLeaderboardPanel> CreateTournaments2021BracketLeaderboardPanel();
