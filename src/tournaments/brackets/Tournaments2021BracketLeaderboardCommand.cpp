/*
 * Wraps BracketScreen as a command: it shows the header, fills the screen's data from the
 * tournament, waits for the screen to close and translates its ending into result. The caller must
 * set isEndOfGame after Create and before the command runs, because RunInternal copies it once.
 */
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"

#include "engine/data/Conversion.h"
#include "menu/header/HeaderEntry.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/brackets/BracketScreen.h"

Ref<Tournaments2021BracketLeaderboardCommand> Tournaments2021BracketLeaderboardCommand::Create(
    BaseCommand* parent, std::shared_ptr<BaseTournamentData> tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  command->tournamentData = std::move(tournament);
  return command;
}

Routine Tournaments2021BracketLeaderboardCommand::RunInternal() {
  HeaderEntry::Show(this, HeaderCommand::TemplateCurrency(), "TournamentPrizeMethod.Leaderboard", ColorLogic::JexGreen);

  BracketScreen screen;
  screen.tournament = tournamentData;
  // A bracket can also arrive as a record of another type, as
  // TournamentDetailCommand::ShowLeaderboard does for club brackets; the cast then gives null and
  // adminID keeps its default.
  if (const auto* bracket = dynamic_cast<const BracketTournamentData*>(tournamentData.get())) {
    screen.adminID = ToText(bracket->shortId);
  }
  screen.isEndOfGame = isEndOfGame;
  screen.endsWithoutNews = true;
  switch (co_await BracketScreen::Show(Ref<BaseCommand>(this), screen)) {
    case BracketScreen::End::Back: break;
    case BracketScreen::End::Play: result = CommandResult::PLAY; break;
    case BracketScreen::End::SignUp: result = CommandResult::SIGNUP; break;
  }
}
