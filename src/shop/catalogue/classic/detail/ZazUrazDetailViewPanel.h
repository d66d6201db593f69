#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/classic/detail/PlayerReview.h"
#include "ui/BasePanel.h"

class ClickListener;
struct Item;

// Shows an item's pictures, requirements, price, description and reviews, with buttons to buy, rent or gift it.
// Subclasses add the details of an item type.
class ZazUrazDetailViewPanel : public BasePanel {
 public:
  enum class ButtonSelection { Purchase = 1, Rent, Gift };

  Event<void(ButtonSelection)> OnButton;  // raised by `ShowPurchasePanel`

  virtual void Init();  // shows the selected item; its buttons stay disabled until `OnItemData`
  // `optionForLevel` is set only for level-up boosts. Data of an item that isn't displayed is ignored.
  void OnItemData(std::shared_ptr<ItemWrapper> wrapper, std::shared_ptr<ItemGroupItem> optionForLevel);
  bool HasItem() const { return itemWrapper != nullptr; }
  void Refresh();  // rebuilds the view from the loaded data
  void AddReviews();
  void ActivateButtons();

  void AttachButtons(ClickListener& listener) const;
  std::optional<ButtonSelection> FindSelection(const GameObject* clicked) const;
  virtual bool SetSelectedItem();  // sets `purchaseItem`; false if the player must choose an option first
  void ShowPurchasePanel();        // the same, and raises `OnButton` as soon as `purchaseItem` is set

 protected:
  void Created() override;
  virtual void SetItemData() {}
  virtual bool IsBuyingLocked() const { return false; }
  void ShowPicture(const std::string& url);

  Part<Label> level{this, "level"};
  Part<Label> price{this, "price"};
  Part<GameObject> purchaseInformationParent{this, "purchaseInformationParent"};
  std::shared_ptr<Item> item;
  std::shared_ptr<ItemWrapper> itemWrapper;
  std::shared_ptr<ItemGroupItem> groupItem;
  bool showPurchaseAfterChoice = false;

 private:
  void Destroyed() override;
  void ShowFacts();
  void ShowLogos();
  void ShowExtraPictures();
  void ChangeImage(GameObject* thumbnail);
  void OfferForCoins(bool isAvailable);
  void OfferForCredits(bool isOwned, bool isRented);

  Part<Label> tier{this, "tier"};
  Part<Label> description{this, "description"};
  Part<Label> benefits{this, "benefits", Optional};
  Part<Label> rentPriceLabel{this, "rentPriceLabel"};
  PartList<GameObject> forCredits{this, "forCredits"};
  PartList<GameObject> forCoins{this, "forCoins"};
  Part<Button> buyButton{this, "buyButton"};
  Part<Button> rentButton{this, "rentButton"};
  Part<Button> giftButton{this, "giftButton"};
  Part<Label> buyButtonLabel{this, "buyButtonLabel"};
  Part<Label> rentButtonLabel{this, "rentButtonLabel"};
  Part<TextureWidget> itemPhoto{this, "itemPhoto"};
  Part<TextureWidget> alternateViewScaled{this, "alternateViewScaled"};
  Part<TextureWidget> brandName{this, "brandName"};
  Part<TextureWidget> brandModel{this, "brandModel"};
  PartList<Button> extraPics{this, "extraPics"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> reviewParent{this, "reviewParent"};
  Part<PlayerReview> reviewPrefab{this, "reviewPrefab"};
  Value<bool> offersRental{this, "offersRental", false};
  Value<bool> clubDisplayOnly{this, "clubDisplayOnly", false};  // buttons stay disabled
};
