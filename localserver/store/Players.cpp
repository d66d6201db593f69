#include "store/Players.h"

#include <algorithm>

#include "common/Xml.h"
#include "store/Pictures.h"
#include "world/Prepared.h"
#include "world/Ties.h"
#include "world/TournamentRanks.h"
#include "world/TournamentRecords.h"

namespace localserver {

static Player& BlockedPlayer(const StoreCall& call) {
  Player* player = call.world.FindByNumber(call.Field("blockedCsUserId"));
  if (!player) throw StoreError{"User_NotFound", "There is no such player."};
  return *player;
}

void BlockPlayer(StoreCall& call, Reply&) { ChangeTie(*call.player, BlockedPlayer(call), kBlock); }

void UnblockPlayer(StoreCall& call, Reply&) { ChangeTie(*call.player, BlockedPlayer(call), kUnblock); }

// Only players with the sample data's past have the prepared awards.
void GetAwards(StoreCall& call, Reply& reply) {
  const Player* owner = call.world.FindByNumber(Find(call.query, "userId"));
  if (owner && !owner->hasPast) reply.body = "<ArrayOfAwardWrapper/>";
}

// The best result among ended tournaments that haven't been reported yet.
static const Contest* FindUntoldTournament(const World& world, const Player& player, const pugi::xml_node& told) {
  const std::int64_t toldUntil = told.attribute("until").as_llong();  // only in older saved worlds
  const Contest* best = nullptr;
  int bestPlace = 0;
  for (const Contest* tournament : Tournaments(world)) {
    if (!tournament->IsOver() || tournament->End() <= toldUntil) continue;
    if (told.find_child_by_attribute("id", tournament->id.c_str())) continue;
    const int place = StandingOf(*tournament, player.userId).value_or(Standing()).place;
    const bool isBetter = !best || place < bestPlace || (place == bestPlace && tournament->End() > best->End());
    if (place && isBetter) best = tournament, bestPlace = place;
  }
  return best;
}

void GetTournamentResult(StoreCall& call, Reply& reply) {
  auto told = Kept(call.world, *call.player, "ToldTournaments");
  const Contest* tournament = FindUntoldTournament(call.world, *call.player, told);
  if (!tournament) return;
  for (auto earlier = told.first_child(); earlier;) {
    const auto next = earlier.next_sibling();
    if (!FindTournament(call.world, earlier.attribute("id").value())) told.remove_child(earlier);
    earlier = next;
  }
  Set(told.append_child("e"), "id", tournament->id);
  pugi::xml_document document;
  auto result = document.append_child("PlayerTournamentResult");
  AddText(result, "TourneyID", tournament->id);
  AddText(result, "TourneyName", tournament->name);
  const auto record = RecordOf(*tournament);
  AddText(result, "TourneyImage",
          call.world.address + "/media/" + record.child_value("FileLocation") + record.child_value("SmallPromoUrl"));
  const auto write = [&](const std::string& who, const Rank& rank) {
    AddText(result, (who + "ID").c_str(), std::to_string(rank.player->csUserId));
    AddText(result, (who + "Name").c_str(), rank.player->username);
    AddText(result, (who + "Image").c_str(), PictureAddressOf(call.world, *rank.player));
    AddText(result, (who + "Position").c_str(), std::to_string(rank.position));
    AddText(result, (who + "Score").c_str(), rank.score);
    AddText(result, (who + "Payout").c_str(), std::to_string(rank.winnings));
  };
  const auto ranks = RanksOf(call.world, *tournament, RankingFor(*tournament, call.player, ""));
  write("Winner", ranks.front());
  write("Player", *std::ranges::find(ranks, call.player, &Rank::player));
  reply.body = ToText(document);
}

void ListPastBrackets(StoreCall& call, Reply& reply) {
  pugi::xml_document document;
  auto list = document.append_child("ArrayOfBracketListTourney");
  const bool onlyEntered = Find(call.query, "entered") == "1";
  auto tournaments = Tournaments(call.world);
  std::ranges::sort(tournaments, std::greater(), &Contest::End);
  for (const Contest* tournament : tournaments) {
    const bool isBracket = RecordOf(*tournament).name() == std::string("BracketTournamentData");
    const bool isWanted = !onlyEntered || tournament->Find(call.player->userId);
    if (!isBracket || !isWanted || !tournament->IsOver()) continue;
    if (!IsInRange(*tournament, Find(call.query, "dateRange"))) continue;
    WriteRecord(call.world, *tournament, *call.player, list.append_child("BracketListTourney"));
  }
  reply.body = ToText(document);
}

}  // namespace localserver
