/*
 * Declares a tile whose parts are bound by name and whose content is set in overridable steps.
 * SetEquipped(), SetTimer() and SetGift() are empty here, so a subclass can add those features
 * without touching Init(). A single part marked Optional may be absent and needs a null check
 * before use, as in SetName().
 */
#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/store/tiles/SaleAlert.h"
#include "shop/store/tiles/TopShopItemPrice.h"
#include "ui/tweens/DynamicColorTween.h"

class TopShopItemStatusEntry;
struct Item;

// The tile of one item in a list, in the store and in the equipment screen. Call Init() only once.
class ItemEntry : public TemplateParts {
 public:
  // A second call would instantiate another brand entry, and another status banner if the item has
  // a status, beside the first.
  void Init(const std::shared_ptr<Item>& item);
  void ChangeColor(const Color& color);

  static bool IsMultiColor(const Item& item);
  static bool IsMultipleChoice(const Item& item);

  std::shared_ptr<Item> currentItem;

 protected:
  virtual void SetEquipped(const Item& /*item*/) {}
  virtual void SetLevel(const Item& item);
  virtual void SetTimer(const Item& /*item*/) {}
  virtual void SetSaleAlert(const Item& item);
  // The base SetStatusBanner() calls this just for items with a banner status. Override this one
  // to change what the banner holds, and that one to change when it appears.
  virtual void CreateStatusBanner(const Item& item);
  virtual void SetPrice(const Item& item);
  virtual void SetStatusBanner(const Item& item);
  virtual void SetColorVisuals(const Item& item);
  virtual void SetGift(const Item& /*item*/) {}

  Ref<TopShopItemStatusEntry> StatusBanner();  // a new one, not yet filled
  void Destroyed() override;

  Part<GameObject> timerBarLocator{this, "timerBarLocator", Optional};
  Part<GameObject> brandBannerLocator{this, "brandBannerLocator"};
  Part<GameObject> statusBannerLocator{this, "statusBannerLocator"};
  Part<GameObject> levelSection{this, "levelSection"};
  Part<GameObject> priceSection{this, "priceSection"};
  Part<GameObject> equippedSection{this, "equippedSection"};
  Part<Label> itemName{this, "itemName", Optional};
  Part<Label> level{this, "level"};
  Part<Label> rentalOrOwned{this, "rentalOrOwned"};
  Part<TextureWidget> itemTexture{this, "itemTexture"};
  Part<Sprite> multiColorSprite{this, "multiColorSprite"};
  Part<Sprite> multipleChoiceSprite{this, "multipleChoiceSprite"};
  Part<TopShopItemPrice> itemPrice{this, "itemPrice"};
  Part<SaleAlert> saleAlert{this, "saleAlert"};
  Part<PlayTween> playTween{this, "playTween", Optional};
  // Bound under "colorTweens", not under the field's name. ChangeColor() does nothing if the list
  // is empty.
  PartList<DynamicColorTween> allColorTweens{this, "colorTweens", Optional};  // what takes the tile's colour

 private:
  void CreateBrandEntry(const Item& item);
  void SetTexture(const Item& item);
  void SetColorSwatch(const Item& item);
  void SetName(const Item& item);
};
