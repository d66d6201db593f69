#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "shop/store/card/ItemAttributesEntry.h"
#include "shop/store/card/TopShopItemCoreEntry.h"
#include "shop/store/tiles/SaleAlert.h"
#include "shop/store/tiles/TopShopItemPrice.h"
#include "ui/tweens/DynamicColorTween.h"

class TopShopCheckoutGiftEntry;
class TopShopItemStatusEntry;
class TopShopSmallIconEntry;
enum class CheckoutAisle;
struct ShopOption;

// The large card of one item, which shows the details or serves as the checkout for buying, giving or renting. Clicks
// on its buttons are handled by the commands.
class TopShopItemCardEntry final : public TemplateParts {
 public:
  enum class State { Details, Purchase, Gifting, Renting, ViewOnly };

  void RefreshDetails(const std::shared_ptr<TopShopData>& data);      // the selection, with its details
  void RefreshItem();                                                 // the selection has changed; the state stays
  void RefreshLimitedItem();                                          // its price and stock have changed
  void InitWithoutDetails(const std::shared_ptr<TopShopData>& data);  // the selected item, and no statistics
  void SetState(State to);
  void CalloutAction(const std::string& text) { action->SetText(text); }
  void ShowPrice(const ShopOption& chosen);  // in place of the selection's
  void SetName(const std::string& name) { itemName->SetText(name); }
  void InitForGifting();  // shows the form for the recipient
  void ForgetRecipient();
  void ShowGetItemButton(bool show) { getItemButton->gameObject->SetActive(show); }

  // Choices
  void SetNewGroupItem(const TopShopSmallIconEntry& icon);
  void SetNewLoft(const TopShopClubLoftEntry& loft);
  void QuantityChanged(std::int32_t quantity);
  void ChangeVariation(const TopShopItemVariationsEntry& entry) { coreEntry->ChangeVariation(entry); }

  void AttachTo(ClickListener& clicks) const;      // the controls that it has now
  bool IsWayOut(const GameObject* clicked) const;  // of the checkout: its own buttons, or the back key

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> giftButton{this, "giftButton"};
  Part<Button> rentButton{this, "rentButton"};
  Part<Button> purchaseButton{this, "purchaseButton"};
  Part<Button> cancelButton{this, "cancelButton"};    // leaves the checkout
  Part<Button> getItemButton{this, "getItemButton"};  // confirms it
  Part<GameObject> tieredSpenderWidgetLocator{this, "tieredSpenderWidgetLocator"};
  Ref<TopShopCheckoutGiftEntry> giftEntry;

 private:
  static constexpr int colorTweenGroup = 810, actionHeaderTweenGroup = 815;

  void Update() override;
  bool IsCheckout() const { return state != State::Details && state != State::ViewOnly; }
  void CreateDetails();
  void InitItemDetails();
  template <class T>
  T& ReplaceDetails();
  void SetNameAndLevel(const Item& item);
  void SetStatusBanner();
  Color ColorOfState() const;
  void SetButtons();
  void NameAction();
  std::string OfferText() const;
  void NameButton(bool pays);
  CheckoutAisle AisleOfState() const;
  void SetPrice();

  Part<TopShopItemCoreEntry> coreEntry{this, "coreEntry"};
  Part<GameObject> statusBannerLocator{this, "statusBannerLocator"};
  Part<GameObject> itemAttributesLocator{this, "itemAttributesLocator"};
  Part<GameObject> giftingLocator{this, "giftingLocator"};
  Part<GameObject> calloutSection{this, "calloutSection"};
  Part<GameObject> levelSection{this, "levelSection"};
  Part<GameObject> actionTable{this, "actionTable"};  // the price, and all that belongs to it
  Part<Label> itemLevel{this, "itemLevel"};
  Part<Label> itemName{this, "itemName"};
  Part<Label> action{this, "action"};
  Part<Label> priceAction{this, "priceAction"};  // the action, or what the item still requires
  Part<GameObject> lockIcon{this, "lockIcon"};
  Part<Label> getItemButtonText{this, "getItemButtonText"};
  Part<Label> getItemButtonPrice{this, "getItemButtonPrice"};
  Part<GameObject> getItemButtonPriceSection{this, "getItemButtonPriceSection"};
  Part<Label> rentalDuration{this, "rentalDuration"};
  Part<Label> legalText{this, "legalText"};
  Part<Sprite> currencyTypeSprite{this, "currencyTypeSprite"};
  Part<TopShopItemPrice> itemPrice{this, "itemPrice"};
  Part<SaleAlert> saleAlert{this, "saleAlert"};
  Part<PlayTween> playTween{this, "cardTween"};
  PartList<DynamicColorTween> allColorTweens{this, "colorTweens"};

  Ref<ItemAttributesEntry> detailEntry;
  Ref<TopShopItemStatusEntry> statusEntry;
  std::shared_ptr<TopShopData> shopData;
  std::shared_ptr<Item> currentItem;
  State state = State::Details;
  std::int32_t currentQuantity = 1;
  bool showsSale = false;
};
