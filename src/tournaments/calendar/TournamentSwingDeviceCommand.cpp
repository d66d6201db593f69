/*
 * Alternates between the format chooser and a tournament list until the player picks a tournament
 * or goes back from the chooser. Select runs the list for one format and copies its outcome into
 * result; the chooser returns as long as result is Close.
 */
#include "tournaments/calendar/TournamentSwingDeviceCommand.h"

#include "tournaments/calendar/TournamentSwingDeviceSelectionCommand.h"
#include "tournaments/calendar/TournamentTypeCommand.h"
#include "tournaments/past/TournamentPastResultsCommand.h"

Routine TournamentSwingDeviceCommand::RunInternal() {
  for (;;) {
    const auto chooser = co_await Call(TournamentTypeCommand::Create(this, EventCalendarType::CountryClubs));
    switch (chooser->result) {
      case TournamentTypeCommand::Result::Back: co_return;
      case TournamentTypeCommand::Result::PastResults:
        co_await Call(TournamentPastResultsCommand::Create(this, EventCalendarType::EventCalendar));
        break;
      case TournamentTypeCommand::Result::StrokePlay:
        if (co_await Select(TournamentType::StrokePlay)) co_return;
        break;
      case TournamentTypeCommand::Result::CTTH:
        if (co_await Select(TournamentType::SkillChallenge)) co_return;
        break;
    }
  }
}

RoutineOf<bool> TournamentSwingDeviceCommand::Select(TournamentType type) {
  using Result = TournamentSwingDeviceSelectionCommand::Result;
  const auto selection = TournamentSwingDeviceSelectionCommand::Create(this);
  selection->type = type;
  co_await Call(selection);
  if (selection->result == Result::Play) result = CommandResult::Play;
  if (selection->result == Result::SignUp) result = CommandResult::SignUp;
  // Play and SignUp end the command; closing the list leaves result at Close, so this gives false
  // and RunInternal asks again.
  co_return result != CommandResult::Close;
}
