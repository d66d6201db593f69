/*
 * Fills the view of a gift: the sender's profile goes to the card, the gift to a tile, and the
 * text to the message label. The button for a return gift starts hidden, until the command finds
 * that one is possible and calls ShowGiftBack.
 */
#include "social/inbox/messages/ItemInboxGiftReceivedEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "engine/data/Text.h"
#include "social/FriendsLogic.h"
#include "social/inbox/ItemInboxComponents.h"
#include "ui/ClickListener.h"

void ItemInboxGiftReceivedEntry::Init(const ItemInboxServerGameEntity& entity,
                                      const ItemInboxGiftReceivedComponentData& gift) {
  const ItemInboxMiniProfile& sender = gift.from;
  // Only the tier is translated from its code here; the other values are passed on as they come.
  itemInboxMiniProfile->Show({.userId = sender.userId,
                              .name = sender.userName,
                              .tier = LocalizationLogic::TierItemToLocalizedString(sender.tierCode),
                              .level = sender.experienceLevel,
                              .average = sender.averageScore,
                              .countryCode = sender.country});
  itemContainer->AddItemToMessage(entity);
  giftBack->gameObject->SetActive(false);

  // More than this can't be seen in the label's lines, and would only take time to lay out.
  constexpr std::size_t longestMessage = 500;
  // A blocked sender's words are not shown. Their gift gets the entity's standard text, just like
  // a gift that came without a message.
  const bool isSilent = gift.personalMessage.empty() || FriendsLogic::IsPlayerBlocked(sender.userId);
  // Only the personal message is cut: one with a length of 620 keeps its first 500, while the
  // standard text is shown whole.
  personalMessageLabel->SetText(isSilent ? ItemInboxLogic::GetLongStringForItemInboxItem(entity)
                                         : Substring(gift.personalMessage, 0, longestMessage));
}

Ref<ClickListener> ItemInboxGiftReceivedEntry::CreateClickListener() const { return ListenTo(giftBack, thanksButton); }
