#pragma once
#include "net/records/Promotion.h"
#include "social/inbox/ItemInboxRecords.h"
#include "social/inbox/ServerGameEntity.h"

struct ItemInboxItem;

// Texts and pictures for the entries of the inbox.
namespace ItemInboxLogic {
Guid GetGuidForItem(const ItemInboxItem& item);

// The components of an entry make up the key of its text: "Inbox.WeeklyWin.StorePack.Short".
std::string GetShortStringId(std::int64_t components, const std::string& subject);
std::string GetLongStringId(const ItemInboxServerGameEntity& entity);
std::string GetShortStringForItemInboxItem(std::int64_t components, const std::string& subject);  // its title
const char* IconOf(std::int64_t components);                                                      // beside its title
std::string GetLongStringForItemInboxItem(const ItemInboxServerGameEntity& entity);
std::string ItemInboxTypeString(ItemInboxType type);  // text of the message's button

bool HasItem(const ItemInboxServerGameEntity& entity);
bool IsNotice(const ItemInboxServerGameEntity& entity);  // there is only something to read
bool IsItemGiftable(const ItemInboxServerGameEntity& entity);
bool ShouldIgnorePromotionItem(const Promotion::PromotionItem::GameObject& object);

// The contents of a tile. There are none for an entry without an item, or for equipment without a definition.
struct InboxDetails {
  std::string url, name;
  std::int32_t count = 0;  // 0 isn't shown
};
std::optional<InboxDetails> FindInboxDetails(const ItemInboxServerGameEntity& entity);
std::optional<InboxDetails> FindInboxDetails(std::string_view equipmentId, std::int32_t quantity = 1);
}  // namespace ItemInboxLogic
