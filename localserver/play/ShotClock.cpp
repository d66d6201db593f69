/*
 * Charges a player for running out of time and queues the event that tells them so. What it costs
 * depends on round.timeoutsLeft; FinishSoloTurn then adds the scores to the event and, if the hole
 * is complete but the round is not, moves on.
 */
#include "common/Codes.h"
#include "common/Xml.h"
#include "play/Shots.h"
#include "world/TournamentRecords.h"

namespace localserver {

// The first time is a warning, the second costs a stroke, the third ends the round without a score.
void PenalizeTimeout(GameCall& call, Round& round) {
  constexpr int kStroke = 1, kTenFeet = 1000;
  // Holds the count before the decrement: 2 gives a warning, 1 the penalty, 0 or less the
  // disqualification.
  const int left = round.timeoutsLeft--;
  const int penalty = left == 1 ? 1 : 0;
  if (penalty) round.Card().strokes += round.IsChallenge() ? kTenFeet : kStroke;
  const double feet = Length(OnMap(round.lie.ball) - PinOf(HoleOf(call, round), round.Card().pinId));
  if (left <= 0) {
    Disqualify(call.world, round, *call.player);
    RemovePlayNotices(call.world, round, *call.player);
    for (HoleCard& card : round.cards) card.isComplete = true;
  }

  pugi::xml_document event;
  auto verdict = event.append_child("e");
  Set(verdict, "Code", kTournamentTimeout);
  Set(verdict, "UserId", call.player->userId);
  Set(verdict, "PenaltyShot", penalty);
  Set(verdict, "RemainingTries", std::max(left, 0));
  Set(verdict, "DistanceToPin", static_cast<int>(feet * 100));
  Set(verdict, "LastCompletedShotFinishSurface", SurfaceId(round.lie.surface));
  FinishSoloTurn(call, round, verdict);
  call.player->events.push_back(ToText(event));
}

}  // namespace localserver
