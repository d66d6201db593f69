/*
 * Fills the publish panel from the tournament, reports the page ready and goes on once the publish
 * button is clicked.
 */
#include "clubs/tournaments/publish/CCTournamentsCreatePublishCommand.h"

#include "clubs/tournaments/publish/CCTournamentsCreatePublishPanel.h"
#include "ui/OwnPanel.h"

Routine CCTournamentsCreatePublishCommand::RunInternal() {
  const auto publishPanel = OwnPanel(this, CreateCCTournamentsCreatePublishPanel());
  publishPanel->Init(Tournament());
  SetReady();
  co_await ListenTo(publishPanel->publishButton);
  GoOn();
}
