/*
 * Declares a list entry for a single ball effect, built as a template of named parts. Its three
 * buttons are public, while the labels, the highlight, the tween and the texture stay private to
 * the entry. `RefreshHighlight` is separate from `Init`, so the highlight can be brought up to
 * date without passing the effect again.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/equipment/OwnedEquipmentData.h"

struct PowerUpDef;

// A ball effect with its remaining uses, or the option of no effect.
class SelectFXEntry final : public TemplateParts {
 public:
  void Init(const std::optional<BallEffect>& effect, bool allowPurchase);
  void RefreshHighlight(const std::vector<BallEffect>& effectsOfGame);
  std::string ItemGroupKey() const;  // key of the store's option with more uses

  // Empty for the option of no effect, so test it before reading the value.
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
  // Shared and const: the entry keeps the definition alive but can't change it.
  std::shared_ptr<const PowerUpDef> powerUp;
};
