/*
 * Creates the fast-forward button's panel and shifts its content by 30 where bigger panels are
 * needed.
 */
#include "play/shot/flight/PlayTrajectoryPanel.h"

#include "core/util/MathHelper.h"

PANEL(CreatePlayTrajectoryPanel, PlayTrajectoryPanel, "PlayTrajectoryPanel", FixedSize)

void PlayTrajectoryPanel::Created() {
  MeterSidePanel::Created();
  if (MathHelper::DoWeNeedBiggerPanels()) content->Find<Widget>()->MoveFromPlace({0, 30});
}
