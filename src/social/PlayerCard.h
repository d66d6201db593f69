#pragma once
#include <optional>

#include "data/images/GUIStreamedTexture.h"
#include "engine/data/Decimal.h"
#include "engine/ui/Label.h"

class TextureWidget;

// The sender of an invitation, a gift or a message: <use file="Social/PlayerCard" field="playerCard"/>.
class PlayerCard final : public TemplateParts {
 public:
  PlayerCard();
  ~PlayerCard() override;

  struct Facts {
    std::string userId;
    std::string name, tier;  // as they are shown
    int level = 0;
    std::string average;      // empty: the player has none yet
    std::string countryCode;  // empty: no flag
  };
  static std::string AverageText(const std::optional<Decimal>& average);

  void Show(const Facts& player);

 private:
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<Label> avgLabel{this, "avgLabel"};
  Part<GUIStreamedTexture> profileTexture{this, "profileTexture"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
};
