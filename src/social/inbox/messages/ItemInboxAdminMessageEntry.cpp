/*
 * Fills the view of an operator's message and shows just the sections that its data calls for. The
 * link, timer, buttons and attachments are switched one by one, so a message may have a link and a
 * claim button together.
 */
#include "social/inbox/messages/ItemInboxAdminMessageEntry.h"

#include "ui/ClickListener.h"

void ItemInboxAdminMessageEntry::Init(const ItemInboxMessageData& data) {
  header->SetText(data.header);
  description->SetText(data.description);

  linkButton->gameObject->SetActive(data.HasLink());
  link->SetText(data.linkText);

  timerSection->SetActive(data.expirationDateTime.has_value());
  // The timer is started only with a date, as the optional must not be read when empty.
  if (data.expirationDateTime) expirationTimer->InitAndStartTimer(*data.expirationDateTime);

  actionButton->gameObject->SetActive(data.IsAttachment());
  actionButtonText->SetText(data.actionText);
  // At most one of the two buttons shows: the action button if there is something to claim,
  // otherwise this one if the message can be deleted. Both carry the same text.
  dismissButton->gameObject->SetActive(data.isDeletable && !data.IsAttachment());
  dismissButtonText->SetText(data.actionText);

  attachmentsSection->gameObject->SetActive(!data.attachments.empty());
  for (const ItemInboxAttachment& attachment : data.attachments) attachmentsSection->AddAttachment(attachment);
}

Ref<ClickListener> ItemInboxAdminMessageEntry::CreateClickListener() const {
  return ListenTo(actionButton, dismissButton, linkButton);
}
