#pragma once
#include "tournaments/lists/TournamentCard.h"

// A tournament's card in a list, with the prize and the end date.
class Tournaments2021SmallEntry final : public TournamentCard {
 public:
  void Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl = {});

 private:
  Part<GameObject> endDateSection{this, "endDateSection"};
  Part<Label> endDateLabel{this, "endDateLabel"};
  Part<GameObject> prizeSection{this, "prizeSection"};
  Part<Label> prizeLabel{this, "prizeLabel"};
  Part<GameObject> closedVeil{this, "closedVeil"};  // dims the picture if the player can't enter or play
};
