/*
 * Shows EventCalendarPanel for a single click and turns that click into result, after which the
 * command ends. The panel's texts depend on the eventType given to Create.
 */
#include "tournaments/calendar/TournamentTypeCommand.h"

#include "tournaments/calendar/EventCalendarPanel.h"
#include "ui/OwnPanel.h"

Ref<TournamentTypeCommand> TournamentTypeCommand::Create(BaseCommand* parent, EventCalendarType eventType) {
  const auto command = TypedBaseCommand::Create(parent);
  command->eventType = eventType;
  return command;
}

Routine TournamentTypeCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateEventCalendarPanel());
  panel->Init(eventType);
  const auto clicks = panel->CreateClickListener();
  const Ref<GameObject> clicked = co_await clicks->NextOrBack();
  // Going back matches none of these tests and leaves result at its initial value, Back.
  if (clicked == panel->strokePlayButton->gameObject) result = Result::StrokePlay;
  if (clicked == panel->closetToTheHoleButton->gameObject) result = Result::CTTH;
  if (clicked == panel->pastResultsButton->gameObject) result = Result::PastResults;
}
