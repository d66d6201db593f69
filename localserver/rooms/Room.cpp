/*
 * Looks things up in rooms for the code that answers game calls: settings in a room's name,
 * players by key, object or number, free seats, and the room a caller is in. The FindActor
 * searches go through FindPlayerWho, which skips the server's own actor. PlaceOf builds on
 * FindRoom and turns a failed search into a GameError. The helpers at the end convert call
 * parameters to numbers and lists, and Merge folds such lists into stored fields.
 */
#include "rooms/Room.h"

#include <algorithm>

namespace localserver {

// Room names have long or short keys, depending on the client's configuration.
static std::string ShortKey(std::string_view key) {
  constexpr std::pair<std::string_view, const char*> kKeys[] = {
      {"Type", "gt"}, {"CourseId", "cid"},    {"NumOfHoles", "h"},
      {"Mode", "gm"}, {"ShotTimeout", "st"},  {"MobileClient", "mc"},
      {"SWD", "swd"}, {"Velmora", "velmora"}, {"VelmoraRoomId", "fulm"},
  };
  const auto found = std::ranges::find(kKeys, key, &std::pair<std::string_view, const char*>::first);
  return found == std::end(kKeys) ? std::string(key) : found->second;
}

// Semicolons around name and key make a key match only as a whole. In "Type=1;CourseId=LARK",
// ";Type=" is found at 0, so the value begins at 6 and ends before the ";" at 7, which gives "1".
// A key that is missing in both spellings gives an empty string.
std::string Room::Setting(std::string_view key) const {
  const std::string text = ";" + name + ";";
  for (const std::string& spelling : {std::string(key), ShortKey(key)}) {
    const std::string label = ";" + spelling + "=";
    const auto found = text.find(label);
    if (found == text.npos) continue;
    const auto begin = found + label.size();
    return text.substr(begin, text.find(';', begin) - begin);
  }
  return {};
}

// Returns a pointer into room.actors, so it must not be kept while actors are added or erased.
template <typename Test>
static Actor* FindPlayerWho(Room& room, Test test) {
  const auto found = std::ranges::find_if(room.actors, [&](const Actor& actor) { return actor.player && test(actor); });
  return found == room.actors.end() ? nullptr : &*found;
}

Actor* Room::FindActor(const std::string& session) {
  // Keys are empty after an interruption. Without the first test, a caller without a key would get
  // the place of such a player.
  return FindPlayerWho(*this, [&](const Actor& actor) { return !session.empty() && actor.session == session; });
}
Actor* Room::FindActor(const Player& player) {
  return FindPlayerWho(*this, [&](const Actor& actor) { return actor.player == &player; });
}
Actor* Room::FindActor(int number) {
  return FindPlayerWho(*this, [&](const Actor& actor) { return actor.number == number; });
}
Actor* Room::Host() {
  return FindPlayerWho(*this, [](const Actor&) { return true; });  // actors are in the order of their arrival
}

bool Room::Has(const Player& player) const { return std::ranges::count(actors, &player, &Actor::player) > 0; }

std::vector<Player*> Room::ActivePlayers() const {
  std::vector<Player*> players;
  for (const Actor& actor : actors) {
    if (actor.player && actor.state == ActorState::Active) players.push_back(actor.player);
  }
  return players;
}

// A quick game starts with two players.
int Room::FreeSeats() const {
  // For a searched quick game with mostActors 4, this is min(4, 1 + 2) = 3. The count below
  // includes the server's own actor, but leaves out actors in reserved seats, which "reserved"
  // covers already.
  const int most = isSearch && IsQuick() ? std::min(mostActors, kOwnActor + 2) : mostActors;
  return most - reserved - static_cast<int>(std::ranges::count(actors, false, &Actor::hasReservedSeat));
}

Fields ConditionsOf(const Room& room) {
  Fields conditions;
  const auto add = [&](const char* name, const std::string& value) {
    if (!value.empty()) conditions.emplace_back(name, value);
  };
  const std::string wind = Find(room.properties, "wind"), tee = Find(room.properties, "tee");
  add("WindSpeed", wind == "Slow" ? "Slow" : wind == "Moderate" ? "Default" : wind == "High" ? "Fast" : "");
  std::string green = Find(room.properties, "green");  // "Very Fast"
  std::erase(green, ' ');
  add("GreenSpeed", green);
  const auto bracket = tee.find('(');  // "Back (Tee_2)"
  // In "Back (Tee_2)" the brackets are at 5 and 11, so the 5 characters from 6 on give "Tee_2".
  add("Tee", bracket == tee.npos ? "" : tee.substr(bracket + 1, tee.find(')') - bracket - 1));
  add("PinConfig", Find(room.properties, "pin"));
  return conditions;
}

Room* FindRoom(GameCall& call) {
  for (const auto& room : call.world.rooms) {
    if (room->FindActor(call.actorSession)) return room.get();
  }
  return nullptr;
}

Room* FindRoomOf(const World& world, const Player& player) {
  for (const auto& room : world.rooms) {
    const Actor* actor = room->FindActor(player);
    if (actor && !actor->IsAwaited()) return room.get();
  }
  return nullptr;
}

Place PlaceOf(GameCall& call, int error) {
  if (Room* room = FindRoom(call)) return {*room, *room->FindActor(call.actorSession)};
  for (const auto& room : call.world.rooms) {
    if (std::ranges::count(room->removed, call.actorSession)) throw GameError{kNoPlace, "the player was sent away"};
  }
  throw GameError{error, "the actor session is in no game"};
}

int Number(const GameCall& call, std::string_view name) {
  constexpr long kMost = 1'000'000'000;  // the sum of two values still fits an int
  return static_cast<int>(std::clamp(std::atol(call.Parameter(name).c_str()), -kMost, kMost));
}

Fields TakeList(const GameCall& call, const std::string& prefix) {
  Fields list;
  for (const auto& [name, value] : call.parameters) {
    if (name.starts_with(prefix)) list.emplace_back(name.substr(prefix.size()), value);
  }
  return list;
}

// Known names keep their position and get the new value, new names go to the end, and nothing is
// removed.
void Merge(Fields& into, const Fields& changes) {
  for (const auto& [name, value] : changes) {
    const auto found = std::ranges::find(into, name, &Fields::value_type::first);
    if (found == into.end()) {
      into.emplace_back(name, value);
    } else {
      found->second = value;
    }
  }
}

}  // namespace localserver
