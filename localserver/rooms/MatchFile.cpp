#include "rooms/MatchFile.h"

#include <algorithm>

#include "common/Members.h"
#include "match/Matches.h"
#include "play/RoundFile.h"
#include "rooms/Resuming.h"
#include "rooms/Seats.h"

namespace localserver {

static void Members(auto& visit, Room& room) {
  visit("name", room.name), visit("id", room.gameId), visit("pool", room.pool);
  visit("least", room.leastActors), visit("most", room.mostActors), visit("moderator", room.moderator);
  visit("lastNumber", room.lastNumber), visit("interruptions", room.interruptions);
}
static void Members(auto& visit, Match& match) {
  visit("matchName", match.name), visit("type", match.type), visit("next", match.next);
  visit("price", match.stakes.price), visit("purse", match.stakes.purse), visit("skinValue", match.stakes.skinValue);
  visit("entryFee", match.entryFee), visit("winnings", match.winnings), visit("clinch", match.endsWhenDecided);
  visit("shotTimeout", match.shotTimeout), visit("triesAllowed", match.triesAllowed);
  visit("shootout", match.shootoutId), visit("shootoutPhase", match.shootoutPhase);
  visit("lastSide", match.lastSide);
}
static void Members(auto& visit, Seat& seat) {
  visit("side", seat.side), visit("triesLeft", seat.triesLeft), visit("concessions", seat.concessions);
  visit("out", seat.isOut), visit("there", seat.isThere), visit("actor", seat.round->actor);
  visit("inShootout", seat.isInShootout), visit("begun", seat.hasBegun), visit("seenEnd", seat.hasSeenEnd);
}
static void Members(auto& visit, HoleResult& hole) { visit("side", hole.side), visit("skins", hole.skins); }

namespace {

bool ReadSeat(World& world, pugi::xml_node node, Match& match) {
  Player* player = world.FindByName(node.attribute("userId").value());
  auto round = ReadRound(node.child("round"));
  if (!player || !round) return false;
  Seat& seat = match.seats.emplace_back();
  seat.player = player;
  seat.round = std::make_shared<Round>(std::move(*round));
  ReadMembers(seat, node);
  return true;
}

// Players who close the game before they have seen the result get it after their next sign-in.
bool NeedsResultLater(Room& room, const Match& match, const Seat& seat) {
  return !match.isDropped && !seat.isOut && !seat.hasSeenEnd && !seat.player->IsBot() && room.FindActor(*seat.player);
}

}  // namespace

void WriteMatches(const World& world, pugi::xml_node root) {
  for (const auto& room : world.rooms) {
    const auto match = FindMatch(world, room->gameId);
    const bool isOver = match && match->phase == MatchPhase::Over;
    const auto isToldLater = [&](const Seat& seat) { return NeedsResultLater(*room, *match, seat); };
    if (!match || (isOver && std::ranges::none_of(match->seats, isToldLater))) continue;
    auto node = root.append_child("match");
    Set(node, "over", isOver);
    WriteMembers(*room, node);
    WriteMembers(*match, node);
    for (const HoleResult& hole : match->holes) WriteMembers(hole, node.append_child("result"));
    for (const Seat& seat : match->seats) {
      auto place = node.append_child("seat");
      Set(place, "userId", seat.player->userId);
      WriteMembers(seat, place);
      if (isOver) Set(place, "seenEnd", !isToldLater(seat));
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
    ReadMembers(*match, node);
    for (const auto hole : node.children("result")) ReadMembers(match->holes.emplace_back(), hole);
    Room& room = AddRoom(world, "", "");
    ReadMembers(room, node);
    match->gameId = room.gameId;
    match->roomFee = std::atoi(room.Setting("CV2").c_str());
    room.isRunning = true;
    for (const Seat& seat : match->seats) {
      seat.round->isForCoins = match->IsCoinGame();
      if (seat.isOut || seat.hasSeenEnd) continue;
      seat.player->round = seat.round;
      room.actors.push_back({.number = seat.round->actor, .player = seat.player, .session = RandomId()});
    }
    world.matches.push_back(match);
    if (node.attribute("over").as_bool()) {
      match->phase = MatchPhase::Over;
    } else {
      Interrupt(room, *match);
    }
  }
}

}  // namespace localserver
