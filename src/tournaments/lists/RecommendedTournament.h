#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "tournaments/lists/TournamentIcons.h"

// A card of the event calendar, which players with a swing device choose from: a tournament or, without one, the way to
// make one.
class RecommendedTournament final : public TemplateParts {
 public:
  std::shared_ptr<BaseTournamentData> baseTournamentData;

  void Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl = {});

 private:
  void ShowDateOrPlayers();
  void ShowRibbon();

  Part<GameObject> activeTournament{this, "activeTournament"};
  Part<GameObject> createNewTournament{this, "createNewTournament"};
  Part<TextureWidget> tournamentTexture{this, "tournamentTexture"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<GameObject> feeCoin{this, "feeCoin"};
  Part<GameObject> dateSection{this, "dateSection"};
  Part<Label> dateLabel{this, "dateLabel"};
  Part<GameObject> playersSection{this, "playersSection"};
  Part<Label> playersLabel{this, "playersLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<TournamentIcons> icons{this, "icons"};
  Part<Widget> ribbon{this, "ribbon"};
  Part<Label> ribbonLabel{this, "ribbonLabel"};
  Value<int> spotsLeftThreshold{this, "spotsLeftThreshold", 5};
};
