#include "shop/equipment/balls/PurchaseBallPanel.h"

#include "core/strings/StringTable.h"
#include "ui/ClickListener.h"

void PurchaseBallPanel::Created() {
  alphaTween->onFinished.Add(this, [this](Tween*) { alphaTween->gameObject->SetActive(isActive); });
}

void PurchaseBallPanel::EnablePurchasingPanel(SubPanelScreen screen, const std::string& title,
                                              const std::string& body) {
  closeButton->gameObject->SetActive(true);
  currentPanel = panels.at(std::size_t(screen));
  for (const auto& panel : panels) panel->gameObject->SetActive(panel == currentPanel);
  purchaseParent->SetActive(false);
  currentPanel->title->SetText(title);
  if (currentPanel->body) currentPanel->body->SetText(body.empty() ? ballItemName : body);
}

void PurchaseBallPanel::SetToPurchasing(bool isPurchasing) {
  ShowStatus("Purchasing");
  purchaseParent->SetActive(isPurchasing);
  currentPanel->gameObject->SetActive(!isPurchasing);
}

void PurchaseBallPanel::ShowStatus(std::string_view key) {
  currentPanel->gameObject->SetActive(false);
  purchaseParent->SetActive(true);
  purchasingStatusLabel->SetText(StringTable::GetString(key));
}

void PurchaseBallPanel::ActivatePanel(bool active) {
  if (std::exchange(isActive, active) == active) return;
  if (active) alphaTween->gameObject->SetActive(true);
  // The offer ends as soon as its purchase has, so the outcome stays until it can have been read.
  const bool lingers = !active && purchaseParent->IsActive();
  alphaTween->delay = lingers ? *statusSeconds : 0;
  alphaTween->Play(active);
  if (lingers) alphaTween->ResetToBeginning();
}

Ref<ClickListener> PurchaseBallPanel::CreateClickListeners() const {
  return ListenTo(currentPanel->buyButton, closeButton);
}
