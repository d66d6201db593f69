#include "social/inbox/InboxEntry.h"

#include "engine/data/Format.h"
#include "social/inbox/ItemInboxLogic.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "ui/ClickListener.h"

void InboxEntry::ApplyDownloadedInboxMessages() {
  for (const auto& row : std::exchange(inboxMessageList, {})) {
    row->gameObject->SetActive(false);
    row->gameObject->Destroy();
  }
  for (const auto& item : ItemInboxRepositoryManager::GetInboxMailContent()) {
    if (!item.IsSupported()) continue;
    const auto row = Instantiate(messageEntryTemplate, grid);
    row->gameObject->name = Format("InboxEntry_{0,4:D8}", {int(inboxMessageList.size())});
    row->SetMessage(
        {item.gameEntityId, item.inboxMessageId, item.shortMsg, item.created, ItemInboxLogic::IconOf(item.components)});
    inboxMessageList.push_back(row);
  }
  messageColumn->SetActive(!inboxMessageList.empty());
  StartRoutine(ShowTopOfList());
  SelectMessage(inboxMessageList.empty() ? Ref<InboxMessageEntry>() : inboxMessageList.front());
}

// The sizes of new rows are known a frame later.
Routine InboxEntry::ShowTopOfList() {
  co_await NextFrame();
  scrollView->ResetPosition();
}

Ref<ClickListener> InboxEntry::CreateClickListener() const {
  const auto listener = New<ClickListener>();
  for (const auto& row : inboxMessageList) listener->Attach(row->gameObject);
  return listener;
}

void InboxEntry::SelectMessage(InboxMessageEntry* row) {
  selectedMessage = row;
  for (const auto& other : inboxMessageList) other->SetSelected(other == row);
  chooseHint->SetActive(!row && !inboxMessageList.empty());
}
