/*
 * Declares the view for messages with one button. Init sets the text and tiles, and the command
 * then waits on the listener for the button.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "social/inbox/ItemInboxComponents.h"
#include "social/inbox/messages/InboxEntryMessageItemContainer.h"

class ClickListener;

// The view of a message that is collected: its text, its tiles and one button.
class ItemInboxDefaultEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/DefaultEntry";

  // A prize takes precedence over the entity's items, but the message text still comes from the
  // entity.
  void Init(const std::string& title, const ItemInboxServerGameEntity& entity,
            const std::optional<ItemInboxShootoutPrizeComponentData>& prize);
  // Listens to one button only, so the command needn't check what was clicked.
  Ref<ClickListener> CreateClickListener() const;
  // Leaves the label's text as it is.
  void ToggleButtonVisibility(bool isVisible) { claimButton->gameObject->SetActive(isVisible); }
  void TurnOnButtonAndSetLabel(const ItemInboxServerGameEntity& entity);

 private:
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> messageLabel{this, "messageLabel"};
  Part<InboxEntryMessageItemContainer> itemContainer{this, "itemContainer"};
  Part<Button> claimButton{this, "claimButton"};
  Part<Label> claimLabel{this, "claimLabel"};
};
