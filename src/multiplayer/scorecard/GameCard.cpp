#include "multiplayer/scorecard/GameCard.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/LocalizationLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

void GameCard::Created() {
  if (!GameLogic::HasGameSession()) return;
  gameType->SetText(EnumConverter::GameTypeToString(GameLogic::Game().gameType));
  holeInfo->SetText(LocalizationLogic::ConvertCourseModeToHoleString(GameLogic::Game().GetCourseMode()));
}
