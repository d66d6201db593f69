#include "play/hud/scorecard/ScoreListEntry.h"

#include "account/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "play/game/GameLogic.h"
#include "play/game/GameSession.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/HoleDef.h"
#include "play/world/course/CourseLogic.h"

void ScoreListEntry::ShowPlayer() {
  const Player& player = *SessionLogic::ActivePlayer();
  playerName->SetText(player.username);
  StatsLogic::LoadFlag(this, player, flagTexture);
}

void ScoreListEntry::ShowTee(const std::string& suffix) {
  const GameSession& game = GameLogic::Game();
  const std::string teeId = CourseLogic::FindActiveTeeCode();
  // Between two holes the next one's definition may still be on its way.
  const auto& holeDef = game.ActiveHoleSession()->holeDef;
  const TeeDef* tee = holeDef ? holeDef->FindTeeDef(teeId) : nullptr;
  teeColor->SetColor(HexColorHelper::HexToRGB(tee ? PanelLogic::GetTeeColor(*tee) : PanelLogic::GetTeeColor(teeId)));

  const bool isCustom = CourseLogic::HasCustomTees(game.ActivePlayer()->userId);
  teeName->SetText(
      (isCustom ? StringTable::GetExpandedString("scoreCardCustomTee") : CourseLogic::TeeColorToName(teeId)) + suffix);
}
