/*
 * Switches the panel between an item's details, its checkout and the comparison of two items, and
 * keeps card and checkout on the same choice. Both entries work from one shared TopShopData: a
 * choice goes to the data or the checkout entry first, and then the card reads it back to set its
 * price and buttons. The arrows, fades and purchase effects are tween groups of a single
 * PlayTween. A command sets a mode, then waits in NextClick for the next control or the back key.
 */
#include "shop/store/card/TopShopDetailCardPanel.h"

#include "shop/catalogue/Item.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/TopShopCompareEntry.h"
#include "shop/store/checkout/choices/TopShopCheckOutEntry.h"
#include "shop/store/checkout/choices/TopShopClubLoftEntry.h"
#include "ui/tweens/PlayTweenHelper.h"

// Constructor and destructor are defaulted here and not in the header, because this is where the
// entries that the header merely declares are complete types.
TopShopDetailCardPanel::TopShopDetailCardPanel() = default;
TopShopDetailCardPanel::~TopShopDetailCardPanel() = default;

PANEL(CreateTopShopDetailCardPanel, TopShopDetailCardPanel, "TopShop/TopShopDetailCardPanel", BaseWidth)

void TopShopDetailCardPanel::Init(const std::shared_ptr<TopShopData>& data, bool allowItemPaging) {
  shopData = data;
  InitNewItem();
  const bool isComparing = ZazUrazLogic::IsComparisonMode();
  // Paging needs at least two items in the filtered list; with one there is nothing to turn to.
  arrows->SetActive(!isComparing && allowItemPaging && TopShopLogic::GetFilteredItemList(data->filterData).size() > 1);
  // Both selected entries are dereferenced, so comparison mode must not be on before two items
  // have been picked.
  if (isComparing) compareEntry->Init(*ZazUrazLogic::selectedEntry1, *ZazUrazLogic::selectedEntry2);
  DisplayCompareCard(isComparing);
}

void TopShopDetailCardPanel::InitForViewOnly(const std::shared_ptr<TopShopData>& data) {
  shopData = data;
  InitNewItem();
  // Name and state have to follow InitNewItem, whose RefreshDetails writes the item's usual name
  // and sets the Details state.
  currentEntry->SetName(data->selectedItem->marketingName);
  currentEntry->SetState(TopShopItemCardEntry::State::ViewOnly);
  arrows->SetActive(false);
}

void TopShopDetailCardPanel::InitNewItem() {
  checkoutEntry->gameObject->SetActive(false);
  currentEntry->RefreshDetails(shopData);
}

void TopShopDetailCardPanel::DisplayCompareCard(bool show) {
  compareEntry->gameObject->SetActive(show);
  currentEntry->gameObject->SetActive(!show);
}

void TopShopDetailCardPanel::SetForDetails() {
  checkoutEntry->gameObject->SetActive(false);
  // The recipient is dropped here, so the next gift starts with a new form instead of the last
  // one's entries.
  currentEntry->ForgetRecipient();
  currentEntry->SetState(TopShopItemCardEntry::State::Details);
}

void TopShopDetailCardPanel::OpenCheckout(TopShopItemCardEntry::State state, ItemLocks locks) {
  checkoutEntry->gameObject->SetActive(true);
  // SetState puts the quantity back to 1 and prices the item for the new aisle. FollowChoices runs
  // last, so that a loft or variation already chosen in the checkout replaces the item that the
  // card showed before.
  checkoutEntry->Init(shopData, locks);
  currentEntry->SetState(state);
  FollowChoices();
}

void TopShopDetailCardPanel::ShowGiftForm() {
  checkoutEntry->gameObject->SetActive(false);
  currentEntry->InitForGifting();
}

void TopShopDetailCardPanel::SetSelection(const TopShopSmallIconEntry& icon) {
  // The checkout entry goes first, because SetNewGroupItem takes the shown item from the shared
  // data and not from the icon. The lofts belong to the colour, so they are applied again
  // afterwards.
  checkoutEntry->SelectionChange(*icon.ChoosenItem());
  currentEntry->SetNewGroupItem(icon);
  FollowChoices();
}

// Updates the card for the selected loft or figure. Each colour of a wedge has its own lofts, and it is the loft that
// is owned, rented or locked.
void TopShopDetailCardPanel::FollowChoices() {
  for (const Toggle* choice : checkoutEntry->gameObject->FindAllInChildren<Toggle>()) {
    ApplyLoftOrVariation(*choice->gameObject);
  }
}

void TopShopDetailCardPanel::SetLoft(const TopShopClubLoftEntry& loft) {
  // The shared data must have the new loft before the card does: SetNewLoft ends by pricing
  // shopData->Chosen() and asking the data what can be bought.
  shopData->Choose(loft.groupItem);
  checkoutEntry->LoftChange(loft);
  currentEntry->SetNewLoft(loft);
}

void TopShopDetailCardPanel::ApplyLoftOrVariation(const GameObject& clicked) {
  if (const auto* loft = FindChosen<TopShopClubLoftEntry>(clicked)) {
    SetLoft(*loft);
  } else if (const auto* variation = FindChosen<TopShopItemVariationsEntry>(clicked)) {
    currentEntry->ChangeVariation(*variation);
  }
}

void TopShopDetailCardPanel::RefreshLimitedItem() {
  // The card falls back to the selected item here, so FollowChoices has to bring back the loft
  // that was chosen.
  currentEntry->RefreshLimitedItem();
  checkoutEntry->Init(shopData, ItemLocks::Shown);
  FollowChoices();
}

void TopShopDetailCardPanel::MoveArrowsOffScreen() {
  // Disabled before the tween starts, so that no page is turned while the arrows slide out. On the
  // way back nothing waits for the tween, so the buttons work while the arrows still move.
  EnablePagingButtons(false);
  PlayTweenHelper::PlayTweenGroup(playTween, arrowsOffGroup, /*resetOnPlay=*/true);
}
void TopShopDetailCardPanel::MoveArrowsOnScreen() {
  PlayTweenHelper::PlayTweenGroup(playTween, arrowsOnGroup, /*resetOnPlay=*/true);
  EnablePagingButtons(true);
}
void TopShopDetailCardPanel::EnablePagingButtons(bool enable) {
  moveLeftButton->SetEnabled(enable);
  moveRightButton->SetEnabled(enable);
}

void TopShopDetailCardPanel::AnimateMaxedApparelPurchase() {
  PlayTweenHelper::PlayTweenGroup(playTween, maxedApparelGroup, /*resetOnPlay=*/true);
}

Routine TopShopDetailCardPanel::Play(int tweenGroup) {
  // Awaiting the finish lets a caller change the data between FadeOutData and FadeInData, while
  // nothing of it shows.
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, tweenGroup, PlayTween::Direction::Forward, true);
}

// The controls of the cards change with the item, so they are attached again for each wait.
RoutineOf<Ref<GameObject>> TopShopDetailCardPanel::NextClick() {
  // The comparison's buttons are attached whether or not it is on show, so one wait serves both
  // views.
  for (Button* button : {&*moveLeftButton, &*moveRightButton, &*compareEntry->closeButton,
                         &*compareEntry->leftSide->purchaseButton, &*compareEntry->rightSide->purchaseButton}) {
    clickListener->Attach(button);
  }
  currentEntry->AttachTo(*clickListener);
  // The toggles are searched for at each wait, since a new selection or a new Init of the checkout
  // can bring other ones.
  for (Toggle* choice : checkoutEntry->gameObject->FindAllInChildren<Toggle>()) clickListener->Attach(choice);
  co_return co_await clickListener->NextOrBack();
}
