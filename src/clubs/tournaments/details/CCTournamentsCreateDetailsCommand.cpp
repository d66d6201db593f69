/*
 * Loads the club's settings, shows the wizard's first page and passes the input on to the
 * tournament. A click on the game type selector changes the tournament at once, while the other
 * input waits for SaveData, which reads the panel that RunInternal creates.
 */
#include "clubs/tournaments/details/CCTournamentsCreateDetailsCommand.h"

#include "clubs/tournaments/details/CCTournamentsCreateDetailsPanel.h"
#include "core/strings/StringTable.h"
#include "engine/ui/controls/Button.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

Routine CCTournamentsCreateDetailsCommand::RunInternal() {
  const auto request =
      New<CCGetClubSettingsRequest>(PlayerLogic::CurrentPlayer()->csCountryClubId, Tournament().NeedsAssets());
  const bool isLoaded = co_await Send(this, request, StringTable::GetExpandedString("webrequest.clubSettings"));
  if (isLoaded) Tournament().HandleClubSettings(*request->response);
  // Leaving here skips SetReady and GoOn, and detailsPanel is not set.
  if (!Tournament().memberCount) co_return;  // Settings from an earlier visit are good enough.

  detailsPanel = OwnPanel(this, CreateCCTournamentsCreateDetailsPanel());
  detailsPanel->Init(Tournament());
  SetReady();
  const auto clicks = detailsPanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    // The listener covers two controls, so any other click comes from the game type selector.
    if (clicks->Pop() == detailsPanel->continueButton->gameObject) break;
    Tournament().SetGameType(detailsPanel->ChosenGameType());
  }
  GoOn();
}

void CCTournamentsCreateDetailsCommand::SaveData() { detailsPanel->SaveInto(Tournament()); }
