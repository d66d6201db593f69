#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/catalogue/ItemWrapper.h"

struct Item;
struct TopShopData;

// The small controls of the checkout. FindChosen() expects each toggle on the entry's own object.

// Gifts ignore the player's own tier and level.
enum class ItemLocks { Shown, Ignored };

// Returns the clicked entry if it has this type and is switched on, or null.
template <class Entry>
const Entry* FindChosen(const GameObject& clicked) {
  const Entry* entry = clicked.Find<Entry>();
  return entry && entry->toggle->Value() ? entry : nullptr;
}

// Marks an option as owned or rented.
class TopShopItemStatusBanner final : public TemplateParts {
 public:
  void Show(bool isOwned, bool isRented);  // hidden if neither

 private:
  Part<Sprite> background{this, "background"};
  Part<Label> ownedOrRentedLabel{this, "ownedOrRentedLabel"};
};

// One colour, style or pack of an item.
class TopShopSmallIconEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopSmallIconEntry";

  void Init(const TopShopData& shopData, const ItemGroupItem& option, ItemLocks locks);
  void Init(const TopShopData& shopData, ItemLocks locks);  // of the selected item itself
  const std::shared_ptr<Item>& ChoosenItem() const { return groupItem ? groupItem->item : currentItem; }

  Part<Toggle> toggle{this, "toggle"};
  std::optional<ItemGroupItem> groupItem;

 private:
  void SetLocked(ItemLocks locks);
  void SetOwnedOrRented(const TopShopData& shopData, const Guid& id);
  void SetImageVisuals();
  void Destroyed() override;

  Part<GameObject> lockedSection{this, "lockedSection"};
  Part<TextureWidget> iconTexture{this, "iconTexture"};
  Part<Label> keyLabel{this, "keyLabel"};  // a quantity or a duration, in place of the picture
  Part<TopShopItemStatusBanner> itemStatusBanner{this, "itemStatusBanner"};
  std::shared_ptr<Item> currentItem;
};

// One size of a pack, or one duration.
class TopShopQuantityEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopQuantityEntry";

  void Init(const ItemGroupItem& option);            // its key is like "5 passes"
  void InitBallEffect(const ItemGroupItem& option);  // like "Comet-100_Shots"

  Part<Toggle> toggle{this, "toggle"};
  ItemGroupItem groupItem;

 private:
  void Show(const ItemGroupItem& option, const std::string& amountAndUnit, char separator);

  Part<Label> quantity{this, "quantity"};
  Part<Label> duration{this, "duration"};
  Part<Label> price{this, "price"};
};

// Selects a quantity from 1 to the maximum, with wrap-around.
class TopShopQuantityAmountEntry final : public TemplateParts {
 public:
  void InitWithMaxAmount(std::int32_t most);
  void ResetQuantity();
  std::int32_t SelectedQuantity() const { return selectedQuantity; }

  Event<void(std::int32_t)> OnQuantityChanged;

 private:
  void Created() override;
  void SetQuantity(std::int32_t to);
  void WrapQuantity(int step);

  Part<Button> lessButton{this, "lessButton"};
  Part<Button> moreButton{this, "moreButton"};
  Part<Label> quantity{this, "quantity"};
  std::int32_t maxQuantity = 999, selectedQuantity = 0;
};
