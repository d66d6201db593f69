/*
 * Handles what the cards share: the description overlay and the comparison toggle. The player's
 * choice to compare is kept in the shop data, so it carries over from card to card. Changes made
 * by code set the toggle silently and then apply the state through CheckComparedOn or
 * SetComparisonOff, while a player's change arrives through OnComparisonToggle.
 */
#include "shop/store/card/ItemAttributesEntry.h"

#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopData.h"
#include "ui/ClickListener.h"

void ItemInfoOverlayEntry::Created() {
  // The section follows the toggle, so the other methods set only the toggle to open or close it.
  toggle->onChange.Add(this, [this](Toggle*) { infoSection->SetActive(toggle->Value()); });
}

void ItemInfoOverlayEntry::Init(const std::string& info) {
  SetText(info);
  HideInfo();
}

void ItemInfoOverlayEntry::InitAndShow(const std::string& info, bool disableToggle) {
  infoText->SetText(info);
  toggle->Set(true);
  if (disableToggle) DisableToggle();
}

void ItemInfoOverlayEntry::SetText(const std::string& text) {
  // An empty text hides the whole entry, so the old text can stay in the label.
  if (!text.empty()) infoText->SetText(text);
  gameObject->SetActive(!text.empty());
}

void ItemInfoOverlayEntry::HideInfo() {
  toggle->Set(false);
  toggle->gameObject->SetActive(true);
}

Ref<ClickListener> ItemAttributesEntry::CreateClickListener() { return New<ClickListener>(); }

void ItemAttributesEntry::UpdateItem(const std::shared_ptr<Item>& item) {
  CreateStats(item);
  // The empty template name means that an existing overlay gets the new text, but none is created.
  CreateItemInfo(item->descriptionShort, "");
  // Needed last, because the rows made by CreateStats begin with their comparison off.
  CheckComparedOn();
}

void ItemAttributesEntry::CreateItemInfo(const std::string& description, const std::string& infoTemplate) {
  if (infoEntry) return infoEntry->SetText(description);
  if (infoTemplate.empty()) return;
  infoEntry = Instantiate<ItemInfoOverlayEntry>(infoTemplate, gameObject);
  infoEntry->Init(description);
}

void ItemAttributesEntry::CreateAndShowItemInfo(const std::string& description, const std::string& infoTemplate,
                                                bool disableToggle) {
  if (!infoEntry) infoEntry = Instantiate<ItemInfoOverlayEntry>(infoTemplate, gameObject);
  infoEntry->InitAndShow(description, disableToggle);
}

void ItemAttributesEntry::SetComparison(bool isPossible) {
  ShowComparisonToggle(isPossible);
  if (isPossible) return InitComparison();
  // Set silently: a notification would reach OnComparisonToggle and overwrite the player's saved
  // choice with false.
  if (comparisonToggle) comparisonToggle->Set(false, Toggle::Notify::No);
  SetComparisonOff();
}

void ItemAttributesEntry::ShowComparisonToggle(bool show) {
  if (comparisonSection) comparisonSection->SetActive(show);
}

void ItemAttributesEntry::AttachComparisonToggle() {
  if (!comparisonToggle) return;
  // Removed before it is added, so that repeated calls leave one handler attached.
  comparisonToggle->onChange.Remove(this, &ItemAttributesEntry::OnComparisonToggle);
  comparisonToggle->onChange.Add(this, &ItemAttributesEntry::OnComparisonToggle);
}

void ItemAttributesEntry::OnComparisonToggle(Toggle* toggle) {
  if (shopData) shopData->showComparison = toggle->Value();
  CheckComparedOn();
}

void ItemAttributesEntry::InitComparison() {
  if (comparisonToggle && shopData) comparisonToggle->Set(shopData->showComparison, Toggle::Notify::No);
  CheckComparedOn();
}

void ItemAttributesEntry::CheckComparedOn() {
  // A template without a toggle never shows the comparison.
  if (comparisonToggle && comparisonToggle->Value()) {
    SetComparisonOn();
  } else {
    SetComparisonOff();
  }
}
