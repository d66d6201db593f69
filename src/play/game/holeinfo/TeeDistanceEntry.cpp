/*
 * Fills an entry with the length of the active hole from one tee, measured to the hole's current
 * pin, and paints both sprites in that tee's colour.
 */
#include "play/game/holeinfo/TeeDistanceEntry.h"

#include "core/text/Extensions.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

// A hole session must be active when this is called.
void TeeDistanceEntry::Init(const TeeDef& tee) {
  // The scorecard's distance is already in the player's unit.
  const HoleSession& hole = *GameLogic::Game().ActiveHoleSession();
  const int distance = CourseLogic::GetScorecardDistance(hole, tee.id, hole.pinId);
  teeDistanceLabel->SetText(ToText(distance) + " " + UnitHelper::GetMainDistanceUnit());

  const Color color = HexColorHelper::HexToRGB(PanelLogic::GetTeeColor(tee));
  teeInnerSprite->SetColor(color);
  teeOuterSprite->SetColor(color);
}
