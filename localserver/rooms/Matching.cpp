#include <algorithm>
#include <regex>

#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Company.h"
#include "rooms/Seats.h"

namespace {

constexpr int kNoMatch = 114;

// "jex://Type=1;..." and "regex://Type=1;..." as the text behind the scheme.
std::string WithoutScheme(const std::string& text) {
  const auto at = text.find("://");
  return at == text.npos ? text : text.substr(at + 3);
}

Room* FindOpenRoom(GameCall& call, const std::string& search) {
  if (search.empty()) return nullptr;
  try {
    const std::regex wanted(search);
    for (const auto& room : call.world.rooms) {
      const bool isOpen = !room->isRunning && room->FreeSeats() > 0 && !room->Has(*call.player);
      if (isOpen && std::regex_match(room->name, wanted)) return room.get();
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
  room.isSearch = !search.empty() && !room.moderator;  // a moderator invites whom to play with
  room.wantsCompany = search.find(";PB=1") != search.npos;
  return room;
}

}  // namespace

void OpenGame(GameCall& call, pugi::xml_node response) {
  LeaveAll(call, *call.player);
  const std::string search = WithoutScheme(call.Parameter("Search"));
  const bool isNew = Number(call, "CreateNew");
  if (search.empty()) {
    call.player->searchedSince = 0;
  } else if (!call.player->searchedSince) {
    call.player->searchedSince = UtcMilliseconds();
  }
  Room* room = isNew ? nullptr : FindOpenRoom(call, search);
  if (!room && !isNew) room = OpenRoomOfCompany(call, search);
  if (!room && !isNew && !Number(call, "CreateIfNoMatch")) throw GameError{kNoMatch, "no such game is open"};
  if (!room) room = &OpenRoom(call, search);
  Describe(*room, AddActor(*room, *call.player, ActorState::Active), response);
  GetEvents(call, response);
}
