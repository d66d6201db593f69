/*
 * Fills the dialog for selling one club and supplies the listener for its two buttons, whose click
 * SellBackCommand::Confirm evaluates.
 */
#include "shop/equipment/sellback/SellBackConfirmationPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "ui/ClickListener.h"

PANEL(CreateSellBackConfirmationPanel, SellBackConfirmationPanel, "SellBackConfirmationPanel", BaseWidth)

void SellBackConfirmationPanel::Init(const SellBackData& club) {
  itemNameLabel->SetText(club.itemName);
  itemPriceLabel->SetText(ToText(club.itemPrice, "N0"));
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(club.imageUrl), itemTexture);
}

Ref<ClickListener> SellBackConfirmationPanel::CreateClickListener() const { return ListenTo(sellButton, cancelButton); }

// Counterpart of the Load in Init, which was started in this panel's name.
void SellBackConfirmationPanel::Destroyed() { ImageLoader::Remove(this); }
