/*
 * Keeps the gift form in one of two states, decided by whether playerName is empty: with no
 * recipient the choose and find buttons show, with a recipient the cancel button replaces them.
 * SetRecipient() and ClearRecipient() change playerName first and then redraw through
 * ShowRecipient(), which reads it, so that order matters. Each redraw also removes an earlier name
 * alert.
 */
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "social/FriendData.h"
#include "state/player/PlayerLogic.h"

void TopShopCheckoutGiftEntry::Init() {
  for (Button* button : {&*chooseFriendButton, &*findPlayerButton, &*cancelButton}) click->Attach(button);
  ClearRecipient();
}

void TopShopCheckoutGiftEntry::SetRecipient(const FriendData& recipient) {
  playerName = recipient.username;
  ShowRecipient(playerName + " | " + PlayerLogic::TierOrHallOfFame(recipient.tier, recipient.hallOfFame) + " | " +
                StringTable::GetFormattedString("ViewAchievements.LVL", ToText(recipient.experienceLevel)));
}

void TopShopCheckoutGiftEntry::ClearRecipient() {
  playerName.clear();
  ShowRecipient(StringTable::GetExpandedString("TopShop.Gifting.SelectAPlayer"));
}

void TopShopCheckoutGiftEntry::ShowRecipient(const std::string& text) {
  recipientLabel->SetText(text);
  chooseFriendButton->gameObject->SetActive(playerName.empty());
  findPlayerButton->gameObject->SetActive(playerName.empty());
  cancelButton->gameObject->SetActive(!playerName.empty());
  ClearAlert();
}

// Empty text hides the whole section, which is how ClearAlert() works.
void TopShopCheckoutGiftEntry::NameAlert(const std::string& text) {
  nameAlertLabel->SetText(text);
  nameAlertSection->SetActive(!text.empty());
}
void TopShopCheckoutGiftEntry::ClearAlert() { NameAlert(""); }
