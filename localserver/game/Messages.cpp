#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Purse.h"
#include "world/Rewards.h"

namespace {

// What a list holds apart from the one child with this value.
void KeepOnly(pugi::xml_node list, const char* attribute, const std::string& value) {
  for (auto child = list.first_child(); child;) {
    const auto next = child.next_sibling();
    if (child.attribute(attribute).value() != value) list.remove_child(child);
    child = next;
  }
}

// The whole inbox is written as the answer to "GetOwnedGameEntity".
pugi::xml_node Inbox(const GameCall& call) { return call.Kept("GetOwnedGameEntity"); }

pugi::xml_node FindEntity(const GameCall& call, const std::string& id) {
  const auto entity = Inbox(call).find_child_by_attribute("gameEntityId", id.c_str());
  if (!entity) throw GameError{kNotFound, "nothing in the inbox has the id " + id};
  return entity;
}

void Remove(const GameCall& call, pugi::xml_node entity) {
  const std::string id = entity.attribute("gameEntityId").value();
  Inbox(call).remove_child(entity);
  call.player->events.push_back("<e Code=\"173\" gameEntityId=\"" + id + "\" count=\"" +
                                std::to_string(CountInbox(call)) + "\"/>");
}

}  // namespace

int CountInbox(const GameCall& call) {
  const auto entities = Inbox(call).children("GameEntity");
  return static_cast<int>(std::distance(entities.begin(), entities.end()));
}

void GetMessage(GameCall& call, pugi::xml_node response) {
  KeepOnly(response, "MessageId", call.Parameter("MessageId"));
}

// A system message, or a notice of the profile.
void ForgetMessage(GameCall& call, pugi::xml_node) {
  const std::string id = call.Parameter("MessageId");
  for (const auto& list : {call.Kept("GetMessage"), call.player->profile.first_child()}) {
    const auto message = list.find_node([&](pugi::xml_node node) { return node.attribute("MessageId").value() == id; });
    if (!message) continue;
    // The coins of a week in the coin league are collected by reading its result.
    if (message.name() == std::string("SoftCurrencyMessage"))
      AddCoins(*call.player, message.attribute("Coins").as_llong());
    message.parent().remove_child(message);
  }
}

void GetItemInboxContent(GameCall& call, pugi::xml_node response) {
  auto content = response.append_child("ItemInboxContent");
  for (const auto entity : Inbox(call).children("GameEntity")) {
    auto item = content.append_child("e");
    Set(item, "gameEntityId", entity.attribute("gameEntityId").value());
    Set(item, "inboxMessageId", entity.attribute("gameEntityId").value());
    Set(item, "subject", entity.child("mainComponent").attribute("subject").value());
    Set(item, "created", entity.child("mainComponent").attribute("created").value());
    Set(item, "components", entity.attribute("componentsBitField").value());
  }
}

void GetOwnedGameEntity(GameCall& call, pugi::xml_node response) {
  KeepOnly(response, "gameEntityId", call.Parameter("GameEntityId"));
}

void GetInboxMessageContent(GameCall& call, pugi::xml_node response) {
  const auto message =
      FindEntity(call, call.Parameter("MessageId")).child("components").child("ItemInboxMessageComponent");
  auto content = response.append_child("ItemInboxContent");
  for (const auto attribute : message.attributes()) Set(content, attribute.name(), attribute.value());
}

void DeleteInboxMessage(GameCall& call, pugi::xml_node) {
  Remove(call, FindEntity(call, call.Parameter("GameEntityId")));
}

void CollectItemInboxReward(GameCall& call, pugi::xml_node response) {
  const auto entity = FindEntity(call, call.Parameter("GameEntityId"));
  auto reward = response.append_child("ItemInboxReward");
  auto attachments = reward.append_child("itemInboxMessageAttachments");
  for (const auto component : entity.child("components").children()) {
    for (const auto attachment : component.child("Attachments").children("e")) attachments.append_copy(attachment);
    const std::string gift = component.attribute("gameObjectId").value();
    if (gift.empty()) continue;
    auto attachment = attachments.append_child("e");
    Set(attachment, "Type", "AddItem");
    Set(attachment, "Code", gift);
    Set(attachment, "Quantity", 1);
  }
  for (const auto attachment : attachments.children()) Grant(call.world, *call.player, attachment);
  Remove(call, entity);
}
