/*
 * Lets the base class fill the hole info and adds the hole's place in the round if that succeeded;
 * otherwise the label is left as it was.
 */
#include "events/shootouts/scorecard/ShootoutsHoleInfoEntry.h"

#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "state/game/GameSession.h"

bool ShootoutsHoleInfoEntry::Init(Type current, int holeNumber, int holePar, int holeHandicap,
                                  const GameSession& game) {
  if (!HoleInfoEntry::Init(current, holeNumber, holePar, holeHandicap, game)) return false;
  shootoutsRoundHole->SetText(game.inGameShootoutsNavSession->model.HoleInRound(game));
  return true;
}
