/*
 * Holds the widgets of an operator's message and reports what was clicked. Init fills them and
 * decides which are visible, CreateClickListener joins the three buttons into one listener, and
 * ClickedLinkButton tells the link from the other two.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "social/inbox/ItemInboxMessageData.h"
#include "social/inbox/messages/InboxEntryMessageItemContainer.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;

// The view of an administrator's or a global message.
class ItemInboxAdminMessageEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Inbox/AdminMessageEntry";

  void Init(const ItemInboxMessageData& data);
  Ref<ClickListener> CreateClickListener() const;
  // False stands for both the action and the dismiss button. The command needn't tell them apart,
  // because it decides from the message's data whether to claim or delete.
  bool ClickedLinkButton(const GameObject* clicked) const { return clicked == linkButton->gameObject; }

 private:
  Part<Label> header{this, "header"};
  Part<Label> description{this, "description"};
  // Switched off as a whole if the message has no expiry date.
  Part<GameObject> timerSection{this, "timerSection"};
  Part<TimerLabel> expirationTimer{this, "expirationTimer"};
  Part<InboxEntryMessageItemContainer> attachmentsSection{this, "attachmentsSection"};
  Part<Button> linkButton{this, "linkButton"};
  Part<Label> link{this, "link"};
  // Init never shows this button and the dismiss button together.
  Part<Button> actionButton{this, "actionButton"};
  Part<Label> actionButtonText{this, "actionButtonText"};
  Part<Button> dismissButton{this, "dismissButton"};  // used if there is nothing to claim
  Part<Label> dismissButtonText{this, "dismissButtonText"};
};
