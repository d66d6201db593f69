/*
 * Writes a player's standing in a round into the labels and shows at most one arrow for the change
 * of rank.
 */
#include "events/shootouts/views/ShootoutLeaderboardStatusEntry.h"

#include "engine/data/Format.h"
#include "play/texts/PanelLogicPlay.h"

void ShootoutLeaderboardStatusEntry::Init(const Status& status) {
  rankLabel->SetText(ToText(status.rank));
  holesCompletedLabel->SetText(Format("{0}/{1}", {status.holesCompleted, status.holeCount}));
  vsParLabel->SetText(PanelLogic::ConvertOverUnderScore(status.vsPar));
  totalScoreLabel->SetText(ToText(status.totalScore));
  // The sign picks the arrow: 3 shows up, -2 shows down, and 0 shows neither.
  arrowUp->SetActive(status.showStatusChange && status.direction > 0);
  arrowDown->SetActive(status.showStatusChange && status.direction < 0);
}
