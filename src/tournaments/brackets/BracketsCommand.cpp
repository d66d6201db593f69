/*
 * Opens the bracket screen under a header of its own and turns the way it ended into this
 * command's result. RunInternal copies what the creator has set into a BracketScreen, so
 * tournamentData must be set before the command runs.
 */
#include "tournaments/brackets/BracketsCommand.h"

#include "menu/header/HeaderEntry.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/brackets/BracketScreen.h"

Ref<BracketsCommand> BracketsCommand::CreateWithoutValidation(BaseCommand* parent,
                                                              std::shared_ptr<BaseTournamentData> tournament,
                                                              std::string tournamentCode) {
  const auto command = Create(parent);
  command->tournamentData = std::move(tournament);
  command->hiddenTournamentCode = std::move(tournamentCode);
  return command;
}

void BracketsCommand::OnSuspend() { SuspendChildCommands(); }
void BracketsCommand::OnResume() { ResumeChildCommands(); }

Routine BracketsCommand::RunInternal() {
  const auto header =
      HeaderEntry::Show(this, HeaderCommand::TemplateNone(), "Generic.brackets", ColorLogic::MidToneGrey);

  BracketScreen screen;
  screen.tournament = tournamentData;
  screen.tournamentCode = hiddenTournamentCode;
  // Lets the screen rename the page in the header when the player changes tabs.
  screen.headerOfTabs = header;
  screen.isEndOfGame = isEndOfGame;
  switch (co_await BracketScreen::Show(Ref<BaseCommand>(this), screen)) {
    // The result stays INVALID, its initial value, so the creator can tell leaving from playing or
    // signing up.
    case BracketScreen::End::Back: break;
    case BracketScreen::End::Play: result = Result::PLAY; break;
    case BracketScreen::End::SignUp: result = Result::SIGNUP; break;
  }
}
