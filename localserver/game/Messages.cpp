#include <string>

#include "game/Answers.h"
#include "world/Purse.h"

namespace {

// What a list holds apart from the one child with this value.
void KeepOnly(pugi::xml_node list, const char* attribute, const std::string& value) {
  for (auto child = list.first_child(); child;) {
    const auto next = child.next_sibling();
    if (child.attribute(attribute).value() != value) list.remove_child(child);
    child = next;
  }
}

}  // namespace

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
