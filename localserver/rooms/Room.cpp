#include "rooms/Room.h"

#include <algorithm>

#include "common/Xml.h"

Actor* Room::FindActor(const std::string& session) {
  const auto found = std::find_if(actors.begin(), actors.end(),
                                  [&](const Actor& actor) { return actor.player && actor.session == session; });
  return found == actors.end() ? nullptr : &*found;
}

bool Room::Has(const Player& player) const {
  return std::any_of(actors.begin(), actors.end(), [&](const Actor& actor) { return actor.player == &player; });
}

std::vector<Player*> Room::ActivePlayers() const {
  std::vector<Player*> players;
  for (const Actor& actor : actors) {
    if (actor.player && actor.state == ActorState::Active) players.push_back(actor.player);
  }
  return players;
}

Room* FindRoom(GameCall& call) {
  for (const auto& room : call.world.rooms) {
    if (room->FindActor(call.actorSession)) return room.get();
  }
  return nullptr;
}

pugi::xml_document MakeEvent(int code, int actor) {
  pugi::xml_document event;
  auto node = event.append_child("e");
  Set(node, "Code", code);
  Set(node, "Channel", 0);
  Set(node, "ActorNr", actor);
  return event;
}

void Tell(Player& player, const pugi::xml_document& event) { player.events.push_back(ToText(event)); }
