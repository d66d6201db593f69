/*
 * Keeps the rating trigger and the streak of won coin games in the client session, where
 * `RateAppCommand` reads the trigger.
 */
#include "services/RateAppLogic.h"

#include "net/transport/ClientSession.h"

namespace RateAppLogic {
void SetRateAppTrigger() { ClientSession::Instance().hasTriggeredRatingAction = true; }
void ResetTriggeredRatingAction() { ClientSession::Instance().hasTriggeredRatingAction = false; }

void RecordCoinGameResult(bool isWinner) {
  std::int32_t& streak = ClientSession::Instance().coinGameStreak;
  // Three wins count 1, 2, 3, and the third sets the trigger. A loss restarts the count but leaves
  // a trigger that is already set.
  streak = isWinner ? streak + 1 : 0;
  if (streak > 2) SetRateAppTrigger();
}
}  // namespace RateAppLogic
