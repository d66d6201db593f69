/*
 * Binds the labels and arrows of a template and takes all their values in one struct.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// One line that says how the player stands in a round.
class ShootoutLeaderboardStatusEntry final : public TemplateParts {
 public:
  // The defaults let callers name just the fields they have.
  struct Status {
    std::int32_t rank = 0, holesCompleted = 0, holeCount = 0, vsPar = 0, totalScore = 0;
    // Negative for places lost, 0 if the rank is unchanged or no earlier one is known.
    std::int32_t direction = 0;  // places gained
    // If false, both arrows stay hidden, whatever the direction.
    bool showStatusChange = true;
  };
  void Init(const Status& status);

 private:
  Part<Label> rankLabel{this, "rankLabel"};
  Part<Label> holesCompletedLabel{this, "holesCompletedLabel"};
  Part<Label> vsParLabel{this, "vsParLabel"};
  Part<Label> totalScoreLabel{this, "totalScoreLabel"};
  Part<GameObject> arrowUp{this, "arrowUp"}, arrowDown{this, "arrowDown"};
};
