/*
 * Fills the card of a closest-to-the-hole challenge. Init goes through the active session's holes
 * once, makes a row for a completed hole and gives the same result to a tracker, whose sums become
 * the totals below the rows. A row writes its title and figures in SetLabels and its surface in
 * SetLie.
 */
#include "play/hud/scorecard/SkillChallengeScorecardEntry.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "play/hud/HUDFigures.h"
#include "play/hud/stats/ScoreTrackers.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/SurfaceDef.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "ui/look/ColorLogic.h"

// The index counts from 0: the first row has index 0, gets the stripe and asks for the card number
// of hole 1.
void SkillChallengeScoreEntry::SetLabels(int index, const PlayerHoleSession& result) {
  stripe->SetActive(index % 2 == 0);
  title->SetText(ToText(HUDFigures::HoleNumberOnCard(index + 1)));
  SetFigures(PanelLogic::GetSkillChallengeScoreString(result.distanceToPin),
             PanelLogic::GetSkillChallengePenaltyString(result.penalty),
             PanelLogic::GetSkillChallengeScoreString(result.distanceToPin + result.penalty));
}

void ClosestShotEntry::SetFigures(const std::string& distance, const std::string& penalty, const std::string& total) {
  distanceLabel->SetText(distance);
  liePenaltyLabel->SetText(penalty);
  distanceTotalLabel->SetText(total);
}

// An id without a surface is logged but doesn't stop the row, and it can't count as a lost ball.
void ClosestShotEntry::SetLie(const std::string& surfaceId) {
  const auto surface = SurfaceDefRepository::Find(surfaceId);
  if (!surface) DebugUtils::LogWarning("No surface exists for id :" + surfaceId);
  const std::string surfaceClass = surface ? surface->surfaceGameParams.surfaceClass : "";
  lieBackgroundSprite->SetActive(surfaceClass == "Green");

  // A lost ball replaces both the colour and the text of the surface class; the background still
  // follows the class.
  const bool isLost = surface && surface->surfaceGameParams.lostBall;
  lieLabel->SetColor(isLost ? ColorLogic::Red : StatsLogic::LieColor(surfaceClass));
  lieLabel->SetText(
      ToUpper(isLost ? StringTable::GetExpandedString("shotResultLostBall") : StatsLogic::LieLabel(surfaceClass)));
}

void SkillChallengeScorecardEntry::Init() {
  ShowTee();
  ShowPlayer();

  SkillChallengeScoreTracker tracker;
  int rows = 0;
  for (const PlayerHoleSession& result : GameLogic::ActiveSession().holeSessions) {
    // Skipped holes don't advance the row count, so stripes alternate without a gap.
    if (!result.isComplete) continue;
    const auto row = Instantiate(scoreEntryTemplate, entryGrid);
    row->gameObject->name = ToText(rows + 1);
    row->SetLabels(rows++, result);
    row->SetLie(result.finalSurfaceId);
    tracker.ScorePlayerHoleSession(result);
  }

  // The tracker sums hundredths of a foot: 1250 is shown as 12.5, since the format drops trailing
  // zeros.
  const auto inFeet = [](float hundredths) { return ToText(hundredths / 100, "0.##"); };
  totalScore->SetText(inFeet(tracker.score));
  totalPenalty->SetText(inFeet(tracker.penalty));
  totalDistance->SetText(inFeet(tracker.distance));
}
