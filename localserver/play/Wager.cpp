#include "play/Wager.h"

#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr int kWagers[] = {5, 10, 25};  // credits

struct WagerPrize {
  const char* name;
  double withinFeet, multiplier;
  int type;
};
constexpr WagerPrize kPrizes[] = {
    {"multiplierInHole", 0, 100, 2}, {"multiplierOneFoot", 1, 20, 1}, {"multiplierFiveFeet", 5, 4, 1}};

bool HasWager(const Round& round, const HoleCard& card) {
  return card.par == 3 && !round.IsChallenge() && round.CountsStrokes();
}

}  // namespace

void OfferWagers(const Round& round, pugi::xml_node setup) {
  for (int i = 0; i < 3; ++i) Set(setup, "HioChallengeAmount" + std::to_string(i + 1), kWagers[i]);
  auto holes = setup.append_child("HioChallengeHoles");
  for (const HoleCard& card : round.cards) {
    if (!HasWager(round, card)) continue;
    auto hole = holes.append_child("e");
    Set(hole, "holeId", round.CourseOf(card) + "-" + std::to_string(card.number));
    Set(hole, "teeId", round.teeId);
    Set(hole, "holeNumber", card.number);
    Set(hole, "isEnabled", true);
    for (const WagerPrize& prize : kPrizes) Set(hole, prize.name, prize.multiplier);
  }
}

void AcceptHioChallenge(GameCall& call, pugi::xml_node) {
  Round& round = RoundOf(call);
  HoleCard& card = round.Card();
  const int option = std::atoi(call.Parameter("Option").c_str());
  if (option < 1 || option > 3) throw Violation("Option " + call.Parameter("Option"));
  const bool isThisHole = call.Parameter("HoleNumber") == std::to_string(card.number);
  if (!isThisHole || !HasWager(round, card) || card.isComplete || !card.shots.empty() || card.wager) {
    throw GameError{kNotFound, "no wager is open"};
  }
  if (!Pay(*call.player, "Credits", kWagers[option - 1])) throw GameError{kNotFound, "too few credits"};
  card.wager = kWagers[option - 1];
}

void SettleWager(Player& player, HoleCard& card, pugi::xml_node response) {
  const int wager = std::exchange(card.wager, 0);
  if (!wager) return;
  const Shot& shot = card.shots.front();
  const auto* prize = std::ranges::find_if(kPrizes, [&](const WagerPrize& p) { return shot.toPin <= p.withinFeet; });
  const bool hasWon = prize != std::end(kPrizes);
  const int payout = hasWon ? static_cast<int>(wager * prize->multiplier) : 0;
  if (hasWon) AddCredits(player, payout);
  auto result = response.append_child("HioChallengeResult");
  Set(result, "UserId", player.userId);
  Set(result, "HasWon", hasWon);
  Set(result, "HoleNumber", card.number);
  Set(result, "Payout", payout);
  Set(result, "Type", hasWon ? prize->type : 0);
}

}  // namespace localserver
