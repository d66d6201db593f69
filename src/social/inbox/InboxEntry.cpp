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

static void TakeAway(const InboxMessageEntry& row) {
  row.gameObject->SetActive(false);
  row.gameObject->Destroy();
}

// Rows that were there stay where they are seen.
void InboxEntry::ApplyDownloadedInboxMessages() {
  const bool isFirstList = inboxMessageList.empty();
  const ReadingPlace place(scrollView, grid);
  auto before = std::exchange(inboxMessageList, {});
  for (const auto& item : ItemInboxRepositoryManager::GetInboxMailContent()) {
    if (!item.IsSupported()) continue;
    const InboxMessage message = MessageOf(item);
    const auto known = std::ranges::find_if(
        before, [&](const auto& row) { return row->GetMessage().GetGuidForItem() == message.GetGuidForItem(); });
    const auto row = known == before.end() ? Instantiate(messageEntryTemplate, grid) : *known;
    if (known != before.end()) before.erase(known);
    const int index = int(inboxMessageList.size());
    row->gameObject->name = Format("InboxEntry_{0,4:D8}", {index});
    row->gameObject->SetSiblingIndex(index);
    row->SetMessage(message);
    inboxMessageList.push_back(row);
  }
  for (const auto& row : before) TakeAway(*row);
  messageColumn->SetActive(!inboxMessageList.empty());
  SelectMessage(nullptr);
  if (!isFirstList) return place.Keep();
  StartRoutine(ShowTopOfList());
}

bool InboxEntry::AddNewMessages(ClickListener& clicks) {
  const ReadingPlace place(scrollView, grid);
  const bool isAtTop = inboxMessageList.empty() || scrollView->IsInView(inboxMessageList.front()->gameObject);
  auto news = ItemInboxRepositoryManager::GetInboxMailContent();
  std::erase_if(news, [this](const auto& item) {
    const Guid id = MessageOf(item).GetGuidForItem();
    const auto isOfRow = [&](const auto& row) { return row->GetMessage().GetGuidForItem() == id; };
    return !item.IsSupported() || std::ranges::any_of(inboxMessageList, isOfRow);
  });
  if (news.empty()) return false;
  for (const auto& item : std::views::reverse(news)) {
    const auto row = Instantiate(messageEntryTemplate, grid);
    row->gameObject->name = Format("InboxEntry_{0,4:D8}", {int(inboxMessageList.size())});
    row->gameObject->SetSiblingIndex(0);
    row->SetMessage(MessageOf(item));
    clicks.Attach(row->gameObject);
    inboxMessageList.insert(inboxMessageList.begin(), row);
  }
  messageColumn->SetActive(true);
  isAtTop ? void(StartRoutine(ShowTopOfList())) : place.Keep();
  return true;
}

bool InboxEntry::RemoveGoneMessages() {
  const ReadingPlace place(scrollView, grid);
  const auto known = ItemInboxRepositoryManager::GetInboxMailContent();
  const bool hasChanged = std::erase_if(inboxMessageList, [&](const auto& row) {
                            const Guid id = row->GetMessage().GetGuidForItem();
                            const bool isKnown = std::ranges::any_of(
                                known, [&](const auto& item) { return MessageOf(item).GetGuidForItem() == id; });
                            if (isKnown || row == selectedMessage) return false;
                            TakeAway(*row);
                            return true;
                          }) > 0;
  if (!hasChanged) return false;
  messageColumn->SetActive(!inboxMessageList.empty());
  place.Keep();
  return true;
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
