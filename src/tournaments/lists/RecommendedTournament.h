#pragma once
#include "tournaments/lists/TournamentCard.h"

// A card of the event calendar for players with a swing device. Without a tournament, the card leads to creating one.
class RecommendedTournament final : public TournamentCard {
 public:
  void Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl = {});

 private:
  Part<GameObject> activeTournament{this, "activeTournament"};
  Part<GameObject> createNewTournament{this, "createNewTournament"};
  Part<GameObject> dateSection{this, "dateSection"};
  Part<Label> dateLabel{this, "dateLabel"};
};
