/*
 * Wraps the list of one kind of tournament in a page with its own header. The kind is stored at
 * creation and read only when the command runs, when CreateList picks the matching list.
 */
#include "tournaments/past/TournamentPastResultsCommand.h"

#include "menu/header/HeaderEntry.h"
#include "tournaments/past/TournamentPastEventCommand.h"
#include "tournaments/past/TournamentPastReadyGoCommand.h"
#include "ui/Covered.h"

Ref<TournamentPastResultsCommand> TournamentPastResultsCommand::Create(BaseCommand* parent,
                                                                       EventCalendarType eventType) {
  // The base class must be named, because the Create declared in this class hides the inherited
  // one.
  const auto command = TypedBaseCommand::Create(parent);
  command->eventType = eventType;
  return command;
}

// Takes both references by value, so that the coroutine still holds them after it has been
// suspended.
Routine TournamentPastResultsCommand::ShowInPlaceOf(Ref<BasePanel> panel, Ref<BaseCommand> parent,
                                                    EventCalendarType eventType) {
  const Covered below{panel};
  co_await Call(Create(parent, eventType));
}

Routine TournamentPastResultsCommand::RunInternal() {
  HeaderEntry::Show(this, HeaderCommand::TemplateAllExceptCC(), "Tournaments.PastResults");
  co_await Call(CreateList());
}

Ref<BaseCommand> TournamentPastResultsCommand::CreateList() {
  using List = TournamentPastListCommand;
  if (eventType == EventCalendarType::ReadyGo) return List::Create<TournamentPastReadyGoCommand>(this);
  if (eventType == EventCalendarType::Bracket) return List::Create<TournamentPastBracketCommand>(this);
  // Every kind not handled above gets the event list; only CountryClubs switches it to the club's
  // tournaments.
  const auto list = List::Create<TournamentPastEventCommand>(this);
  list->isCountryClub = eventType == EventCalendarType::CountryClubs;
  return list;
}
