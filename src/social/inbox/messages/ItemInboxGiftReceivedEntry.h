/*
 * Holds the widgets of a gift's view for its command. Init must come first, and ShowGiftBack may
 * follow at any time while the view is up, even when the command is already waiting for clicks.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "social/PlayerCard.h"
#include "social/inbox/messages/InboxEntryMessageItemContainer.h"

class ClickListener;
struct ItemInboxGiftReceivedComponentData;

// The view of a gift: who sent it, what they wrote, and what it is.
class ItemInboxGiftReceivedEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/GiftReceivedEntry";

  void Init(const ItemInboxServerGameEntity& entity, const ItemInboxGiftReceivedComponentData& gift);
  // Must come after Init, which would hide the button again.
  void ShowGiftBack() { giftBack->gameObject->SetActive(true); }
  // Includes the gift button while it is still hidden, so the listener needn't be replaced when it
  // appears.
  Ref<ClickListener> CreateClickListener() const;
  // False means the thanks button, the only other one listened to.
  bool ClickedGiftButton(const GameObject* clicked) const { return clicked == giftBack->gameObject; }

 private:
  Part<PlayerCard> itemInboxMiniProfile{this, "itemInboxMiniProfile"};
  Part<Label> personalMessageLabel{this, "personalMessageLabel"};
  Part<InboxEntryMessageItemContainer> itemContainer{this, "itemContainer"};
  Part<Button> giftBack{this, "giftBack"};
  Part<Button> thanksButton{this, "thanksButton"};
};
