#pragma once
#include "tournaments/lists/TournamentCard.h"

// A card of the event calendar, which players with a swing device choose from: a tournament or, without one, the way to
// make one.
class RecommendedTournament final : public TournamentCard {
 public:
  void Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl = {});

 private:
  Part<GameObject> activeTournament{this, "activeTournament"};
  Part<GameObject> createNewTournament{this, "createNewTournament"};
  Part<GameObject> dateSection{this, "dateSection"};
  Part<Label> dateLabel{this, "dateLabel"};
};
