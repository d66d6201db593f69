#include "multiplayer/scorecard/GameCard.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/LocalizationLogic.h"
#include "play/game/GameLogic.h"
#include "play/game/GameSession.h"

void GameCard::Created() {
  if (!GameLogic::HasGameSession()) return;
  gameType->SetText(EnumConverter::GameTypeToString(GameLogic::Game().gameType));
  holeInfo->SetText(LocalizationLogic::ConvertCourseModeToHoleString(GameLogic::Game().GetCourseMode()));
}
