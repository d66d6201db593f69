#include "social/gifts/GiftReceivedPanel.h"

#include "engine/ui/templates/Template.h"
#include "ui/ClickListener.h"

PANEL(CreateGiftReceivedPanel, GiftReceivedPanel, "GiftReceivedPanel", BaseWidth)

void GiftReceivedPanel::AddMessageEntry(const OtherMessage& notice, const GetMiniProfileResponse& giver,
                                        const Item& item) {
  messageEntry.push_back(Instantiate(messageEntryTemplate, messageGrid));
  messageEntry.back()->Init(notice, giver, item);
}

Routine GiftReceivedPanel::RemoveMessageEntry(std::string messageId) {
  const auto found =
      std::ranges::find_if(messageEntry, [&](const auto& card) { return card->message.messageId == messageId; });
  if (found == messageEntry.end()) co_return;
  const Ref<OtherMessageEntry> card = *found;
  co_await card->PlayExit();
  std::erase(messageEntry, card);
  card->gameObject->Destroy();
}

Routine GiftReceivedPanel::Refresh() {
  co_await NextFrame();
  scrollView->RestrictWithinBounds(/*instant=*/false);
}

Ref<ClickListener> GiftReceivedPanel::CreateClickListener() const {
  const auto listener = ListenTo(backButton, closeAllButton);
  for (const auto& card : messageEntry) {
    listener->Attach(card->closeButton);
    listener->Attach(card->giftButton);
  }
  return listener;
}

const OtherMessage* GiftReceivedPanel::FindMessage(const GameObject* clicked) const {
  for (const auto& card : messageEntry) {
    if (clicked == card->closeButton->gameObject || clicked == card->giftButton->gameObject) return &card->message;
  }
  return nullptr;
}
