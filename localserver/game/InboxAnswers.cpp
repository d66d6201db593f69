#include <algorithm>
#include <cctype>
#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "store/Catalogue.h"
#include "world/Gear.h"
#include "world/Inbox.h"
#include "world/Rewards.h"

namespace localserver {

namespace {

pugi::xml_node FindInboxEntry(const GameCall& call, const char* parameter) {
  return InboxOf(call.world, *call.player).find_child_by_attribute("gameEntityId", call.Parameter(parameter).c_str());
}

pugi::xml_node GetInboxEntry(const GameCall& call, const char* parameter) {
  const auto entry = FindInboxEntry(call, parameter);
  if (!entry) throw GameError{kNotFound, "nothing in the inbox has the id " + call.Parameter(parameter)};
  return entry;
}

pugi::xml_node AppendReward(pugi::xml_node list, const char* type, const std::string& code, int quantity) {
  auto reward = list.append_child("e");
  Set(reward, "Type", type);
  Set(reward, "Code", code);
  Set(reward, "Quantity", quantity);
  return reward;
}

void CollectPacks(const GameCall& call, const pugi::xml_node& component, pugi::xml_node packs) {
  std::string code = component.attribute("packColor").value();
  std::ranges::transform(code, code.begin(), [](unsigned char letter) { return char(std::toupper(letter)); });
  for (int i = 0; i < component.attribute("count").as_int(); ++i) {
    OpenPack(call.world, *call.player, code, packs.append_child("e"));
  }
}

void CollectShootoutPrize(const GameCall& call, const pugi::xml_node& component, pugi::xml_node prize) {
  const int credits = component.attribute("credits").as_int(), coins = component.attribute("coins").as_int();
  const std::string ball = component.attribute("item_id").value();
  const int sleeves = component.attribute("item_count").as_int(1);
  Set(prize, "Rank", component.attribute("rank").as_int());
  Set(prize, "Credits", credits);
  Set(prize, "Coins", coins);

  // Credits, coins and the ball have their own places in the reply.
  pugi::xml_document unlisted;
  if (credits > 0) AppendReward(unlisted, "AddCredits", "", credits);
  if (coins > 0) AppendReward(unlisted, "AddCoins", "", coins);
  if (!ball.empty()) {
    AppendReward(unlisted, "AddItem", ball, sleeves);
    Set(prize.append_child("ball"), "itemId", ball);
    Set(prize.child("ball"), "itemCount", sleeves);
  }
  for (const auto reward : unlisted.children()) Grant(call.world, *call.player, reward);

  auto prizes = prize.append_child("prizes");
  for (const auto reward : component.child("items").children("e")) {
    Grant(call.world, *call.player, prizes.append_copy(reward));
  }
}

// Lists the contents of a message, a gift or a promotion as attachments.
void ListAttachments(const World& world, const pugi::xml_node& components, pugi::xml_node attachments) {
  const auto message = components.child("ItemInboxMessageComponent");
  for (const auto attachment : message.child("Attachments").children("e")) attachments.append_copy(attachment);

  const Catalogue catalogue(world);
  const auto add = [&](const std::string& id, int count) {
    const Ware* ware = catalogue.Find(id);
    AppendReward(attachments, ware && ware->IsPack() ? "AddApparelPack" : "AddItem", id, count);
  };
  if (const auto gift = components.child("ItemInboxGiftReceivedComponent")) {
    add(gift.attribute("gameObjectId").value(), gift.attribute("count").as_int(1));
  }
  for (const auto& object : components.select_nodes("*/promotion/detailedItems/e/gameObjects/e")) {
    add(object.node().attribute("id").value(), 1);
  }
}

}  // namespace

void GetItemInboxContent(GameCall& call, pugi::xml_node response) {
  auto content = response.append_child("ItemInboxContent");
  for (const auto entry : InboxOf(call.world, *call.player).children("GameEntity")) {
    auto item = content.append_child("e");
    const char* id = entry.attribute("gameEntityId").value();
    Set(item, "gameEntityId", IsGlobal(entry) ? "00000000-0000-0000-0000-000000000000" : id);
    Set(item, "inboxMessageId", id);
    Set(item, "subject", entry.child("mainComponent").attribute("subject").value());
    Set(item, "created", entry.child("mainComponent").attribute("created").value());
    Set(item, "components", entry.attribute("componentsBitField").value());
  }
}

void GetOwnedGameEntity(GameCall& call, pugi::xml_node response) {
  const auto entry = GetInboxEntry(call, "GameEntityId");
  if (IsGlobal(entry)) throw GameError{kNotFound, "nobody owns a global message"};
  response.remove_children();
  response.append_copy(entry);
}

void GetInboxMessageContent(GameCall& call, pugi::xml_node response) {
  const auto message = GetInboxEntry(call, "MessageId").child("components").child("ItemInboxMessageComponent");
  auto content = response.append_child("ItemInboxContent");
  for (const auto attribute : message.attributes()) Set(content, attribute.name(), attribute.value());
}

// Clients also delete messages that they have just collected, which no longer exist.
void DeleteInboxMessage(GameCall& call, pugi::xml_node) {
  const auto entry = FindInboxEntry(call, "GameEntityId");
  if (IsGlobal(entry)) throw GameError{kNotFound, "nobody owns a global message"};
  if (entry) RemoveFromInbox(call.world, *call.player, entry);
}

void CollectItemInboxReward(GameCall& call, pugi::xml_node response) {
  const auto entry = GetInboxEntry(call, "GameEntityId");
  const auto components = entry.child("components");
  auto reward = response.append_child("ItemInboxReward");
  CollectPacks(call, components.child("ItemInboxStorePackComponent"), reward.append_child("itemInboxStorePacks"));
  CollectPacks(call, components.child("ItemInboxSponsorPackComponent"), reward.append_child("itemInboxSponsorPacks"));
  if (const auto prize = components.child("ItemInboxShootoutPrizeComponent")) {
    CollectShootoutPrize(call, prize, reward.append_child("itemInboxShootoutPrize"));
  }
  auto attachments = reward.append_child("itemInboxMessageAttachments");
  ListAttachments(call.world, components, attachments);
  for (const auto attachment : attachments.children()) Grant(call.world, *call.player, attachment);
  RemoveFromInbox(call.world, *call.player, entry);
}

}  // namespace localserver
