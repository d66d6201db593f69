#pragma once
#include <memory>
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "tournaments/lists/TournamentIcons.h"

struct TournamentRibbon;

// What all cards of tournaments show: the course as a picture, the name, the fee, how it is played, and how the player
// stands.
class TournamentCard : public TemplateParts {
 public:
  std::shared_ptr<BaseTournamentData> baseTournamentData;

  Part<Button> button{this, "button"};

 protected:
  // Without a picture of its own, the card shows the tournament's.
  void ShowTournament(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl);
  void ShowRibbon(const std::optional<TournamentRibbon>& shown);

  Part<GameObject> playersSection{this, "playersSection"};  // of one that begins when it is full
  Part<Label> tierLabel{this, "tierLabel"};
  Value<int> spotsLeftThreshold{this, "spotsLeftThreshold", 5};

 private:
  void ShowPicture(Texture* picture);

  Part<TextureWidget> tournamentTexture{this, "tournamentTexture"};
  Part<GameObject> emptyPicture{this, "emptyPicture"};  // until there is one
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<GameObject> feeCoin{this, "feeCoin"};
  Part<Label> playersLabel{this, "playersLabel"};
  Part<TournamentIcons> icons{this, "icons"};
  Part<Widget> ribbon{this, "ribbon"};
  Part<Label> ribbonLabel{this, "ribbonLabel"};
};
