#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct PowerUpDef;

// One effect of the ball with the uses that it has left, or the choice of none.
class SelectFXEntry final : public TemplateParts {
 public:
  void Init(const std::optional<BallEffect>& effect, bool allowPurchase);
  void RefreshHighlight(const std::vector<BallEffect>& effectsOfGame);
  std::string ItemGroupKey() const;  // by which the store sells more of it

  std::optional<BallEffect> effectReference;
  Part<Button> buttonSelect{this, "buttonSelect"}, buttonAddEffect{this, "buttonAddEffect"};
  Part<Button> buttonNoEffect{this, "buttonNoEffect"};

 private:
  static constexpr int redLabelTween = 2, effectCountThreshhold = 3;

  void Destroyed() override;

  Part<Label> nameLabel{this, "nameLabel"}, selectionCountLabel{this, "selectionCountLabel"};
  Part<GameObject> highLight{this, "highLight"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<TextureWidget> imageTexture{this, "imageTexture"};
  std::shared_ptr<const PowerUpDef> powerUp;
};
