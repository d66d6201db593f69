/*
 * Writes the type of the current game and its number of holes on two labels when the card is
 * created; without a game session, the labels are left as they are.
 */
#include "multiplayer/scorecard/GameCard.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/LocalizationLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

void GameCard::Created() {
  if (!GameLogic::HasGameSession()) return;
  const GameSession& game = GameLogic::Game();
  gameType->SetText(EnumConverter::GameTypeToString(game.gameType));
  holeInfo->SetText(LocalizationLogic::GetNumOfHoles(game.GetCourseMode(), game.CountHoles()));
}
