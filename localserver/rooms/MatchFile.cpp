#include "rooms/MatchFile.h"

#include "common/Xml.h"
#include "match/Matches.h"
#include "play/RoundFile.h"
#include "rooms/Resuming.h"
#include "rooms/Seats.h"

namespace {

// Each record names its members once, for writing and for reading.
void MembersOf(auto& visit, Room& room) {
  visit("name", room.name), visit("id", room.gameId), visit("pool", room.pool);
  visit("least", room.leastActors), visit("most", room.mostActors), visit("moderator", room.moderator);
  visit("lastNumber", room.lastNumber), visit("interruptions", room.interruptions);
}
void MembersOf(auto& visit, Match& match) {
  visit("matchName", match.name), visit("type", match.type), visit("next", match.next);
  visit("price", match.stakes.price), visit("purse", match.stakes.purse), visit("skinValue", match.stakes.skinValue);
  visit("entryFee", match.entryFee), visit("winnings", match.winnings), visit("clinch", match.endsWhenDecided);
  visit("shotTimeout", match.shotTimeout), visit("triesAllowed", match.triesAllowed);
}
void MembersOf(auto& visit, Seat& seat) {
  visit("side", seat.side), visit("triesLeft", seat.triesLeft), visit("concessions", seat.concessions);
  visit("out", seat.isOut), visit("there", seat.isThere), visit("actor", seat.round->actor);
}
void MembersOf(auto& visit, HoleResult& hole) { visit("side", hole.side), visit("skins", hole.skins); }

template <typename Record>
void WriteRecord(const Record& record, pugi::xml_node node) {
  auto write = [&](const char* name, const auto& value) { Set(node, name, value); };
  MembersOf(write, const_cast<Record&>(record));
}

template <typename Record>
void ReadRecord(Record& record, pugi::xml_node node) {
  auto read = [&]<typename Value>(const char* name, Value& value) {
    const auto attribute = node.attribute(name);
    if constexpr (std::is_same_v<Value, std::string>) {
      value = attribute.value();
    } else if constexpr (std::is_same_v<Value, bool>) {
      value = attribute.as_bool();
    } else {
      value = attribute.as_int();
    }
  };
  MembersOf(read, record);
}

bool ReadSeat(World& world, pugi::xml_node node, Match& match) {
  Player* player = world.FindByName(node.attribute("userId").value());
  auto round = ReadRound(node.child("round"));
  if (!player || !round) return false;
  Seat& seat = match.seats.emplace_back();
  seat.player = player;
  seat.round = std::make_shared<Round>(std::move(*round));
  ReadRecord(seat, node);
  return true;
}

}  // namespace

void WriteMatches(const World& world, pugi::xml_node root) {
  for (const auto& room : world.rooms) {
    const auto match = FindMatch(world, room->gameId);
    if (!match || match->phase == MatchPhase::Over) continue;
    auto node = root.append_child("match");
    WriteRecord(*room, node);
    WriteRecord(*match, node);
    for (const HoleResult& hole : match->holes) WriteRecord(hole, node.append_child("result"));
    for (const Seat& seat : match->seats) {
      auto place = node.append_child("seat");
      Set(place, "userId", seat.player->userId);
      WriteRecord(seat, place);
      WriteRound(*seat.round, place.append_child("round"));
    }
  }
}

void ReadMatches(World& world, const pugi::xml_node& root) {
  for (const auto node : root.children("match")) {
    const auto match = std::make_shared<Match>();
    bool isWhole = true;
    for (const auto seat : node.children("seat")) isWhole &= ReadSeat(world, seat, *match);
    if (!isWhole || match->seats.empty()) continue;
    ReadRecord(*match, node);
    for (const auto hole : node.children("result")) ReadRecord(match->holes.emplace_back(), hole);
    Room& room = AddRoom(world, "", "");
    ReadRecord(room, node);
    match->gameId = room.gameId;
    room.isRunning = true;
    for (const Seat& seat : match->seats) {
      if (seat.isOut) continue;
      seat.player->round = seat.round;
      room.actors.push_back({.number = seat.round->actor, .player = seat.player, .session = RandomId()});
    }
    world.matches.push_back(match);
    Interrupt(room, *match);
  }
}
