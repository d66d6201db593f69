/*
 * Runs the tab as a loop: it loads the club, shows the panel and opens one contest per click until
 * a contest sets the result. The contests run in place of the panel, and it returns when they end
 * without a game to play.
 */
#include "clubs/events/CCHomeEventsCommand.h"

#include "clubs/ClubLoading.h"
#include "clubs/events/ClubContestPanels.h"
#include "events/clash/BattleCommand.h"
#include "events/turfwar/TurfWarHomeCommand.h"
#include "ui/OwnPanel.h"

Routine CCHomeEventsCommand::RunInternal() {
  const auto club = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId);
  if (!club) co_return;
  eventsPanel = OwnPanel(this, CreateCCHomeEventsPanel());
  eventsPanel->Init(*club);
  const auto clicks = eventsPanel->CreateClickListener();
  while (result == Result::None) {
    co_await clicks;
    // The clash has two buttons, for the event and for its results, and both lead to OpenClash, so
    // only the turf war button is compared.
    co_await (clicks->Pop() == eventsPanel->turfWarButton->button->gameObject ? OpenTurfWar() : OpenClash());
    // Clicks that are still queued when the contest returns are dropped, or they would open
    // another one at once.
    clicks->PopAll();
  }
}

Routine CCHomeEventsCommand::OpenClash() {
  const auto battle = BattleCommand::Create(this);
  co_await RunInPlaceOf(eventsPanel, menuPanel, battle);
  if (battle->result == BattleCommand::Result::PlayGame) result = Result::PlayClashEvent;
}

Routine CCHomeEventsCommand::OpenTurfWar() {
  const auto home = TurfWarHomeCommand::Create(this);
  co_await RunInPlaceOf(eventsPanel, menuPanel, home);
  if (home->result == TurfWarHomeCommand::Result::PlayTurfWarGame) result = Result::PlayTurfWarGame;
  // Activation changes the club's state, so the club is loaded again to redraw the buttons. If
  // that fails, the panel keeps its old content.
  if (home->result != TurfWarHomeCommand::Result::Activated) co_return;
  if (const auto club = co_await ClubLoading::Club(Ref<BaseCommand>(this), csClubId)) eventsPanel->Init(*club);
}
