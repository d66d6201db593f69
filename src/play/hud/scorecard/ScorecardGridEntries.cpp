/*
 * Fills the rows beside the score columns, taking the tee's colour from its code in both kinds of
 * row.
 */
#include "play/hud/scorecard/ScorecardGridEntries.h"

#include "core/strings/LocalizationLogic.h"
#include "core/text/Extensions.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"

static Color ColorOfTee(const std::string& teeCode) {
  return HexColorHelper::HexToRGB(PanelLogic::GetTeeColor(teeCode));
}

void ScorecardPlayerInfoEntry::Init(const Player& player) {
  userId = player.userId;
  // The lookup takes the hole's number, not its index: at index 0 it asks for hole 1.
  teeColorSprite->SetColor(ColorOfTee(CourseLogic::FindTeeCodeIfAny(player.userId, GameLogic::CurrentHoleIndex() + 1)));
  playerNameLabel->SetText(player.username);
  playerRankLabel->SetText(LocalizationLogic::TierItemToLocalizedString(player.tier));
  StatsLogic::LoadFlag(this, player, flagTexture);
}

void ScorecardPlayerInfoEntry::EnableExpand() {
  // The button is optional, so a template without one simply can't be expanded.
  if (expandButton) expandButton->gameObject->SetActive(true);
}

void ScorecardTeeEntry::Init(const TeeCode& tee) {
  teeColorLabel->SetText(CourseLogic::TeeColorToName(tee.code));
  teeColorSprite->SetColor(ColorOfTee(tee.code));
}
