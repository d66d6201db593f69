#include "match/Beginning.h"

#include <algorithm>

#include "common/Xml.h"
#include "world/Prepared.h"
#include "world/Purse.h"
#include "world/TournamentRecords.h"

namespace localserver {

namespace {

constexpr int kTooPoor = 1;

// The green team is the host and the partner of their choice. The gold team begins with the player named by the host.
void FormTeams(GameCall& call, std::vector<Seat>& seats) {
  const std::string partner = call.Parameter("PartnerUserId"), starter = call.Parameter("GoldTeamTeeOffUserId");
  const auto rank = [&](const Seat& seat) {
    if (seat.player == call.player) return 0;
    if (seat.player->userId == partner) return 1;
    return seat.player->userId == starter ? 2 : 3;
  };
  std::ranges::sort(seats, {}, [&](const Seat& seat) { return std::pair(rank(seat), seat.round->actor); });
  for (std::size_t i = 0; i < seats.size(); ++i) seats[i].side = i < 2 ? 0 : 1;
}

// Bots always have enough.
void Charge(const std::vector<Seat>& seats, const char* balance, int price) {
  if (price <= 0) return;
  for (const Seat& seat : seats) {
    const bool isRich = seat.player->profile.first_child().attribute(balance).as_llong() >= price;
    if (!isRich && !seat.player->IsBot()) throw GameError{kTooPoor, seat.player->username + " can't pay"};
  }
  for (const Seat& seat : seats) Pay(*seat.player, balance, price);
}

// All in: the stake is all that the poorest real player has.
void StakeAll(Match& match) {
  long long least = INT32_MAX / 2;
  for (const Seat& seat : match.seats) {
    if (!seat.player->IsBot()) {
      least = std::min(least, seat.player->profile.first_child().attribute("Coins").as_llong());
    }
  }
  match.entryFee = static_cast<int>(least);
  match.winnings = 2 * match.entryFee;
}

}  // namespace

pugi::xml_document LoadCoinPools(const World& world) {
  auto pools = LoadPrepared(world, nullptr, "game/GetRiskPools");
  return pools ? std::move(*pools) : pugi::xml_document();
}

pugi::xml_node FindCoinPool(const pugi::xml_document& pools, const std::string& entryFee) {
  return pools.first_child().child("RiskPools").find_child_by_attribute("EntryFee", entryFee.c_str());
}

std::shared_ptr<Match> SeatEverybody(GameCall& call, const Room& room, const Fields& name, const Round& round) {
  const auto match = std::make_shared<Match>();
  match->gameId = room.gameId;
  match->name = room.name;
  match->type = round.type;
  match->stakes = room.stakes;
  // The room's settings take precedence: the player who starts the game can't give the others less time.
  const auto agreed = [&](const char* setting, const char* usual) {
    const std::string promised = room.Setting(setting);
    return std::atoi((promised.empty() ? Find(name, setting, usual) : promised).c_str());
  };
  match->shotTimeout = agreed("ShotTimeout", "90");
  match->triesAllowed = agreed("STC", "2");
  match->endsWhenDecided = call.Parameter("CoinGameEndClinchLogic") == "1";
  const std::string fee = Find(name, "CV2");
  const int skins = match->stakes.skinValue * static_cast<int>(round.cards.size());
  if (fee != room.Setting("CV2") || skins > match->stakes.price) {
    throw GameError{kNotFound, "that isn't what the players have agreed to"};
  }
  if (!fee.empty()) {
    const auto pools = LoadCoinPools(call.world);
    match->entryFee = match->roomFee = std::atoi(fee.c_str());
    match->winnings = FindCoinPool(pools, fee).attribute("Winnings").as_int(2 * match->entryFee);
  }
  for (const Actor& actor : room.actors) {
    if (!actor.player || actor.state != ActorState::Active) continue;
    const auto own = std::make_shared<Round>(round);
    own->gameId = room.gameId;
    own->actor = actor.number;
    match->seats.push_back({.player = actor.player,
                            .round = own,
                            .side = static_cast<int>(match->seats.size()),
                            .triesLeft = match->triesAllowed});
  }
  if (match->IsTeamGame()) FormTeams(call, match->seats);
  if (match->entryFee < 0) StakeAll(*match);
  Charge(match->seats, "Coins", match->entryFee);
  Charge(match->seats, "Credits", match->stakes.price);
  for (Seat& seat : match->seats) {
    if (const auto left = seat.player->round) RefundTry(call.world, *left, *seat.player);
    seat.round->isForCoins = match->IsCoinGame();
    ReplaceRound(*seat.player, seat.round);
  }
  return match;
}

void DescribeTeams(const Match& match, pugi::xml_node response) {
  if (!match.IsTeamGame()) return;
  auto teams = response.append_child("Teams");
  pugi::xml_node members[] = {teams.append_child("GreenTeam"), teams.append_child("GoldTeam")};
  for (const Seat& seat : match.seats) Set(members[seat.side].append_child("e"), "attValue", seat.player->userId);
}

}  // namespace localserver
