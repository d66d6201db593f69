/*
 * Builds the news of a completed round from the player's result, the round's data and the rank
 * seen last. ShootoutsLogic chooses the occasion and calls Create, which needs a model with loaded
 * data and timer pool.
 */
#include "events/shootouts/model/ShootoutsRoundNotification.h"

#include "events/shootouts/model/ShootoutsLogic.h"

static bool IsOutForTheDay(const ShootoutsModel& model, const ShootoutsRoundNotification::Occasion& occasion) {
  if (occasion.status != ShootoutsRoundNotification::Status::Disqualified) return false;
  const auto* lastDay = model.activeShootoutsTimerPool->FindEndOfRoundActivePhase(occasion.roundCompleted);
  // While the last day of the round hasn't begun, a disqualified player still has a day left to
  // try again.
  return lastDay && lastDay->start > DateTime::UtcNow();
}

std::shared_ptr<ShootoutsRoundNotification> ShootoutsRoundNotification::Create(const ShootoutsModel& model,
                                                                               const Occasion& occasion) {
  const ShootoutData& shootout = model.activeShootoutData->shootout;
  const std::int32_t number = occasion.roundCompleted, cycle = occasion.roundCycleCompleted;
  const auto* result = model.activeShootoutData->shootoutPlayerResults.FindResult(number, cycle);
  const auto* round = model.FindRound(number);
  if (!result || !round) return nullptr;
  const auto lastSeen = ShootoutsLogic::GetLastSeenRank(shootout.id, number, cycle);
  // The leaderboard entry is filled by position, so its order must match LeaderboardEntry. A last
  // seen rank of 12 and a rank of 8 give a direction of 4; without a saved rank it is 0.
  return std::make_shared<ShootoutsRoundNotification>(ShootoutsRoundNotification{
      .shootoutId = shootout.id,
      .shootoutName = shootout.name,
      .roundCompleted = number,
      .actionRound = occasion.actionRound,
      .madeTheCut = occasion.madeTheCut,
      .targetPhase = occasion.targetPhase,
      .status = occasion.status,
      .isOutForTheDay = IsOutForTheDay(model, occasion),
      .leaderboardEntry = {result->rank, result->holesPlayed, round->holeCount, result->totalParScore,
                           result->totalScore, lastSeen ? *lastSeen - result->rank : 0}});
}
