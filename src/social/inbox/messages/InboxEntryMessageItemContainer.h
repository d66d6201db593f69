#pragma once
#include "social/inbox/messages/InboxDetailEntry.h"

struct ItemInboxPromotionEarnedComponentData;
struct ItemInboxShootoutPrizeComponentData;

// The grid with a message's tiles. Items without a known picture or name get no tile.
class InboxEntryMessageItemContainer final : public TemplateParts {
 public:
  void CreateItemGrid(const ItemInboxShootoutPrizeComponentData& prize);
  void AddInboxAwardItems(const ItemInboxPromotionEarnedComponentData& earned);
  void AddItemToMessage(const ItemInboxServerGameEntity& entity);
  void AddAttachment(const ItemInboxAttachment& attachment);

 private:
  Ref<InboxDetailEntry> AddTile(const std::string& id);
  void AddAmount(const std::string& id, AttachmentType kind, const char* nameKey, std::int32_t count);
  void AddEquipment(const std::string& id, std::int32_t quantity = 1);
  void AddReward(const Reward& reward);
};
