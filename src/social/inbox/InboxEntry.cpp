#include "social/inbox/InboxEntry.h"

#include <algorithm>
#include <ranges>

#include "engine/data/Format.h"
#include "engine/ui/scrolling/ReadingPlace.h"
#include "social/inbox/ItemInboxLogic.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "ui/ClickListener.h"

static InboxMessage MessageOf(const ItemInboxRepositoryData::Item& item) {
  return {item.gameEntityId, item.inboxMessageId, item.shortMsg, item.created, ItemInboxLogic::IconOf(item.components)};
}

void InboxEntry::ApplyDownloadedInboxMessages() {
  SelectMessage(nullptr);
  ShowStoredMessages();
}

// Keeps the scroll position, except at the top, where new messages should be visible.
void InboxEntry::ShowStoredMessages() {
  const ReadingPlace place(scrollView, grid);
  const bool isAtTop = inboxMessageList.empty() || scrollView->IsInView(inboxMessageList.front()->gameObject);
  const auto before = std::exchange(inboxMessageList, {});
  for (const auto& item : ItemInboxRepositoryManager::GetInboxMailContent()) {
    if (!item.IsSupported()) continue;
    const InboxMessage message = MessageOf(item);
    const auto known = std::ranges::find_if(
        before, [&](const auto& row) { return row->GetMessage().GetGuidForItem() == message.GetGuidForItem(); });
    inboxMessageList.push_back(known == before.end() ? Instantiate(messageEntryTemplate, grid) : *known);
    inboxMessageList.back()->SetMessage(message);
  }
  auto next = inboxMessageList.end();  // the next row below that stays
  for (const auto& row : std::views::reverse(before)) {
    const auto kept = std::ranges::find(inboxMessageList, row);
    if (kept != inboxMessageList.end()) {
      next = kept;
    } else if (row == selectedMessage) {
      next = inboxMessageList.insert(next, row);
    } else {
      row->gameObject->SetActive(false);
      row->gameObject->Destroy();
    }
  }
  messageColumn->SetActive(!inboxMessageList.empty());
  SelectMessage(selectedMessage);  // a click may have highlighted a row that is now gone
  if (inboxMessageList == before) return;
  for (int index = 0; const auto& row : inboxMessageList) {
    row->gameObject->name = Format("InboxEntry_{0,4:D8}", {index});
    row->gameObject->SetSiblingIndex(index++);
  }
  if (isAtTop) {
    StartRoutine(ShowTopOfList());
  } else {
    place.Keep();
  }
}

// The sizes of new rows are known a frame later.
Routine InboxEntry::ShowTopOfList() {
  co_await NextFrame();
  scrollView->ResetPosition();
}

void InboxEntry::AttachRows(ClickListener& clicks) const {
  for (const auto& row : inboxMessageList) clicks.Attach(row->gameObject);
}

void InboxEntry::SelectMessage(InboxMessageEntry* row) {
  selectedMessage = row;
  for (const auto& other : inboxMessageList) other->SetSelected(other == row);
  chooseHint->SetActive(!selectedMessage && !inboxMessageList.empty());
}
