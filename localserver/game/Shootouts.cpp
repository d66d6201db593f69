/*
 * Answers requests about shootouts and ties a match to the shootout its players are in.
 * NextHoleInShootout and FirstHoleForShootout tell where a game begins, and NoteShootoutPlayers
 * marks the seats and stores the shootout's id and phase in the match. BookShootoutGame and
 * DescribeShootoutOf compare that phase with the shootout's present one and do nothing once it has
 * moved on. Booking a seat removes its mark, so later calls pass it over.
 */
#include "game/Shootouts.h"

#include <algorithm>

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Room.h"
#include "world/Goals.h"
#include "world/ShootoutRecords.h"

namespace localserver {

namespace {

constexpr const char* kBlocks = "ShootoutPlayersBlock_String_";

const Contest& NamedShootout(const GameCall& call) {
  const Contest* shootout = FindContest(call.world, call.Parameter("ShootoutId"));
  if (!shootout || shootout->kind != "shootout" || shootout->IsComing()) {
    throw GameError{kNotFound, "no shootout " + call.Parameter("ShootoutId")};
  }
  return *shootout;
}

}  // namespace

void GetShootoutList(GameCall& call, pugi::xml_node response) {
  auto list = response.append_child("ShootoutList");
  for (const Contest* shootout : ShownShootouts(call.world)) DescribeShootout(*shootout, list.append_child("e"));
}

void GetShootout(GameCall& call, pugi::xml_node response) {
  const Contest& shootout = NamedShootout(call);
  DescribeShootout(shootout, response.append_child("Shootout"));
  DescribeShootoutResults(call.world, shootout, *call.player, response.append_child("ShootoutPlayerResults"));
}

void GetShootoutLeaderboard(GameCall& call, pugi::xml_node response) {
  const Contest& shootout = NamedShootout(call);
  // atoi gives 0 for a missing or unreadable number. Round 0 is replaced by the current round
  // below, while the cycle is passed on as it is.
  const int number = std::atoi(call.Parameter("ShootoutRoundNumber").c_str());
  const int cycle = std::atoi(call.Parameter("ShootoutRoundCycle").c_str());
  const ShootoutRound current = ShootoutRoundOf(shootout, shootout.phase);
  DescribeShootoutBoard(call.world, shootout, *call.player, {number ? number : current.number, cycle},
                        response.append_child("ShootoutLeaderboard"));
  DescribeShootout(shootout, response.append_child("Shootout"));
}

void GetShootoutPrizes(GameCall& call, pugi::xml_node response) {
  DescribeShootoutPrizes(NamedShootout(call), call.Parameter("ShootoutSectionId"),
                         response.append_child("ShootoutPrizes"));
}

// Checks the level and the player's status before EnterContest, so a refusal for either reason
// comes before any entry is made. The goal advances only after the entry has succeeded.
void JoinShootout(GameCall& call, pugi::xml_node response) {
  const Contest& shootout = NamedShootout(call);
  const std::string level = call.Parameter("ShootoutSectionId");
  if (!IsOpenTo(LevelOf(shootout, level), *call.player))
    throw GameError{kLevelNotOpen, "this level isn't open to them"};
  const std::string status = ShootoutStateOf(shootout, call.player->userId).status;
  if (status != "NotJoined" && status != "RetryAvailable") throw GameError{kNotFound, "the player is in: " + status};
  const Entry entry =
      TakesEntrantsNow(shootout) ? EnterContest(call.world, shootout.id, *call.player, level) : Entry::Closed;
  if (entry == Entry::TooPoor) {
    // Being too poor implies that this level has a fee, so the search is expected to find it. The
    // fee's balance decides which error the client gets.
    const auto fee = std::ranges::find(shootout.fees, level, &Fee::group);
    throw GameError{fee->balance == "Credits" ? kTooFewCredits : kTooFewCoins, "the player can't pay"};
  }
  if (entry != Entry::Done) throw GameError{kNotFound, "nobody can join now"};
  AdvanceGoals(call.world, *call.player, "EVENT_ENTER_SHOWDOWN");
  // Read last, so that the client gets the balances as joining has left them.
  const auto profile = call.player->profile.first_child();
  Set(response, "Credits", profile.attribute("Credits").as_int());
  Set(response, "Coins", profile.attribute("Coins").as_llong());
}

// Each game of a round has its own block of holes, which is the same for all players.
std::optional<int> NextHoleInShootout(const World& world, const Player& player) {
  const Contest* shootout = FindShootoutFor(world, player);
  // Without a shootout a default state stands in. Its CanPlay has to be false, since the code
  // after the check dereferences the shootout.
  const ShootoutState state = shootout ? ShootoutStateOf(*shootout, player.userId) : ShootoutState();
  if (!state.CanPlay()) return std::nullopt;
  const int holes = HolesOfShootoutGame(world, LevelOf(*shootout, shootout->Find(player.userId)->group));
  const int round = ShootoutRoundOf(*shootout, state.phase).number;
  // The integer division goes back to the start of a game: with 3 holes a game and state.holes at
  // 4, 4 / 3 * 3 gives 3, where the second game begins. Each earlier round moves the index on by
  // kShootoutHoles.
  return (round - 1) * kShootoutHoles + state.holes / holes * holes;
}

// The caller may play only for coins while the opponent plays for the shootout.
std::optional<int> FirstHoleForShootout(GameCall& call) {
  std::optional<int> first;
  for (const auto& [userId, block] : TakeList(call, kBlocks)) {
    const Player* player = block.empty() ? nullptr : call.world.FindByName(userId);
    const auto hole = player ? NextHoleInShootout(call.world, *player) : std::nullopt;
    // An opponent who can't play is passed over, but for the caller it is an error. The loop goes
    // on after a hole is found, because the caller may be named later in the list.
    if (player == call.player && !hole) throw GameError{kNotActive, "the player can't play in this round"};
    if (!first) first = hole;
  }
  return first;
}

void NoteShootoutPlayers(const GameCall& call, Match& match) {
  for (const auto& [userId, block] : TakeList(call, kBlocks)) {
    for (Seat& seat : match.seats) {
      const Contest* shootout = seat.player->userId == userId ? FindShootoutFor(call.world, *seat.player) : nullptr;
      const ShootoutState state = shootout ? ShootoutStateOf(*shootout, userId) : ShootoutState();
      if (!state.CanPlay()) continue;
      seat.isInShootout = true;
      match.shootoutId = shootout->id;
      // Kept so that a game which outlasts its phase can be recognized and left out.
      match.shootoutPhase = state.phase;
      match.endsWhenDecided = false;  // Every stroke counts.
    }
  }
}

// A tie-break doesn't count, so leaving during one doesn't give up the shootout.
void BookShootoutGame(World& world, Match& match) {
  const Contest* shootout = FindContest(world, match.shootoutId);
  if (!shootout || shootout->phase != match.shootoutPhase || match.isDropped) return;
  for (Seat& seat : match.seats) {
    if (!seat.isInShootout) continue;
    // A copy, because the round itself must keep the cards that are erased here.
    auto cards = seat.round->cards;
    std::erase_if(cards, [](const HoleCard& card) { return card.isTieBreak || card.isExtra; });
    // all_of is true for an empty list, so a seat with no counting cards left is finished and
    // posts nothing.
    const bool isFinished = std::ranges::all_of(cards, &HoleCard::isComplete);
    if (!isFinished && !seat.isOut) continue;
    seat.isInShootout = false;  // posted only once
    // Here the player has left with holes open. Giving up takes the place of posting, so the holes
    // they did complete aren't posted either.
    if (!isFinished) {
      GiveUpContest(world, shootout->id, seat.player->userId);
      continue;
    }
    for (const HoleCard& card : cards) {
      const std::string text = seat.round->courseId + ':' + std::to_string(card.number) + ':' +
                               std::to_string(card.par) + ':' + std::to_string(card.strokes);
      // Each hole is posted by itself and relative to par: 5 strokes on a par 4 post 1, with a
      // text that ends in "4:5".
      PostResult(world, shootout->id, seat.player->userId, card.strokes - card.par, text);
    }
  }
}

void DescribeShootoutOf(const World& world, const Match& match, pugi::xml_node response) {
  const Contest* shootout = FindContest(world, match.shootoutId);
  if (!shootout || shootout->phase != match.shootoutPhase) return;  // the game no longer counts
  const ShootoutRound round = ShootoutRoundOf(*shootout, match.shootoutPhase);
  auto node = response.append_child("Shootout");
  auto users = node.append_child("UserIds");
  for (const Seat& seat : match.seats) {
    // A player whose game has been booked has lost this mark and isn't listed any more.
    if (!seat.isInShootout) continue;
    Set(users.append_child("e"), "attValue", seat.player->userId);
    Set(node, "SectionId", shootout->Find(seat.player->userId)->group);
  }
  Set(node, "ShootoutId", shootout->id);
  Set(node, "RoundNumber", round.number);
  Set(node, "RoundCycle", round.cycle);
  // The first seat's cards serve for the whole match, as the players share their block of holes.
  Set(node, "NumOfHoles",
      static_cast<int>(std::ranges::count(match.seats.front().round->cards, false,
                                          [](const HoleCard& card) { return card.isTieBreak; })));
}

}  // namespace localserver
