/*
 * Fills the gifting panel with the recipient, the gift and the prices. The recipient is set first,
 * through SetPlayer or SetClub, because Init needs the number of club members for the total. The
 * panel only displays and reports clicks; the command decides what they cost and calls
 * SetPostPurchaseDisplay after a successful purchase.
 */
#include "multiplayer/gifting/MPGiftingPanel.h"

#include "clubs/CountryClubData.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "ui/ClickListener.h"

PANEL(CreateMPGiftingPanel, MPGiftingPanel, "MPGiftingPanel", FixedSize)

using StringTable::GetExpandedString;
using StringTable::GetFormattedString;

void MPGiftingPanel::SetPlayer(const GiftingRecipient& recipient) {
  playerNameLabel->SetText(recipient.username);
  ImageLoader::Load(this, recipient.imageUrl, playerTexture);
}

// Gives "" for 1 and "S" from 2 on.
static const char* PluralSuffix(int count) { return count >= 2 ? "S" : ""; }

// Uses the same label and picture as SetPlayer, so whichever of the two is called last is what
// shows.
void MPGiftingPanel::SetClub(const CountryClubData& club, int players) {
  activePlayers = players;
  playerNameLabel->SetText(GetFormattedString("gift.pass.message", ToText(players), PluralSuffix(players)));
  ImageLoader::Load(this, MediaProvider::GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage),
                    playerTexture);
}

void MPGiftingPanel::Init(const Item& gift, int price, DisplayMode mode) {
  itemNameLabel->SetText(gift.name);
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(gift.imageLarge), itemTexture);

  const bool isForOnePlayer = mode == DisplayMode::IndividualPass, isForClub = mode == DisplayMode::Pass;
  // Balls and other items share the last title.
  titleLabel->SetText(GetExpandedString(isForOnePlayer ? "gift.passindivisual.title"
                                        : isForClub    ? "gift.pass.title"
                                                       : "gift.balls.title"));
  // Either the single gift button shows or the pair for one and five passes, never both.
  giftButton->gameObject->SetActive(!isForOnePlayer);
  giftOneButton->gameObject->SetActive(isForOnePlayer);
  giftMultipleButton->gameObject->SetActive(isForOnePlayer);

  // For a club of 12 at 50 credits each, this shows the total of 600.
  giftPriceLabel->SetText(ToText(isForClub ? price * activePlayers : price, "N0"));
  if (isForClub) {
    buttonLabel->SetText(GetFormattedString("gift.pass", ToText(activePlayers), "1", PluralSuffix(activePlayers)));
  }
  // Filled in every mode, though visible only for individual passes. The command charges these
  // same two settings, so the label and the charge agree.
  const auto& prices = MobileConfigRepository::Vars().settings;
  oneLabel->SetText(GetFormattedString("gift.pass.button", "1"));
  groupLabel->SetText(GetFormattedString("gift.pass.button", "5"));
  onePriceLabel->SetText(ToText(prices.singlePassPrice, "N0"));
  groupPriceLabel->SetText(ToText(prices.groupPassPrice, "N0"));
}

void MPGiftingPanel::SetPostPurchaseDisplay() {
  giftSentParent->SetActive(true);
  // Hides all the buying buttons, which leaves closing as the way on and prevents a second
  // purchase from the same panel.
  for (const Part<Button>* button : {&giftButton, &giftOneButton, &giftMultipleButton}) {
    (*button)->gameObject->SetActive(false);
  }
}

Ref<ClickListener> MPGiftingPanel::CreateClickListener() const {
  return ListenTo(giftButton, giftOneButton, giftMultipleButton, closeButton);
}
