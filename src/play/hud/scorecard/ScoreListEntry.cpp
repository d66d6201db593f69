/*
 * Fills in the name, flag and tee of a score list from the game's state at the time of the call,
 * so a derived list has to call again after a change.
 */
#include "play/hud/scorecard/ScoreListEntry.h"

#include "core/strings/StringTable.h"
#include "core/text/Extensions.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

void ScoreListEntry::ShowPlayer() {
  const Player& player = *PlayerLogic::CurrentPlayer();
  playerName->SetText(player.username);
  StatsLogic::LoadFlag(this, player, flagTexture);
}

void ScoreListEntry::ShowTee(const std::string& suffix) {
  const GameSession& game = GameLogic::Game();
  const std::string teeId = CourseLogic::FindActiveTeeCode();
  // Between two holes, the next hole's definition may still be loading.
  const auto& holeDef = game.ActiveHoleSession()->holeDef;
  const TeeDef* tee = holeDef ? holeDef->FindTeeDef(teeId) : nullptr;
  // The tee's code alone decides the colour if there is no definition or it lacks this tee.
  teeColor->SetColor(HexColorHelper::HexToRGB(tee ? PanelLogic::GetTeeColor(*tee) : PanelLogic::GetTeeColor(teeId)));

  // Custom tees change only the name shown; the colour still follows the tee's code.
  const bool isCustom = CourseLogic::HasCustomTees(game.ActivePlayer()->userId);
  teeName->SetText(
      (isCustom ? StringTable::GetExpandedString("scoreCardCustomTee") : CourseLogic::TeeColorToName(teeId)) + suffix);
}
