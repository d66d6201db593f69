/*
 * Builds events as small XML documents and queues them as text for each player. MakeEvent lays
 * down the common attributes, and EventOf and EventFrom add to them. Tell converts the document at
 * once, so later changes to it don't reach players already told, and DropEvents has to parse the
 * queue again to find the codes.
 */
#include "rooms/Tidings.h"

#include <algorithm>

#include "common/Xml.h"

namespace localserver {

pugi::xml_document MakeEvent(int code, int actor) {
  pugi::xml_document event;
  auto node = event.append_child("e");
  Set(node, "Code", code);
  Set(node, "Channel", 0);
  Set(node, "ActorNr", actor);
  return event;
}

pugi::xml_document EventOf(const Room& room, const Actor& actor, int code) {
  auto event = MakeEvent(code, actor.number);
  Set(event.first_child(), "Mod", room.moderator);
  return event;
}

pugi::xml_document EventFrom(const pugi::xml_node& answer, int code, int actor) {
  auto event = MakeEvent(code, actor);
  auto node = event.first_child();
  for (const auto attribute : answer.attributes()) {
    // Attributes set by MakeEvent win over those of the same name in the reply, so code and actor
    // stay as the caller gave them.
    if (!node.attribute(attribute.name())) node.append_copy(attribute);
  }
  for (const auto child : answer.children()) node.append_copy(child);
  for (const char* name : {"Operation", "ERR", "DBG"}) node.remove_attribute(name);
  return event;
}

void Tell(Player& player, const pugi::xml_document& event) { player.events.push_back(ToText(event)); }

static int CodeOf(const std::string& event) {
  pugi::xml_document document;
  document.load_string(event.c_str());
  // Text without a readable code yields -1, so it stays queued unless a caller names -1.
  return document.first_child().attribute("Code").as_int(-1);
}

void DropEvents(Player& player, std::initializer_list<int> codes) {
  std::erase_if(player.events, [&](const std::string& event) { return std::ranges::count(codes, CodeOf(event)) > 0; });
}

void TellOthers(const Room& room, const Actor& source, const pugi::xml_document& event) {
  for (Player* player : room.ActivePlayers()) {
    if (player != source.player) Tell(*player, event);
  }
}

void SetAll(pugi::xml_node node, const Fields& fields) {
  for (const auto& [name, value] : fields) Set(node, name, value);
}

}  // namespace localserver
