/*
 * Fills the confirmation page from the bought item, using its equipment definition for name and
 * picture and falling back to the shop item's own data without one. Init has to run before
 * purchasedItemData is read.
 */
#include "shop/catalogue/classic/checkout/PurchaseFlowConfirmationPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "net/transport/ClientSession.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/classic/checkout/EquipAfterPurchase.h"
#include "shop/equipment/EquipmentDef.h"
#include "shop/equipment/specs/EquipmentSpecsPanel.h"
#include "state/game/GameSession.h"
#include "ui/ClickListener.h"

PurchaseFlowConfirmationPanel::PurchaseFlowConfirmationPanel() = default;

void PurchaseFlowConfirmationPanel::Init(const ItemWrapper& bought) {
  const auto [entry, definition] = EquipAfterPurchase::Describe(*bought.item);
  purchasedItemData = entry;
  description->SetText(definition ? definition->Name() : bought.item->name);
  const std::string& image = definition ? definition->zazUrazData.imageSmall : bought.item->imageSmall;
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(image), picture);
  specs->isPurchaseFlow = true;
  specs->UpdateSpecsView(entry);

  const auto& game = ClientSession::Instance().activeGameSession;
  // Equipping needs an entry to put into the bag, and is blocked while a game is still in
  // progress, that is, when an active session exists and isn't complete.
  equipNowButton->SetEnabled(entry && (!game || game->isComplete));
}

Ref<ClickListener> PurchaseFlowConfirmationPanel::CreateClickListener() const {
  return ListenTo(continueButton, equipNowButton);
}

// The image requests were made in this panel's name, so they are withdrawn with it.
void PurchaseFlowConfirmationPanel::Destroyed() { ImageLoader::Remove(this); }
