/*
 * Keeps the session's copy of the inbox in step with the server and announces its count.
 * UpdateInbox replaces the entries after a successful download, while the listener adds or removes
 * single ones as events arrive. Both paths end in UpdateCount, which stores the number and raises
 * CountUpdated.
 */
#include "social/inbox/ItemInboxRepositoryManager.h"

#include <algorithm>

#include "core/app/Globals.h"
#include "core/commands/BaseCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/social/GetItemInboxContentRequest.h"
#include "net/events/PlayerEvents.h"
#include "net/events/ReactTo.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/inbox/ItemInboxLogic.h"
#include "state/player/PlayerLogic.h"

namespace ItemInboxRepositoryManager {
using Entry = ItemInboxRepositoryData::Item;

// The data belongs to the session and is created on first use, so callers always get a valid
// reference, if perhaps to an empty inbox.
static ItemInboxRepositoryData& Store() {
  auto& data = ClientSession::Instance().itemInboxRepositoryData;
  if (!data) data = std::make_shared<ItemInboxRepositoryData>();
  return *data;
}
static const std::string& SignedInUserId() { return ClientSession::Instance().userId; }

void UpdateCount(const std::string& userId, std::int32_t count) {
  // Stored before the event is raised, so that a handler calling GetInboxMailCount gets the new
  // number.
  Store().count = count;
  CountUpdated->Raise(userId, count);
}
std::int32_t GetInboxMailCount() { return Store().count; }

std::vector<Entry> GetInboxMailContent() {
  std::vector<Entry> entries;  // the newest first, and those of the same moment always in the same order
  for (const auto& [id, entry] : Store().content) {
    // The upper bound puts an entry behind those of the same time, which keeps the map's order by
    // id among them. Times 5, 9, 5 become 9, 5, 5, with the first 5 still ahead of the second.
    entries.insert(std::ranges::upper_bound(entries, entry.created, std::greater(), &Entry::created), entry);
  }
  return entries;
}

RoutineOf<bool> UpdateInbox(Ref<BaseCommand> command) {
  const auto request = New<GetItemInboxContentRequest>();
  const bool isAnswered =
      co_await Send(command, request, StringTable::GetExpandedString("webrequest.getItemInboxContentRequest"));
  if (!isAnswered) co_return false;

  // Cleared only once the answer is there, so a failed request keeps the old entries. This also
  // sets the count to 0 until UpdateCount runs below.
  Store().Clear();
  for (const ItemInboxItem& item : request->response->itemInboxContent) {
    const std::string title = ItemInboxLogic::GetShortStringForItemInboxItem(item.components, item.subject);
    Store().content.emplace(ItemInboxLogic::GetGuidForItem(item),
                            Entry{item.gameEntityId, item.inboxMessageId, title, item.created, item.components});
  }
  // Counts what was stored: items that share an id take one place in the map.
  UpdateCount(SignedInUserId(), std::int32_t(Store().content.size()));
  PlayerLogic::PlayerUpdate();
  co_return true;
}

// ---- Pushed events
static void OnEntryAdded(const NewItemInboxItemEvent& event) {
  const auto& entity = event.serverGameEntity;
  // Entries without a main component have no owner to compare, and those of another user don't
  // belong in this store.
  if (!entity || !entity->main || entity->main->userId != SignedInUserId()) return;
  const std::string title =
      ItemInboxLogic::GetShortStringForItemInboxItem(entity->componentBitField, entity->main->subject);
  // An id that is already stored keeps its old entry, but the count is still taken from the event.
  Store().content.emplace(entity->id,
                          Entry{entity->id, Guid(), title, entity->main->created, entity->componentBitField});
  UpdateCount(SignedInUserId(), event.itemInboxItemCount);
}

static void OnEntryDeleted(const ItemInboxItemDeletedEvent& event) {
  Guid id;
  // An unreadable or unknown id changes nothing, and then the event's count isn't used either.
  if (ReadText(event.gameEntityId, id) && Store().content.erase(id)) {
    UpdateCount(SignedInUserId(), event.itemInboxItemCount);
  }
}

class Listener final : public Component {
  void Created() override { RavorerRequestHandler::Instance().onEventReceived.Add(this, &Listener::OnEventReceived); }

  void OnEventReceived(const BaseEvent& event) {
    const bool isOfInbox = ReactTo(
        event, "ItemInboxRepositoryManager.OnEventReceived",
        [](const NewItemInboxItemEvent& added) { OnEntryAdded(added); },
        [](const ItemInboxItemDeletedEvent& deleted) { OnEntryDeleted(deleted); });
    // Events of other kinds raise the stored count again, unchanged.
    if (!isOfInbox) CountUpdated->Raise(SignedInUserId(), Store().count);
  }
};

void Create() {
  // A second listener would handle each event twice, so an existing one is kept.
  if (!Globals()->FindInChildren<Listener>()) AddService<Listener>()->gameObject->name = "ItemInboxRepositoryManager";
}
}  // namespace ItemInboxRepositoryManager
