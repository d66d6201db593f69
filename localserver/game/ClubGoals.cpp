#include "world/ClubGoals.h"

#include <string>

#include "game/Answers.h"
#include "match/Matches.h"
#include "play/Round.h"
#include "world/Clashes.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/Purse.h"
#include "world/TurfWars.h"

namespace localserver {

namespace {

// A pass applies to the whole game, so it must be used before the first stroke.
Round& RoundForPass(GameCall& call) {
  Round& round = RoundOf(call);
  const bool hasBegun = round.current > 0 || round.IsComplete() || !round.cards.front().shots.empty();
  if (hasBegun || round.hasPass || round.hasSuperPass || !CountsForClub(call.world, round))
    throw GameError{kNotFound, "this game takes no pass any more"};
  OwnClub(call);  // throws if the player is in no club
  if (IsBattleOver(call.world, round)) throw GameError{kBattleOver, "it would count for nothing"};
  return round;
}

}  // namespace

void GetCCGoals(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, ClubGoalsOf(call.world, *call.player));
}

void GetCCGoalMilestones(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, ClubMilestonesOf(call.world, *call.player));
}

// Returns the latest milestone that the player has reached but not seen.
void GetClubMilestoneNews(GameCall& call, pugi::xml_node response) {
  AnswerWith(response, call.Kept("GetCCLatestMilestone"));
}
void ForgetClubMilestone(GameCall& call, pugi::xml_node) {
  auto latest = call.Kept("GetCCLatestMilestone");
  const auto claimed = latest.child("ClaimedCountryClubMilestone");
  if (claimed.attribute("UtcClaimDate").value() == call.Parameter("UtcClaimDate")) latest.remove_child(claimed);
}

void UsePass(GameCall& call, pugi::xml_node) {
  Round& round = RoundForPass(call);
  if (call.player->profile.first_child().attribute("PassCount").as_int() < 1) {
    throw GameError{kNotFound, "no pass is left"};
  }
  AddToProfile(*call.player, "PassCount", -1);
  round.hasPass = true;
  round.hasArmedClub = CountPassForTurfWar(call.world, *call.player);
}

// Super passes belong to the club, and only certain titles may use them.
void UseSuperPass(GameCall& call, pugi::xml_node) {
  Round& round = RoundForPass(call);
  const auto club = ClubOf(call.world, *call.player);
  if (!IsAllowed(club, *call.player, "superPass")) throw GameError{kNotFound, "the player's title doesn't allow it"};
  if (!TakeSuperPass(call.world, club)) throw GameError{kNotFound, "no super pass is left"};
  round.hasSuperPass = true;
}

}  // namespace localserver
