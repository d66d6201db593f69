/*
 * Leads through the end of a challenge: first the scorecard, then a summary panel whose buttons
 * are handled until one of them ends the command. The tournament is fetched before either, since
 * it decides between bracket and leaderboard and gives the player's tier. The leaderboard rows
 * load in the background while the panel is already in use, and opening the leaderboard requests
 * them again if they are missing. Leaving the click loop stops that loading before the panel is
 * destroyed.
 */
#include "play/hud/end/EndOfGameSummaryCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/tournaments/GetTournamentLeaderboardExtRequest.h"
#include "net/transport/Send.h"
#include "play/hud/end/EndOfGameSummaryPanel.h"
#include "play/hud/end/TournamentOfGame.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/TournamentLeaderboardCommand.h"
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"
#include "tournaments/rounds/ClosedRound.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"

Ref<EndOfGameSummaryCommand> EndOfGameSummaryCommand::Create(
    BaseCommand* parent, std::shared_ptr<const GetStatsInGameResponse> inGameStats) {
  auto command = TypedBaseCommand::Create(parent);
  command->inGameStats = std::move(inGameStats);
  return command;
}

Routine EndOfGameSummaryCommand::RunInternal() {
  // Must finish first: the bracket label and the tier of the leaderboard request depend on it.
  co_await FetchTournament();
  co_await ShowScorecard();

  endOfGameSummaryPanel = Own(CreateEndOfGameSummaryPanel());
  endOfGameSummaryPanel->Init(inGameStats->stats);
  if (IsBracketTournament()) endOfGameSummaryPanel->ShowBracketButton();
  // Stays empty outside tournaments, where there are no rows to fetch.
  Ref<::Run> fetching;
  if (GameLogic::Game().IsTournament()) fetching = StartRoutine(GetTournamentLeaderboardData());

  // The panel answers clicks while the rows are still on their way.
  result = co_await ClickLoop();
  if (fetching) fetching->Stop();  // a late reply must not use the destroyed panel
  endOfGameSummaryPanel->Destroy();
}

// Returns only MainMenu or Restarted. The other buttons open something or turn a page, and the
// loop goes on.
RoutineOf<EndOfGameSummaryCommand::ResultEnum> EndOfGameSummaryCommand::ClickLoop() {
  const auto clicks = endOfGameSummaryPanel->CreateClickListener();
  for (;;) {
    co_await clicks;
    const std::string name = clicks->Pop()->name;
    if (name == "Button_Main_Menu") co_return ResultEnum::MainMenu;
    if (name == "Button_Continue") {
      // Continue means another round, unless the round has closed without the player being told.
      // Then the announcement comes first and the player goes to the main menu.
      if (!ClosedRound::IsUnannounced()) co_return ResultEnum::Restarted;
      co_await ClosedRound::AnnounceAtEnd(Ref<BaseCommand>(this));
      co_return ResultEnum::MainMenu;
    }

    if (name == "Button_Up") {
      endOfGameSummaryPanel->UpdateDisplay(-1);
    } else if (name == "Button_Down") {
      endOfGameSummaryPanel->UpdateDisplay(1);
    } else if (name == "Button_Scorecard") {
      // Lives until the end of this branch, and thus for as long as the scorecard is open.
      const Covered below{endOfGameSummaryPanel};
      co_await ShowScorecard();
    } else if (name == "Button_Leaderboard") {
      endOfGameSummaryPanel->Activate(false);
      co_await DetermineAndShowLeaderboard();
      endOfGameSummaryPanel->Activate(true);
    }
  }
}

Routine EndOfGameSummaryCommand::ShowScorecard() {
  co_await Call(ScoreCardCommand::CreateEndOfGame(this, ScoreCardCommand::ScoreCardType::SkillChallenge));
}

// ---- The tournament

Routine EndOfGameSummaryCommand::FetchTournament() {
  // A successful fetch is reused, while a failed one leaves the pointer null, so that the
  // leaderboard button tries again.
  if (tournamentData) co_return;
  tournamentData = co_await FetchTournamentData(Ref<BaseCommand>(this), FetchFailure::Shown);
  if (tournamentData)
    displayTier = TournamentLogic::GetPlayerLeaderboardTier(*PlayerLogic::CurrentPlayer(), *tournamentData);
}

bool EndOfGameSummaryCommand::IsBracketTournament() const {
  // Also false if the tournament couldn't be fetched, which then leads to the ordinary
  // leaderboard.
  return tournamentData && tournamentData->payoutType == TournamentPrizeMethod::Bracket;
}

Routine EndOfGameSummaryCommand::GetTournamentLeaderboardData() {
  static constexpr int rowCount = 50;
  // Copied because it is needed again after the wait, as the key under which the rows are stored
  // for other screens.
  const std::string id = GameLogic::Game().tournamentId;
  const auto request = New<GetTournamentLeaderboardExtRequest>(id, rowCount);
  request->tier = displayTier;
  if (!co_await Send(this, request, StringTable::GetString("webrequest.tournamentresults"))) co_return;

  // On failure this line isn't reached, so leaderboardData stays null and a later click can repeat
  // the request.
  leaderboardData = request->response->tournamentLeaderboardData;
  // May hide the leaderboard button, for example if the reply has no rows.
  endOfGameSummaryPanel->LeaderboardStateCheck(*leaderboardData);
  (*TournamentLogic::tournamentLeaderboardDataMap)[id] = *leaderboardData;
}

Routine EndOfGameSummaryCommand::DetermineAndShowLeaderboard() {
  co_await FetchTournament();
  // A bracket loads its standings from the tournament alone and needs none of the rows.
  if (IsBracketTournament()) {
    const auto brackets = Tournaments2021BracketLeaderboardCommand::Create(this, tournamentData);
    brackets->isEndOfGame = true;
    co_await Call(brackets);
    co_return;
  }
  if (!leaderboardData) co_await GetTournamentLeaderboardData();  // the first request was cancelled or has failed
  // The request just made may have hidden the button. In that case there are no standings to show,
  // and the player returns to the summary.
  if (leaderboardData && endOfGameSummaryPanel->HasLeaderboard()) {
    const auto leaderboard = TournamentLeaderboardCommand::Create(this);
    leaderboard->selectedTournament = tournamentData;
    leaderboard->leaderboardData = leaderboardData;
    leaderboard->tier = displayTier;
    co_await Call(leaderboard);
  }
}
