/*
 * Runs the page that all lists of past tournaments share. It loads a list, shows the panel and
 * then handles clicks until the player goes back or a load fails. A click on a row opens the
 * results over the panel, and a changed tab or checkbox loads the list again.
 */
#include "tournaments/past/TournamentPastListCommand.h"

#include "core/strings/StringTable.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

const TournamentPastListCommand::Ranges& TournamentPastListCommand::OfferedRanges() const {
  static constexpr Ranges ranges{{{DateRangeFilter::Today, "bracketsPanel.today"},
                                  {DateRangeFilter::Past3Days, "bracketsPanel.3days"},
                                  {DateRangeFilter::Past7Days, "bracketsPanel.7days"}}};
  return ranges;
}

SendOptions TournamentPastListCommand::WhileLoading() {
  return {.message = StringTable::GetString("webrequest.tournament.past")};
}

Routine TournamentPastListCommand::RunInternal() {
  DateRangeFilter days = OfferedRanges().front().days;
  bool onlyEntered = false;
  auto ended = co_await Load(days, onlyEntered);
  // The panel is created only after both steps have succeeded, so a failure here never shows an
  // empty page.
  if (!ended || !co_await ShowBar()) co_return;

  const auto panel = OwnPanel(this, CreatePastResultsListPanel());
  panel->Init(OfferedRanges());
  if (cc_NavbarPanel) {
    panel->StandBelowClubBar();
    panel->clicks->Attach(&*cc_NavbarPanel->backButton);
  }
  panel->Show(*ended);
  for (;;) {
    const Ref<GameObject> clicked = co_await panel->clicks->NextOrBack();
    if (const auto* entry = panel->EntryOf(clicked)) {
      // Keeps its own pointer to the tournament, independent of the row, while the results are
      // open.
      const Tournament chosen = entry->tournament;
      const Covered below{panel};
      co_await ShowResults(chosen);
      panel->clicks->PopAll();  // drops clicks on the club bar, which the results screen also shows
      continue;
    }
    if (!clicked->Find<Toggle>()) co_return;  // a back button or the back key
    // A click that leaves the filter as it was must not send another request.
    if (days == panel->ChosenDays() && onlyEntered == panel->IsOnlyEnteredChosen()) continue;
    days = panel->ChosenDays();
    onlyEntered = panel->IsOnlyEnteredChosen();
    ended = co_await Load(days, onlyEntered);
    if (!ended) co_return;
    panel->Show(*ended);
  }
}
