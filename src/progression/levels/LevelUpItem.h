/*
 * Declares a card whose widgets are bound by name to a template and whose look depends on two
 * inputs, the display mode and the catalogue record. The owner sets the mode, calls `Init` once
 * the record is known, and fades the card in later. While an order runs, the owner reports its
 * start and end to the card, which knows nothing of requests itself.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "progression/levels/LevelUpOffers.h"
#include "progression/levels/LevelUpSpecs.h"

// The card of an item that a level or a tier offers: how it compares, what it costs, and the button to get it.
class LevelUpItem final : public TemplateParts {
 public:
  using DisplayMode = LevelUpOffers::DisplayMode;

  Part<Button> buyButton{this, "buyButton"};
  Part<Button> rentButton{this, "rentButton"};
  Part<GameObject> fteReference{this, "fteReference"};  // the tutorial points at it
  DisplayMode displayMode = DisplayMode::Tier;          // set before `Init`
  std::shared_ptr<const EquipmentDef> equipmentDef;
  std::shared_ptr<const Item> item;

  // Without the catalogue's record, the card has only a picture and a name.
  void Init(std::shared_ptr<const EquipmentDef> definition, std::shared_ptr<const Item> record);
  // Switches the whole action area, and in either case chooses between the buying and the renting
  // parts by display mode.
  void EnablePurchaseOption(bool enable);
  void SetOwnedTag();
  // A call with true disables the button in use; a call with false is needed afterwards to enable
  // it and restore the offer's text.
  void MakingTransaction(bool isUnderWay);
  void DisableButtons();
  void FadeIn();

  // `Init` turns this off for a tier's card, which only announces the item.
  bool IsOnOffer() const { return actionObject->IsActive(); }
  // Goes by the display mode, not by the record, so coin gear listed under `Rental` counts too.
  bool IsRental() const { return displayMode == DisplayMode::Rental; }
  bool IsCoinItem() const;
  bool GoesIntoBag() const;  // can be equipped right after the purchase

 private:
  void UpdateSpecs();
  Color ColorOf(LevelUpSpecs::Verdict verdict) const;
  void ShowPrice(std::int32_t credits);
  void ShowCoinPrice();
  void ShowRentalDiscount();

  // Both groups belong to `playTween`: the first is played when there is nothing to compare, the
  // second by `FadeIn`.
  static constexpr int noSpecTweenGroup = 10, fadeInTweenGroup = 20;

  Part<GameObject> featuredItemTag{this, "featuredItemTag"};
  Part<GameObject> rentalItemTag{this, "rentalItemTag"};
  Part<GameObject> discountItemTag{this, "discountItemTag"};
  Part<Label> discountTagLabel{this, "discountTagLabel"};
  Part<GameObject> coinItemTag{this, "coinItemTag"};
  Part<TextureWidget> texture{this, "texture"};
  Part<Label> itemName{this, "itemName"};
  Part<GameObject> clubSpecs{this, "clubSpecs"};
  PartList<Label> clubAttributes{this, "clubAttributes"};
  Part<GameObject> putterSpecs{this, "putterSpecs"};
  PartList<Label> putterAttributes{this, "putterAttributes"};
  Part<GameObject> ballSpecs{this, "ballSpecs"};
  PartList<Label> ballAttributes{this, "ballAttributes"};
  Part<GameObject> ownedSprite{this, "ownedSprite"};
  Part<GameObject> actionObject{this, "actionObject"};
  Part<GameObject> priceSprite{this, "priceSprite"};
  Part<Label> price{this, "price"};
  Part<GameObject> freeSprite{this, "freeSprite"};
  Part<Label> coinPrice{this, "coinPrice"};
  Part<Label> buyButtonLabel{this, "buyButtonLabel"};
  Part<Label> rentButtonLabel{this, "rentButtonLabel"};
  Part<PlayTween> playTween{this, "cardTween"};
  // For better and worse values; the other verdicts have fixed colours in `ColorOf`.
  Value<Color> attributePositive{this, "attributePositive", colors::White};
  Value<Color> attributeNegative{this, "attributeNegative", colors::White};
};
