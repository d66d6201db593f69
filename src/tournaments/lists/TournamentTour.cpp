/*
 * Picks the message tour that belongs to a kind of list and starts it under the list's command.
 * The tour isn't awaited, so the caller carries on at once.
 */
#include "tournaments/lists/TournamentTour.h"

#include "tutorial/tours/FTEMessageCommand.h"

void StartTournamentTour(BaseCommand* list, EventCalendarType type) {
  const MessageTour* tour = nullptr;
  switch (type) {
    case EventCalendarType::EventCalendar: tour = &MessageTours::TournamentEventCalendar; break;
    case EventCalendarType::CountryClubs: tour = &MessageTours::TournamentCountryClub; break;
    case EventCalendarType::ReadyGo: tour = &MessageTours::TournamentReadyGo; break;
    case EventCalendarType::Bracket: tour = &MessageTours::TournamentBrackets; break;
    default: return;
  }
  // Drawing a list again calls this again, so a tour that is already running on the same object
  // must stop a second one.
  if (!FTELogic::ShowModularFte(tour->module) || BaseCommand::FindCommand<FTEMessageCommand>(list->gameObject)) return;
  FTEMessageCommand::Create(list, *tour)->RunAndDestroy();
}
