/*
 * Shows the holes left, the round's name and a running timer; the game must have a shootout
 * session, so callers check IsShootouts first.
 */
#include "multiplayer/end/MPWinnerShootoutsEntry.h"

#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "state/game/GameSession.h"

void MPWinnerShootoutsEntry::Init(const GameSession& game) {
  const ShootoutsSelectedGameModel& round = game.inGameShootoutsNavSession->model;
  leftToPlay->SetText(round.GetHolesToPlayString(game));
  roundName->SetText(round.GetCurrentRoundName());
  endsIn->InitAndStartTimer(round.currentPlayablePhaseUtc);
}
