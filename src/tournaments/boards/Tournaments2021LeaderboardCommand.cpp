/*
 * Fetches a tournament's details and then shows its ranking, in pages or on a single board. The
 * details come first because they decide between the two ways and both of them read `details`; if
 * they can't be fetched, the command ends. The paged way hands over to another command and takes
 * its result, while the single board needs a successful `Load` before `ShowBoard` reads the rows.
 */
#include "tournaments/boards/Tournaments2021LeaderboardCommand.h"

#include "engine/data/Conversion.h"
#include "menu/header/HeaderEntry.h"
#include "player/profile/ShowProfileCommand.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/TournamentQuickStartCommand.h"
#include "tournaments/boards/LeaderboardPanels.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

Ref<Tournaments2021LeaderboardCommand> Tournaments2021LeaderboardCommand::Create(
    BaseCommand* parent, std::shared_ptr<BaseTournamentData> tournament) {
  const auto command = TypedBaseCommand::Create(parent);
  command->selectedTournamentData = std::move(tournament);
  return command;
}

Routine Tournaments2021LeaderboardCommand::RunInternal() {
  ShowHeader();
  details = co_await FetchTournament::DetailsOf(Ref<BaseCommand>(this), selectedTournamentData);
  if (!details) co_return;
  if (TournamentLogic::IsPagedLeaderboardAvailable(*details)) co_return co_await ShowPages();
  if (co_await Load()) co_await ShowBoard();
}

void Tournaments2021LeaderboardCommand::ShowHeader() {
  HeaderEntry::Show(this, HeaderCommand::TemplateCurrency(), "Generic.Leaderboard", ColorLogic::JexGreen);
}

Routine Tournaments2021LeaderboardCommand::ShowPages() {
  const std::string& id = selectedTournamentData->id;
  // The tournament is looked up among the ready-go ones first, with the selected object as the
  // fallback. Either cast gives null for another kind of tournament, which is then opened as a
  // calendar event with an empty short id.
  const auto listed = TournamentLogic::GetTournamentData(id, selectedTournamentData->type, EventCalendarType::ReadyGo);
  auto readyGo = std::dynamic_pointer_cast<ReadyGoTournamentData>(listed);
  if (!readyGo) readyGo = std::dynamic_pointer_cast<ReadyGoTournamentData>(selectedTournamentData);
  const auto pages = co_await Call(TournamentQuickStartCommand::Create(
      this, false, details, readyGo ? EventCalendarType::ReadyGo : EventCalendarType::EventCalendar,
      readyGo ? ToText(readyGo->shortId) : ""));
  // In all other cases `result` keeps its initial value, `Back`.
  if (pages->result == TournamentQuickStartCommand::Result::Play) result = CommandResult::Play;
}

RoutineOf<bool> Tournaments2021LeaderboardCommand::Load() {
  FetchTournament::RankingOptions options;
  // A player who has entered gets the ranking without a tier in the request. For others the tier
  // is derived from their own, or is `Default` if none results.
  if (!details->isPlayerEntered) {
    const Tier own = PlayerLogic::CurrentPlayer()->tier;
    options.tier = TournamentLogic::TierOfRanking(*details, own).value_or(Tier::Default);
  }
  co_return co_await FetchTournament::Ranking(Ref<BaseCommand>(this), details->id, options);
}

Routine Tournaments2021LeaderboardCommand::ShowBoard() {
  const auto panel = OwnPanel(this, CreateTournaments2021LeaderboardPanel());
  // The rows are read by reference from a map shared through `TournamentLogic`, under the same id
  // that `Load` requested.
  const auto& rows = (*TournamentLogic::tournamentLeaderboardDataMap)[details->id];
  const BoardContent::Source source{*selectedTournamentData, details.get(), rows};
  panel->board->Show(BoardContent::OfCurrent(source));
  const auto clicks = panel->CreateClickListener();
  // A click on the board opens a profile and the loop waits again. Any other outcome, such as
  // going back, ends it and with it the command.
  while (co_await clicks->NextOrBack() == panel->board->gameObject) {
    // Lives until the end of this pass, so it lasts as long as the profile is open.
    const Covered below{panel};
    co_await Call(ShowProfileCommand::Create(this, panel->board->SelectedPlayer()));
  }
}
