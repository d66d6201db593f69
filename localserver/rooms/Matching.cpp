#include <algorithm>
#include <regex>

#include "common/Codes.h"
#include "common/Definitions.h"
#include "game/Answers.h"
#include "game/Shootouts.h"
#include "rooms/Bots.h"
#include "rooms/Seats.h"
#include "rooms/Tidings.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

// Removes the scheme from "jex://Type=1;..." and "regex://Type=1;...".
std::string WithoutScheme(const std::string& text) {
  const auto at = text.find("://");
  return at == text.npos ? text : text.substr(at + 3);
}

// Each coin room requires a minimum tier, which is defined in the configuration that clients download.
bool IsOpenToTier(const GameCall& call, const Room& room) {
  const std::string entryFee = room.Setting("CV2");
  if (entryFee.empty()) return true;
  const auto& configuration = Definitions(call.world.data / "tablet/DynamicEnvironmentConfig/Android/Live.xml");
  const auto rooms = configuration.select_node("//PoolDetails").node();
  const auto terms = rooms.find_child_by_attribute("entryFee", entryFee.c_str());
  return terms && IsTierReached(call.player->Tier(), terms.attribute("tierMin").as_string("Hack"));
}

// Players don't meet in a room if one of them has blocked the other.
bool IsBlockedIn(const Room& room, const Player& player) {
  return std::ranges::any_of(room.ActivePlayers(), [&](const Player* other) {
    return player.TieTo(*other) == Tie::Blocked || other->TieTo(player) == Tie::Blocked;
  });
}

// A game has the same holes for all. Players at different holes of a shootout would have to repeat some.
bool IsElsewhereInShootout(const World& world, const Room& room, const Player& player) {
  const auto own = room.Setting("CV2").empty() ? std::nullopt : NextHoleInShootout(world, player);
  return own && std::ranges::any_of(room.ActivePlayers(), [&](const Player* other) {
           return !other->IsBot() && NextHoleInShootout(world, *other).value_or(*own) != *own;
         });
}

Room* FindOpenRoom(GameCall& call, const std::string& search) {
  if (search.empty()) return nullptr;
  try {
    const std::regex wanted(search);
    for (const auto& room : call.world.rooms) {
      const bool isOpen = !room->isRunning && room->FreeSeats() > 0 && !room->Has(*call.player);
      if (!isOpen || !std::regex_match(room->name, wanted) || !IsOpenToTier(call, *room)) continue;
      if (IsBlockedIn(*room, *call.player) || IsElsewhereInShootout(call.world, *room, *call.player)) continue;
      return room.get();
    }
  } catch (const std::regex_error& error) {
    throw Violation("Search: " + std::string(error.what()));
  }
  return nullptr;
}

Room& OpenRoom(GameCall& call, const std::string& search) {
  Room& room = AddRoom(call.world, WithoutScheme(call.Parameter("Name")), RandomId());
  room.pool = Number(call, "Pool");
  room.leastActors = Number(call, "MinAS");
  room.mostActors = std::max(Number(call, "MaxAS"), 0);
  room.reserved = Number(call, "ReservedSlots");
  room.moderator = Number(call, "Moderator") ? kOwnActor + 1 : 0;
  room.isSearch = !search.empty() && !room.moderator;  // a moderator invites the other players
  room.wantsBots = search.find(";PB=1") != search.npos;
  return room;
}

}  // namespace

void OpenGame(GameCall& call, pugi::xml_node response) {
  if (!IsOpenToTier(call, {.name = WithoutScheme(call.Parameter("Name"))})) {
    throw GameError{kNoMatch, "no such room for coins is open to this tier"};
  }
  LeaveAll(call, *call.player);
  // The client would take events of the former room for those of the new one, for example another player's arrival.
  DropEvents(*call.player, {kJoin, kActivate, kQuit, kKicked});
  const std::string search = WithoutScheme(call.Parameter("Search"));
  const bool isNew = Number(call, "CreateNew");
  if (search.empty()) {
    call.player->searchedSince = 0;
  } else if (!call.player->searchedSince) {
    call.player->searchedSince = UtcMilliseconds();
  }
  Room* room = isNew ? nullptr : FindOpenRoom(call, search);
  if (!room && !isNew) room = OpenBotRoom(call, search);
  if (!room && !isNew && !Number(call, "CreateIfNoMatch")) throw GameError{kNoMatch, "no such game is open"};
  if (!room) room = &OpenRoom(call, search);
  Describe(*room, AddActor(*room, *call.player, ActorState::Active), response);
  GetEvents(call, response);
}

}  // namespace localserver
