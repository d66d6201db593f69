#pragma once
#include <memory>
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "tournaments/lists/TournamentIcons.h"

struct TournamentRibbon;

// Base of all tournament cards: the picture, the name, the fee, icons for the rules, and a ribbon with the player's
// status.
class TournamentCard : public TemplateParts {
 public:
  std::shared_ptr<BaseTournamentData> baseTournamentData;

  Part<Button> button{this, "button"};

 protected:
  // If `imageUrl` is empty, the tournament's own picture is shown.
  void ShowTournament(const std::shared_ptr<BaseTournamentData>& tournament, const std::string& imageUrl);
  void ShowRibbon(const std::optional<TournamentRibbon>& shown);

  Part<GameObject> playersSection{this, "playersSection"};  // only for ready-go tournaments
  Part<Label> tierLabel{this, "tierLabel"};
  Value<int> spotsLeftThreshold{this, "spotsLeftThreshold", 5};

 private:
  void ShowPicture(Texture* picture);

  Part<TextureWidget> tournamentTexture{this, "tournamentTexture"};
  Part<GameObject> emptyPicture{this, "emptyPicture"};  // until the picture is loaded
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<GameObject> feeCoin{this, "feeCoin"};
  Part<Label> playersLabel{this, "playersLabel"};
  Part<TournamentIcons> icons{this, "icons"};
  Part<Widget> ribbon{this, "ribbon"};
  Part<Label> ribbonLabel{this, "ribbonLabel"};
};
