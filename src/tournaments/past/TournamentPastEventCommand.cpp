/*
 * Serves two lists with one class: isCountryClub chooses the day ranges, the request and whether
 * there is a club bar. The base class calls Load first, then ShowBar, and Load again whenever the
 * filter changes. ShowBar leaves the bar in cc_NavbarPanel, where the base class finds its back
 * button and ShowResults takes it for the ranking.
 */
#include "tournaments/past/TournamentPastEventCommand.h"

#include "clubs/ClubLoading.h"
#include "net/api/tournaments/GetPastCountryClubTournamentsRequest.h"
#include "net/api/tournaments/GetTournamentsSortedByRequest.h"
#include "net/transport/Send.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/boards/TournamentLeaderboardCommand.h"
#include "ui/OwnPanel.h"

const TournamentPastListCommand::Ranges& TournamentPastEventCommand::OfferedRanges() const {
  static constexpr Ranges ofCalendar{{{DateRangeFilter::Past7Days, "bracketsPanel.7days"},
                                      {DateRangeFilter::Past30Days, "bracketsPanel.30days"},
                                      {DateRangeFilter::None, "bracketsPanel.30+days"}}};
  // The first range is also the one loaded at the start, so a club's list opens with today and the
  // calendar's with seven days. The order is that of the tabs.
  static constexpr Ranges ofClub{{{DateRangeFilter::Today, "bracketsPanel.today"},
                                  {DateRangeFilter::Past7Days, "bracketsPanel.7days"},
                                  {DateRangeFilter::Past30Days, "bracketsPanel.30days"}}};
  return isCountryClub ? ofClub : ofCalendar;
}

RoutineOf<bool> TournamentPastEventCommand::ShowBar() {
  if (!isCountryClub) co_return true;
  const auto club = co_await ClubLoading::Club(Ref<BaseCommand>(this), PlayerLogic::CurrentPlayer()->csCountryClubId);
  // False makes the base class end the command before it creates the list panel.
  if (!club) co_return false;
  cc_NavbarPanel = OwnPanel(this, CreateCC_NavbarPanel());
  cc_NavbarPanel->DisplayPastResults(*club);
  co_return true;
}

// ---- The list
RoutineOf<std::optional<TournamentPastListCommand::Tournaments>> TournamentPastEventCommand::Load(DateRangeFilter days,
                                                                                                  bool onlyEntered) {
  constexpr int most = 50;  // limits the event calendar only
  const std::int32_t csUserId = PlayerLogic::CurrentPlayer()->csUserId;
  Tournaments found;
  if (isCountryClub) {
    const auto request = New<GetPastCountryClubTournamentsRequest>(csUserId, days);
    if (!co_await Send(this, request, WhileLoading())) co_return std::nullopt;
    for (const auto& one : request->response->countryClubTournamentData) {
      // This request takes only the days, so the choice of entered tournaments is applied here.
      // The calendar's request below carries that choice itself.
      const bool isWanted = !onlyEntered || one->isPlayerEntered;
      if (isWanted && one->payoutType != TournamentPrizeMethod::Bracket) found.push_back(one);
    }
  } else {
    const auto request = New<GetTournamentsSortedByRequest>(csUserId, most);
    request->dateRangeFilter = days;
    request->onlyEnteredTournaments = onlyEntered;
    request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
    if (!co_await Send(this, request, WhileLoading())) co_return std::nullopt;
    found.assign(request->response->tournamentData.begin(), request->response->tournamentData.end());
  }
  co_return found;
}

Routine TournamentPastEventCommand::ShowResults(Tournament ended) {
  const auto board = TournamentLeaderboardCommand::Create(this);
  board->selectedTournament = ended;
  board->tier = PlayerLogic::CurrentPlayer()->tier;
  // Null for the calendar, since ShowBar creates a bar only for a club.
  board->cc_navbarPanel = cc_NavbarPanel;
  co_await Call(board);
}
