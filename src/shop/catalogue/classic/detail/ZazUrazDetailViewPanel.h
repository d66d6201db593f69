#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/classic/detail/PlayerReview.h"
#include "ui/BasePanel.h"

class ClickListener;
struct Item;

// One item with its pictures, limits, price, description and reviews, and the buttons that buy, rent and give it. The
// kinds of items add what is theirs.
class ZazUrazDetailViewPanel : public BasePanel {
 public:
  enum class ButtonSelection { Purchase = 1, Rent, Gift };

  Event<void(ButtonSelection)> OnButton;  // from `ShowPurchasePanel`

  virtual void Init();  // shows the selected item; its buttons wait for its data
  // The option is that of a level-up boost. Data of another item than the one on show is ignored.
  void OnItemData(std::shared_ptr<ItemWrapper> wrapper, std::shared_ptr<ItemGroupItem> optionForLevel);
  bool HasItem() const { return itemWrapper != nullptr; }
  void Refresh();  // all of it anew, with the data that it has
  void AddReviews();
  void ActivateButtons();

  void AttachButtons(ClickListener& listener) const;
  std::optional<ButtonSelection> FindSelection(const GameObject* clicked) const;
  virtual bool SetSelectedItem();  // names what the purchase flow is to buy; false when the player must choose first
  void ShowPurchasePanel();        // the same, and tells `OnButton` as soon as they have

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
  Value<bool> clubDisplayOnly{this, "clubDisplayOnly", false};  // its buttons are never armed
};
