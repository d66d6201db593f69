/*
 * Fills a prize panel from the chest that Create stored, and ends on the first click or back key.
 */
#include "events/circle/WinnersCircleTargetInfoCommand.h"

#include "events/circle/WinnersCirclePrizePanel.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine WinnersCircleTargetInfoCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateWinnersCirclePrizePanel());
  panel->Init(*targetEntry);
  const auto clicks = panel->CreateClicklistener();
  co_await clicks->NextOrBack();
}
