#pragma once
#include "tournaments/lists/TournamentCard.h"

// A tournament's card in a list, with what there is to win and until when.
class Tournaments2021SmallEntry final : public TournamentCard {
 public:
  void Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl = {});

 private:
  Part<GameObject> endDateSection{this, "endDateSection"};
  Part<Label> endDateLabel{this, "endDateLabel"};
  Part<GameObject> prizeSection{this, "prizeSection"};
  Part<Label> prizeLabel{this, "prizeLabel"};
  Part<GameObject> closedVeil{this, "closedVeil"};  // over the picture of what can't be entered or played
};
