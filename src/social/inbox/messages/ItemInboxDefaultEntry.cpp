/*
 * Fills the view of a message that is collected or deleted with one button. The tiles come from a
 * single source: the prize if one is passed, otherwise the items of an earned promotion, otherwise
 * the entity's own item.
 */
#include "social/inbox/messages/ItemInboxDefaultEntry.h"

#include "core/strings/StringTable.h"
#include "ui/ClickListener.h"

void ItemInboxDefaultEntry::Init(const std::string& title, const ItemInboxServerGameEntity& entity,
                                 const std::optional<ItemInboxShootoutPrizeComponentData>& prize) {
  titleLabel->SetText(title);
  messageLabel->SetText(ItemInboxLogic::GetLongStringForItemInboxItem(entity));
  // Only a notice changes the label here; for other messages the button keeps the text it already
  // has.
  if (ItemInboxLogic::IsNotice(entity)) claimLabel->SetText(StringTable::GetString("Inbox.delete"));
  if (prize) {
    itemContainer->CreateItemGrid(*prize);
  } else if (const auto* earned = entity.Find<ItemInboxPromotionEarnedComponentData>()) {
    // Find has already returned the promotion's record here, so it can be used without a further
    // test.
    itemContainer->AddInboxAwardItems(*earned);
  } else {
    itemContainer->AddItemToMessage(entity);
  }
}

Ref<ClickListener> ItemInboxDefaultEntry::CreateClickListener() const { return ListenTo(claimButton); }

void ItemInboxDefaultEntry::TurnOnButtonAndSetLabel(const ItemInboxServerGameEntity& entity) {
  ToggleButtonVisibility(true);
  claimLabel->SetText(
      StringTable::GetString(entity.Find<ItemInboxPromotionEarnedComponentData>() ? "Ok" : "Inbox.claim"));
}
