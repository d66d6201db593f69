/*
 * Lets the card's commands set a mode, wait for one click and compare it with the public buttons,
 * while the panel itself carries out no purchase. Init or InitForViewOnly must come first, as they
 * supply the shared data that the other modes read. The three checkouts differ in the state and
 * the locks they pass to OpenCheckout, and SetForDetails leads back from each of them.
 */
#pragma once
#include "shop/store/card/TopShopItemCardEntry.h"
#include "shop/store/checkout/choices/OptionEntries.h"
#include "ui/BasePanel.h"

class TopShopCheckOutEntry;
class TopShopClubLoftEntry;
class TopShopCompareEntry;

// Holds an item's card, the choices of its checkout, and the comparison of two items. Only one command at a time
// listens to the clicks.
class TopShopDetailCardPanel final : public BasePanel {
 public:
  TopShopDetailCardPanel();
  ~TopShopDetailCardPanel() override;

  static constexpr double apparelPostPurchaseDelay = 1.5;  // seconds

  void Init(const std::shared_ptr<TopShopData>& data, bool allowItemPaging);
  void InitForViewOnly(const std::shared_ptr<TopShopData>& data);
  void InitNewItem();  // call when the selection has changed
  void DisplayCompareCard(bool show);

  void SetForDetails();
  void SetForCheckout() { OpenCheckout(TopShopItemCardEntry::State::Purchase, ItemLocks::Shown); }
  void SetForRenting() { OpenCheckout(TopShopItemCardEntry::State::Renting, ItemLocks::Shown); }
  // Locks are ignored among the choices of a gift, but the card's confirm button still follows
  // what the shared data allows for the gift aisle.
  void SetForGifting() { OpenCheckout(TopShopItemCardEntry::State::Gifting, ItemLocks::Ignored); }
  // The second step of a gift, to be called after SetForGifting: entering a state hides the form,
  // so the reverse order would leave it hidden.
  void ShowGiftForm();

  void SetSelection(const TopShopSmallIconEntry& icon);
  // Changes data, checkout and card together. Calling SetNewLoft on the card alone would leave its
  // price on the old choice.
  void SetLoft(const TopShopClubLoftEntry& loft);
  void ApplyLoftOrVariation(const GameObject& clicked);  // any other click changes nothing
  void RefreshLimitedItem();

  void MoveArrowsOffScreen();
  void MoveArrowsOnScreen();
  void EnablePagingButtons(bool enable);
  Routine FadeOutData() { return Play(dataFadeOutGroup); }
  Routine FadeInData() { return Play(dataFadeInGroup); }
  Routine AnimateApparelPurchase() { return Play(apparelPurchaseGroup); }
  void AnimateMaxedApparelPurchase();

  RoutineOf<Ref<GameObject>> NextClick();         // or the back key
  void DropClicks() { clickListener->PopAll(); }  // discards the clicks since the last wait

  // Public, so that a command can tell which of the buttons was clicked.
  Part<TopShopItemCardEntry> currentEntry{this, "currentEntry"};
  Part<TopShopCheckOutEntry> checkoutEntry{this, "checkoutEntry"};
  Part<TopShopCompareEntry> compareEntry{this, "compareEntry"};
  Part<Button> moveLeftButton{this, "moveLeftButton"};
  Part<Button> moveRightButton{this, "moveRightButton"};

 private:
  // Groups of opposite sign are a pair, one for leaving and one for returning. The numbers must
  // agree with those of the tweens in the panel's template.
  static constexpr int arrowsOffGroup = -151, arrowsOnGroup = 151, dataFadeOutGroup = -300, dataFadeInGroup = 300;
  static constexpr int apparelPurchaseGroup = 125, maxedApparelGroup = 205;

  void OpenCheckout(TopShopItemCardEntry::State state, ItemLocks locks);
  void FollowChoices();
  Routine Play(int tweenGroup);
  // Without this the device keys would stay enabled for a listener whose panel is gone.
  void Destroyed() override { clickListener->DisableDeviceKeys(); }

  Part<GameObject> arrows{this, "arrows"};
  Part<PlayTween> playTween{this, "playTween"};
  std::shared_ptr<TopShopData> shopData;
  // One listener for the panel's whole life, so DropClicks discards from the same queue that
  // NextClick reads.
  const Ref<ClickListener> clickListener = New<ClickListener>();
};

Ref<TopShopDetailCardPanel> CreateTopShopDetailCardPanel();
