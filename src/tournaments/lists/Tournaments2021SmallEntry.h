#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "tournaments/lists/TournamentIcons.h"

// A tournament's card in a list: its course as a picture, what there is to win, until when, and how the player stands.
class Tournaments2021SmallEntry final : public TemplateParts {
 public:
  std::shared_ptr<BaseTournamentData> baseTournamentData;

  // Without a picture of its own, the card shows the tournament's.
  void Init(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl = {});

  Part<Button> button{this, "button"};

 private:
  void ShowPrize();
  void ShowRibbon();

  Part<TextureWidget> tournamentTexture{this, "tournamentTexture"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<GameObject> endDateSection{this, "endDateSection"};
  Part<Label> endDateLabel{this, "endDateLabel"};
  Part<GameObject> prizeSection{this, "prizeSection"};
  Part<Label> prizeLabel{this, "prizeLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<GameObject> feeCoin{this, "feeCoin"};
  Part<GameObject> playersSection{this, "playersSection"};
  Part<Label> playersLabel{this, "playersLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<TournamentIcons> icons{this, "icons"};
  Part<Widget> ribbon{this, "ribbon"};
  Part<Label> ribbonLabel{this, "ribbonLabel"};
  Part<GameObject> closedVeil{this, "closedVeil"};  // over the picture of what can't be entered or played
  Value<int> spotsLeftThreshold{this, "spotsLeftThreshold", 5};
};
