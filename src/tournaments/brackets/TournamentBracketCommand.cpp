/*
 * Runs the choice of a bracket as a loop: RunInternal asks for a format or the past results, and
 * Select then shows the tournament list of that format in a home panel. Select returns true once
 * the player is done here, which ends the command, and false to bring the chooser back.
 */
#include "tournaments/brackets/TournamentBracketCommand.h"

#include "tournaments/calendar/TournamentTypeCommand.h"
#include "tournaments/home/TournamentHomePanel.h"
#include "tournaments/lists/TournamentSelectionCommand.h"
#include "tournaments/past/TournamentPastResultsCommand.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/OwnPanel.h"

Routine TournamentBracketCommand::RunInternal() {
  using Choice = TournamentTypeCommand::Result;
  for (;;) {
    const auto chooser = co_await Call(TournamentTypeCommand::Create(this, EventCalendarType::Bracket));
    switch (chooser->result) {
      case Choice::Back: co_return;
      case Choice::PastResults:
        co_await Call(TournamentPastResultsCommand::Create(this, EventCalendarType::Bracket));
        break;
      case Choice::StrokePlay:
        if (co_await Select(TournamentType::StrokePlay)) co_return;
        break;
      case Choice::CTTH:
        if (co_await Select(TournamentType::SkillChallenge)) co_return;
        break;
    }
  }
}

RoutineOf<bool> TournamentBracketCommand::Select(TournamentType type) {
  const MessageTour& tour = MessageTours::TournamentBrackets;
  if (FTELogic::ShowModularFte(tour.module)) co_await Call(FTEMessageCommand::Create(this, tour));

  const auto panel = OwnPanel(this, CreateTournamentHomePanel());
  panel->Init("");
  const auto list = TournamentSelectionCommand::Create(this, panel, EventCalendarType::Bracket);
  list->type = type;
  co_await Call(list);
  // Select can run again within one command and creates a home panel each time, so this one goes
  // before the chooser comes back.
  panel->Destroy();
  switch (list->result) {
    case TournamentSelectionCommand::Result::Close: co_return false;
    // Leave keeps result at Back but still returns true, so the command ends instead of asking
    // again.
    case TournamentSelectionCommand::Result::Leave: break;
    case TournamentSelectionCommand::Result::SignUp: result = Result::SignUp; break;
    default: result = Result::EnterTournament;
  }
  co_return true;
}
