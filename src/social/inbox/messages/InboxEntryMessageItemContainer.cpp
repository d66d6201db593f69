/*
 * Turns the contents of a message into tiles on this grid. Amounts such as coins get a localized
 * name and need no lookup, while equipment is looked up through ItemInboxLogic and gets no tile if
 * nothing is found. The methods only add tiles and don't clear earlier ones, so filling the same
 * grid twice would append to it.
 */
#include "social/inbox/messages/InboxEntryMessageItemContainer.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "social/inbox/ItemInboxComponents.h"

void InboxEntryMessageItemContainer::CreateItemGrid(const ItemInboxShootoutPrizeComponentData& prize) {
  // Amounts of zero or less are left out here. AddAttachment makes no such test, so a quantity of
  // 0 there gives a tile without a count.
  if (prize.credits > 0) AddAmount("credits", AttachmentType::AddCredits, "Generic.Credits", prize.credits);
  if (prize.coins > 0) AddAmount("coins", AttachmentType::AddCoins, "Generic.Coins", prize.coins);
  for (const Reward& reward : prize.rewards) AddReward(reward);
  // The id must be that of a ball set; other kinds of item are skipped even if they have a
  // definition.
  if (EquipmentDefRepository::Find<BallSetDef>(prize.itemId)) AddEquipment(prize.itemId, prize.itemCount);
}

void InboxEntryMessageItemContainer::AddInboxAwardItems(const ItemInboxPromotionEarnedComponentData& earned) {
  for (const auto& item : earned.promotion.detailedItems) {
    for (const auto& object : item.gameObjects) {
      if (!ItemInboxLogic::ShouldIgnorePromotionItem(object)) AddEquipment(object.id);
    }
  }
}

void InboxEntryMessageItemContainer::AddItemToMessage(const ItemInboxServerGameEntity& entity) {
  // The entity yields at most one tile, so the fixed id "0" can't clash with another. It only
  // serves to name the game object.
  if (const auto details = ItemInboxLogic::FindInboxDetails(entity)) AddTile("0")->SetMessage(*details);
}

void InboxEntryMessageItemContainer::AddAttachment(const ItemInboxAttachment& attachment) {
  const auto& [kind, code, quantity] = attachment;
  switch (kind) {
    case AttachmentType::AddSpins: return AddAmount("spins", kind, "spins", quantity);
    case AttachmentType::AddCredits: return AddAmount("credits", kind, "Generic.Credits", quantity);
    case AttachmentType::AddCoins: return AddAmount("coins", kind, "Generic.Coins", quantity);
    case AttachmentType::AddItem:
    case AttachmentType::AddApparelPack:
    case AttachmentType::AddGear: return AddEquipment(code, quantity);
    // A kind without a case leaves a breadcrumb and no tile, and the rest of the message is still
    // shown.
    default: ErrorTrackingManager::LeaveBreadcrumb("UnImplemented AttachmentType: " + NameOf(kind));
  }
}

Ref<InboxDetailEntry> InboxEntryMessageItemContainer::AddTile(const std::string& id) {
  const auto tile = Instantiate<InboxDetailEntry>("Inbox/DetailEntry", gameObject);
  // The width of 4 pads short ids on the left and doesn't cut longer ones, so "0" is preceded by
  // three spaces.
  tile->gameObject->name = Format("InboxAwardEntry_{0,4}", {id});
  return tile;
}

void InboxEntryMessageItemContainer::AddAmount(const std::string& id, AttachmentType kind, const char* nameKey,
                                               std::int32_t count) {
  AddTile(id)->SetAmount(kind, StringTable::GetExpandedString(nameKey), count);
}

void InboxEntryMessageItemContainer::AddEquipment(const std::string& id, std::int32_t quantity) {
  // The id serves both for the lookup and as the tile's name.
  if (const auto details = ItemInboxLogic::FindInboxDetails(id, quantity)) AddTile(id)->SetMessage(*details);
}

void InboxEntryMessageItemContainer::AddReward(const Reward& reward) {
  static constexpr std::pair<Reward::Type, AttachmentType> amounts[] = {
      {Reward::Type::AddCredits, AttachmentType::AddCredits},
      {Reward::Type::AddCoins, AttachmentType::AddCoins},
      {Reward::Type::AddSpins, AttachmentType::AddSpins},
      {Reward::Type::AddScratchers, AttachmentType::AddScratchers},
  };
  // A reward type in the table is shown as a plain amount. For example, AddCoins with a quantity
  // of 500 matches the second row and returns with a tile for 500 coins, before any lookup by
  // code.
  for (const auto& [type, kind] : amounts) {
    if (type == reward.type) return AddTile(reward.code)->SetAmount(kind, reward.GetDisplayName(), reward.quantity);
  }
  if (const auto details = ItemInboxLogic::FindInboxDetails(reward.code)) {
    // Only the picture comes from the lookup. The name and quantity are the reward's own, since
    // the lookup was made without a quantity.
    AddTile(reward.code)->SetMessage({details->url, reward.GetDisplayName(), reward.quantity});
  }
}
