/*
 * Runs the page with the player's own tournaments: it loads the active ones, then passes each
 * click to Handle until that returns false. Choices that leave the page store `result` first, so
 * the caller knows where to go next. Opening a tournament starts a smaller loop in Open, which
 * moves between the card, the entry and a fresh fetch. `tournamentData` is the active list that
 * the page draws and the cards receive, and `tournamentCode` carries an entered code from the code
 * screen to the card and the entry.
 */
#include "tournaments/mine/TournamentPrivateCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "net/api/tournaments/GetMyActiveTounamentsRequest.h"
#include "net/api/tournaments/GetPastBracketTournamentsSimpleRequest.h"
#include "net/api/tournaments/GetPastReadyGoTournamentsRequest.h"
#include "net/api/tournaments/GetTournamentsSortedByRequest.h"
#include "net/transport/Send.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/card/TournamentDetailCommand.h"
#include "tournaments/codes/TournamentCodeCommand.h"
#include "tournaments/entry/TournamentEntryCommand.h"
#include "tournaments/home/TournamentHomePanel.h"
#include "tournaments/lists/PastLeaderboard.h"
#include "tournaments/lists/TournamentFacts.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/Covered.h"

using StringTable::GetExpandedString;

static std::int32_t PlayerId() { return PlayerLogic::CurrentPlayer()->csUserId; }

Ref<TournamentPrivateCommand> TournamentPrivateCommand::Create(BaseCommand* parent, TournamentHomePanel* homePanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->homePanel = Ref<TournamentHomePanel>(homePanel);
  return command;
}

Routine TournamentPrivateCommand::RunInternal() {
  // Changes the toggle without notifying, because Handle answers a click on it by loading the past
  // lists.
  homePanel->showAllTournamentsToggle->Set(false, Toggle::Notify::No);
  const bool isLoaded = co_await LoadActive();
  // Without the active list the command ends at once, and `result` keeps the value it had.
  if (!isLoaded) co_return;
  homePanel->ShowMyTournaments(tournamentData);
  if (FTELogic::ShowPrivateTournaments()) {
    FTEMessageCommand::Create(this, MessageTours::PrivateTournaments)->RunAndDestroy();
  }
  for (bool goesOn = true; goesOn;) {
    const Ref<GameObject> clicked = co_await homePanel->clicks->NextOrBack();
    goesOn = co_await Handle(clicked);
  }
}

// ---- Lists
// Returns the ready-go or bracket record of a tournament if there is one, since its card shows more.
static std::shared_ptr<BaseTournamentData> RecordOfItsPage(const std::shared_ptr<TournamentDataExpanded>& own) {
  // ReadyGo is searched before Bracket, and a listed record counts only if AsReadyGo accepts it.
  // Otherwise the loop goes on, and in the end `own` is used.
  for (const auto page : {EventCalendarType::ReadyGo, EventCalendarType::Bracket}) {
    const auto listed = TournamentLogic::GetTournamentData(own->id, own->type, page);
    if (!listed || !TournamentFacts::AsReadyGo(*listed)) continue;
    // This writes to the shared record, so other pages that hold it see the new status too.
    listed->status = own->status;  // `own` is newer
    listed->reason = own->reason;
    return listed;
  }
  return own;
}

RoutineOf<bool> TournamentPrivateCommand::LoadActive() {
  const auto request = New<GetMyActiveTounamentsRequest>(PlayerId());
  // Returns before anything is changed, so after a failed reload the old list and the old details
  // are still in place.
  if (!co_await Send(this, request, GetExpandedString("webrequest.tournament.mine"))) co_return false;
  const auto& tournaments = request->response->tournamentData;
  // ShowDetails looks tournaments up in this map, so it is replaced together with the list.
  TournamentLogic::ReplaceTournamentDetailsDataMap(tournaments);
  tournamentData.clear();
  std::ranges::transform(tournaments, std::back_inserter(tournamentData), RecordOfItsPage);
  co_return true;
}

// Loads the player's own tournaments of a month, or everybody's of a week. Lists that can't be loaded are left out.
Routine TournamentPrivateCommand::LoadPast() {
  // With the toggle off, the requests ask for the player's own tournaments of 30 days. With it on,
  // they ask for everybody's of 7 days.
  const bool onlyMine = !homePanel->showAllTournamentsToggle->Value();
  const DateRangeFilter range = onlyMine ? DateRangeFilter::Past30Days : DateRangeFilter::Past7Days;
  const std::string message = StringTable::GetString("webrequest.tournament.past");
  std::vector<Tournament> past;
  const auto add = [&past](const auto& tournaments) {
    // Drops null records, since a result row dereferences its tournament when it is filled.
    std::ranges::copy_if(tournaments, std::back_inserter(past), [](const auto& one) { return one != nullptr; });
  };

  const auto readyGo = New<GetPastReadyGoTournamentsRequest>(PlayerId(), range, onlyMine);
  if (co_await Send(this, readyGo, message)) add(readyGo->response->readyGoTournamentData);

  const auto calendar = New<GetTournamentsSortedByRequest>(PlayerId(), 50);  // the latest first
  calendar->dateRangeFilter = range;
  calendar->onlyEnteredTournaments = onlyMine;
  calendar->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  if (co_await Send(this, calendar, message)) add(calendar->response->tournamentData);

  const auto brackets = New<GetPastBracketTournamentsSimpleRequest>(range, onlyMine);
  if (co_await Send(this, brackets, message)) add(*brackets->response);

  // The rows come in the order of the requests: ready-go, calendar, brackets. They aren't sorted
  // together by date here.
  homePanel->ShowPastResults(TournamentHomePanel::Tab::MyTournaments, past);
}

// ---- Choices
bool TournamentPrivateCommand::EndWith(CommandResult end) {
  // The returned false travels through Handle to the loop in RunInternal and ends it.
  result = end;
  return false;
}

RoutineOf<bool> TournamentPrivateCommand::Handle(Ref<GameObject> clicked) {
  using Tab = TournamentHomePanel::Tab;
  if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return EndWith(CommandResult::Leave);
  if (const auto tab = homePanel->TabOf(clicked)) {
    switch (*tab) {
      case Tab::Featured: co_return EndWith(CommandResult::Featured);
      case Tab::LimitedTime: co_return EndWith(CommandResult::LimitedTime);
      case Tab::ReadyGo: co_return EndWith(CommandResult::ReadyGo);
      case Tab::Brackets: co_return EndWith(CommandResult::Bracket);
      case Tab::CountryClub: co_return EndWith(CommandResult::CountryClub);
      case Tab::MyTournaments: co_return true;
    }
  }
  // Each of the two buttons acts only if it is on after the click. The toggle has no such check,
  // as both of its states need a new load.
  if (clicked == homePanel->activeTournButton->gameObject && homePanel->activeTournButton->Value()) {
    homePanel->ShowMyTournaments(tournamentData);
  } else if ((clicked == homePanel->pastResultsButton->gameObject && homePanel->pastResultsButton->Value()) ||
             clicked == homePanel->showAllTournamentsToggle->gameObject) {
    co_await LoadPast();
  } else if (clicked == homePanel->enterCodeButton->gameObject) {
    co_return co_await EnterCode();
  } else if (const auto* entry = homePanel->EntryOf(clicked)) {
    // Holds its own pointer, because an outdated card makes ShowDetails draw the page again while
    // Open is still running, and the row may not survive that.
    const Tournament chosen = entry->baseTournamentData;
    co_return co_await Open(chosen);
  } else if (const auto* past = homePanel->ResultOf(clicked)) {
    const Tournament chosen = past->tournament;
    co_await PastLeaderboard::Show(Ref<BaseCommand>(this), chosen, homePanel);
  }
  co_return true;
}

RoutineOf<bool> TournamentPrivateCommand::EnterCode() {
  const auto screen = co_await Call(TournamentCodeCommand::Create(this));
  // Stored before the result is checked. ShowDetails and Enter read the code from this field.
  tournamentCode = screen->tournamentCode;
  if (screen->result != TournamentCodeCommand::CommandResult::NewTournament) co_return true;
  const Tournament found = co_await Fetch(ToText(screen->tournamentGuid));
  // The code screen gives only an id, so the record must be fetched first. If that fails, the page
  // ends with Back.
  co_return found ? co_await Open(found) : EndWith(CommandResult::Back);
}

// ---- One tournament
RoutineOf<TournamentPrivateCommand::Tournament> TournamentPrivateCommand::Fetch(std::string id) {
  co_return co_await FetchTournament::Details(Ref<BaseCommand>(this), id);
}

// Opens the card, and then the entry. If the entry fails, the card opens again with the new status.
RoutineOf<bool> TournamentPrivateCommand::Open(Tournament tournament) {
  // A sign-up that fails goes from ShowDetails to Enter, then to Fetch, and back to ShowDetails
  // with the new record. Only ShowPage, End or a failed fetch leaves the loop.
  for (Next next = co_await ShowDetails(tournament);;) {
    switch (next) {
      case Next::ShowPage: co_return true;
      case Next::End: co_return false;
      case Next::Enter: next = co_await Enter(tournament); break;
      case Next::Fetch:
        // Replaces the local pointer, so a later Enter also works with the newer record.
        tournament = co_await Fetch(tournament->id);
        if (!tournament) co_return EndWith(CommandResult::Back);
        next = co_await ShowDetails(tournament);
        break;
    }
  }
}

RoutineOf<TournamentPrivateCommand::Next> TournamentPrivateCommand::ShowDetails(Tournament tournament) {
  const auto& records = *TournamentLogic::tournamentDetailsDataMap;
  const auto record = records.find(tournament->id);
  // Prefers the detailed record for finding the calendar type. The reference may point into the
  // shared map, which LoadActive replaces, so don't use it after a co_await.
  const BaseTournamentData& known = record == records.end() ? *tournament : *record->second;
  const auto card =
      TournamentDetailCommand::Create(this, tournament, tournamentData, TournamentLogic::CalendarType(known));
  card->homePanel = homePanel;
  card->tournamentCode = tournamentCode;
  co_await Call(card);
  switch (card->result) {
    case TournamentDetailCommand::Result::PLAY: result = CommandResult::Play; co_return Next::End;
    case TournamentDetailCommand::Result::SIGNUP: co_return Next::Enter;
    case TournamentDetailCommand::Result::OUTDATED:
      // If the reload fails, the page keeps showing the old list.
      if (co_await LoadActive()) homePanel->ShowMyTournaments(tournamentData);
      co_return Next::ShowPage;
    default: co_return Next::ShowPage;
  }
}

// Once a code has been entered, the entry asks for no further validation.
RoutineOf<TournamentPrivateCommand::Next> TournamentPrivateCommand::Enter(Tournament tournament) {
  // Lives until this coroutine ends, so it spans the whole entry.
  const Covered below{homePanel};
  const auto entry = co_await Call(
      tournamentCode.empty() ? TournamentEntryCommand::Create(this, tournament)
                             : TournamentEntryCommand::CreateWithoutValidation(this, tournament, tournamentCode));
  switch (entry->result) {
    case TournamentEntryCommand::Result::PLAY: result = CommandResult::Play; co_return Next::End;
    // Returning Enter makes Open start a new entry for the same tournament without showing the
    // card in between.
    case TournamentEntryCommand::Result::SIGNUP: co_return Next::Enter;
    case TournamentEntryCommand::Result::FAILED: break;
  }
  co_return Next::Fetch;
}
