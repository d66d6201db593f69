/*
 * Shows one tournament as a card, with arrows to step through the list it came from, and starts
 * the entry, leaderboards and rules from there. RunInternal loads the data, then repeats ShowCard
 * and HandleClick until a handler returns false; FollowOpening runs beside this loop and refreshes
 * the play button. The methods share selectedTournament, which ShowOther and Enter replace, so it
 * can change while FollowOpening waits. Load must succeed before a tournament is shown, because it
 * makes sure of the details and the ranking and copies the newest status into the record.
 */
#include "tournaments/card/TournamentDetailCommand.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "net/api/tournaments/GetBracketTournamentRequest.h"
#include "net/api/tournaments/GetReadyGoTournamentRequest.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/transport/Send.h"
#include "options/language/CountryConfig.h"
#include "services/ErrorTrackingManager.h"
#include "shop/store/offers/SetOfTheWeekCommand.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/TournamentDialogs.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/Tournaments2021LeaderboardCommand.h"
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"
#include "tournaments/card/Tournaments2021DetailsPanel.h"
#include "tournaments/entry/EntryQuestions.h"
#include "tournaments/entry/TournamentEntryCommand.h"
#include "tournaments/lists/TournamentFacts.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"
#include "ui/links/ExternalLinkLogic.h"

using StringTable::GetExpandedString;

Ref<TournamentDetailCommand> TournamentDetailCommand::Create(BaseCommand* parent, Tournament tournament,
                                                             std::vector<Tournament> list,
                                                             EventCalendarType eventType) {
  const auto command = TypedBaseCommand::Create(parent);
  command->selectedTournament = std::move(tournament);
  command->tournamentList = std::move(list);
  command->eventType = eventType;
  return command;
}

const std::string& TournamentDetailCommand::ShownId() const { return selectedTournament->id; }

Routine TournamentDetailCommand::RunInternal() {
  if (!selectedTournament) {
    ErrorTrackingManager::BreadCrumbAssert(false, "TournamentDetailCommand.DetailsAux", "selectedTournament == null");
    co_return co_await TournamentDialogs::ShowUnknownTournament(Ref<BaseCommand>(this));
  }
  ErrorTrackingManager::LeaveBreadcrumb("Tournament Id " + selectedTournament->id + " - Name " +
                                        selectedTournament->name);
  // Compares ids, since the record in the list may be another object than selectedTournament. If
  // the id isn't listed, tournamentIndex keeps its initial value.
  const auto shown =
      std::ranges::find(tournamentList, selectedTournament->id, [](const Tournament& one) { return one->id; });
  if (shown != tournamentList.end()) tournamentIndex = int(shown - tournamentList.begin());
  if (!co_await Load()) co_return;
  detailsPanel = OwnPanel(this, CreateTournamentDetailsPanel());
  // ShowOther takes a remainder by the size of the list, so the arrows must stay off for an empty
  // one.
  detailsPanel->SetArrows(tournamentList.size() > 1);
  StartRoutine(FollowOpening());
  for (bool stays = true; stays;) {
    ShowCard();
    const auto clicks = detailsPanel->CreateClickListener();
    stays = co_await HandleClick(co_await clicks->NextOrBack());
  }
  // For PLAY, LeaveFor has hidden the home panel and it stays hidden; after the other endings it
  // comes back, even after SIGNUP.
  if (result != Result::PLAY) PanelLogic::SetPanelVisibility(homePanel, true);
  *TournamentLogic::deepLinkTournament = nullptr;
  if (result != Result::SIGNUP) EntryQuestions::answeredFor->clear();
}

void TournamentDetailCommand::ShowCard() {
  // Avoids a rebuild when the card already shows this record, for example after a look at the
  // rules.
  if (detailsPanel->detailEntry && detailsPanel->detailEntry->Shows(selectedTournament)) return;
  detailsPanel->Show(selectedTournament);
}

RoutineOf<bool> TournamentDetailCommand::HandleClick(Ref<GameObject> clicked) {
  const auto is = [&](const Part<Button>& button) { return button->gameObject == clicked; };
  const auto card = detailsPanel->detailEntry;
  if (is(card->playRoundButton)) co_return co_await Enter();
  if (is(card->leaderboardButton)) co_return co_await ShowLeaderboard();
  if (is(detailsPanel->moveLeftButton)) co_return co_await ShowOther(-1);
  if (is(detailsPanel->moveRightButton)) co_return co_await ShowOther(1);
  if (is(card->payoutRulesButton)) {
    OpenPayoutRules();
  } else if (is(card->tournamentRulesButton)) {
    co_await TournamentDialogs::OpenRules(Ref<BaseCommand>(this), selectedTournament->id);
  } else if (is(card->detailsButton)) {
    co_await ShowClubs();
  } else {  // the close button, or the back key
    result = areListsOutdated ? Result::OUTDATED : Result::BACK;
    co_return false;
  }
  co_return true;
}

// Updates the play button once the server says that the tournament is open.
Routine TournamentDetailCommand::FollowOpening() {
  for (;;) {
    // The routine starts before the first ShowCard, so detailEntry can still be null here.
    co_await Until([this] { return detailsPanel->detailEntry && detailsPanel->detailEntry->ShouldBeOpen(); });
    const Tournament awaited = selectedTournament;
    const bool isKnown = bool(co_await FetchTournament::DetailsInSilence(Ref<BaseCommand>(this), awaited->id));
    // The player may have moved to another tournament during the request. The answer is then
    // dropped, and the loop waits for the new one to open.
    if (selectedTournament != awaited) continue;
    if (isKnown) TakeOverStatus();
    detailsPanel->detailEntry->ShowPlayButton();
  }
}

// ---- Data of the card
// Returns false if some of it is missing.
RoutineOf<bool> TournamentDetailCommand::Load() {
  co_await FetchDetails();
  // FetchDetails returns no outcome, so this lookup tells whether the details are there.
  // TakeOverStatus and FetchLeaderboard use them without a null check.
  if (!TournamentLogic::GetTournamentDetails(selectedTournament->id)) co_return false;
  TakeOverStatus();
  co_await CountryConfig::Load(Ref<BaseCommand>(this));
  const auto& boards = *TournamentLogic::tournamentLeaderboardDataMap;
  // A board already in the map is used as it is, so the reload after a failed entry asks for the
  // details again but not for the ranking.
  if (!boards.contains(selectedTournament->id)) co_await FetchLeaderboard();
  co_return boards.contains(selectedTournament->id);
}

Routine TournamentDetailCommand::FetchDetails() {
  const std::int32_t userId = PlayerLogic::CurrentPlayer()->csUserId;
  const std::string id = selectedTournament->id;
  Guid guid;
  // Brackets and ReadyGo tournaments have requests of their own that take a Guid. An id that can't
  // be read as one skips both and leaves just the general request at the end.
  const bool hasGuid = ReadText(id, guid);
  if (hasGuid && std::dynamic_pointer_cast<BracketTournamentData>(selectedTournament)) {
    const auto request = New<GetBracketTournamentRequest>(guid, userId);
    if (co_await Send(this, request, GetExpandedString("webrequest.tournamentdetails.bracket"))) {
      for (const auto& bracket : request->response->bracketTournamentData)
        (*TournamentLogic::activeBracketDetailsDataMap)[bracket->id] = bracket;
    }
  } else if (hasGuid && TournamentFacts::AsReadyGo(*selectedTournament)) {
    const auto request = New<GetReadyGoTournamentRequest>(guid, userId);
    if (co_await Send(this, request, GetExpandedString("webrequest.tournamentdetails"))) {
      for (const auto& readyGo : request->response->readyGoTournamentData)
        (*TournamentLogic::activeReadyGoDetailsDataMap)[readyGo->id] = readyGo;
    }
  }
  co_await FetchTournament::Details(Ref<BaseCommand>(this), id);
}

Routine TournamentDetailCommand::FetchLeaderboard() {
  const auto details = TournamentLogic::GetTournamentDetails(selectedTournament->id);
  const auto* readyGo = TournamentFacts::AsReadyGo(*selectedTournament);
  const auto* expanded = dynamic_cast<const TournamentDataExpanded*>(&*selectedTournament);
  const bool hasEntered = (readyGo && readyGo->isPlayerEntered) || (expanded && expanded->isPlayerEntered);
  const bool isForAll = !details->prizes.empty() && details->prizes.front().tier == Tier::Default;

  FetchTournament::RankingOptions options{.numberOfItems = 10, .message = "webrequest.tournament.leaderboard"};
  // For a player who has entered, the request names no tier. Otherwise it asks for Default if the
  // first prize has that tier, and for the player's own tier if not.
  if (!hasEntered) options.tier = isForAll ? Tier::Default : PlayerLogic::CurrentPlayer()->tier;
  co_await FetchTournament::Ranking(Ref<BaseCommand>(this), selectedTournament->id, options);
}

// ---- Actions
RoutineOf<bool> TournamentDetailCommand::ShowOther(int step) {
  const int count = int(tournamentList.size());
  if (tournamentIndex < 0 && step < 0) tournamentIndex = 0;  // so that a step back leads to the last one
  // Adding count keeps the sum from going negative, so the index wraps both ways. With 5
  // tournaments, a step of -1 from 0 gives (0 - 1 + 5) % 5 = 4, and a step of 1 from 4 gives 10 %
  // 5 = 0. A step forward from -1 gives 5 % 5 = 0, the first one.
  tournamentIndex = (tournamentIndex + step + count) % count;
  co_await detailsPanel->detailEntry->FadeOutData();
  selectedTournament = tournamentList[std::size_t(tournamentIndex)];
  co_return co_await Reload();  // even if the list contains the same tournament twice
}

RoutineOf<bool> TournamentDetailCommand::Reload() {
  if (!co_await Load()) co_return false;
  // Calls Show directly, because ShowCard would skip a record that is already on the card, and
  // ShowOther has faded its data out.
  detailsPanel->Show(selectedTournament);
  co_return true;
}

RoutineOf<bool> TournamentDetailCommand::Enter() {
  const Covered below{detailsPanel, homePanel};
  // Taken before the entry, so that the comparison after the reload shows whether the attempt
  // changed the status.
  const auto offered = selectedTournament->status;
  const auto entry = co_await Call(tournamentCode.empty() ? TournamentEntryCommand::Create(this, selectedTournament)
                                                          : TournamentEntryCommand::CreateWithoutValidation(
                                                                this, selectedTournament, tournamentCode));
  if (entry->result != TournamentEntryCommand::Result::FAILED) {
    co_return LeaveFor(entry->result == TournamentEntryCommand::Result::PLAY ? Result::PLAY : Result::SIGNUP);
  }
  // The player may have been entered despite the error, so reload the status.
  selectedTournament = entry->selectedTournament;
  // Passes on result unchanged, so a failed reload closes the card without reporting a sign-up or
  // a round.
  if (!co_await Load()) co_return LeaveFor(result);
  // TakeOverStatus, called by Load, flags only a change to Over; here any change counts, such as a
  // sign-up that went through despite the error.
  areListsOutdated |= selectedTournament->status != offered;
  detailsPanel->Show(selectedTournament);
  co_return true;
}

// The lists have records of their own, so the newer status is copied. Tournaments that have ended must disappear from
// the lists.
void TournamentDetailCommand::TakeOverStatus() {
  const auto details = TournamentLogic::GetTournamentDetails(selectedTournament->id);
  // The exchange stores the new status and returns the old one, so the next line reacts only to a
  // change to Over, not to a tournament that was over already. The |= keeps a flag raised earlier,
  // even by another tournament of the list.
  const auto listed = std::exchange(selectedTournament->status, details->status);
  areListsOutdated |= details->status == PlayerTournamentStatus::Over && listed != details->status;
  selectedTournament->reason = details->reason;
  // These record types keep the entry flag in fields of their own, and TournamentDataExpanded also
  // has the current round. Other types take over just the status and the reason.
  if (auto* expanded = dynamic_cast<TournamentDataExpanded*>(&*selectedTournament)) {
    expanded->isPlayerEntered = details->isPlayerEntered;
    expanded->currentRound = details->currentRound;
  } else if (auto* readyGo = dynamic_cast<ReadyGoTournamentData*>(&*selectedTournament)) {
    readyGo->isPlayerEntered = details->isPlayerEntered;
  }
}

RoutineOf<bool> TournamentDetailCommand::ShowLeaderboard() {
  const Covered below{detailsPanel, homePanel};
  const auto listed =
      TournamentLogic::GetTournamentData(selectedTournament->id, selectedTournament->type, EventCalendarType::Bracket);
  const auto club = TournamentLogic::GetCountryClubExtendedTournamentData(selectedTournament->id);
  // Tries three sources in order: the selected record, the record listed among the brackets, and
  // the club's data. The last only tells that it is a bracket, so the selected record is passed on
  // although it isn't a BracketTournamentData.
  Tournament bracket = std::dynamic_pointer_cast<BracketTournamentData>(selectedTournament);
  if (!bracket) bracket = std::dynamic_pointer_cast<BracketTournamentData>(listed);
  if (!bracket && club && club->tournamentType == GameType::Bracket) bracket = selectedTournament;
  if (bracket) {
    using BracketResult = Tournaments2021BracketLeaderboardCommand::CommandResult;
    const auto board = co_await Call(Tournaments2021BracketLeaderboardCommand::Create(this, bracket));
    if (board->result == BracketResult::PLAY) co_return LeaveFor(Result::PLAY);
    if (board->result == BracketResult::SIGNUP) co_return LeaveFor(Result::SIGNUP);
  } else {
    const auto board = co_await Call(Tournaments2021LeaderboardCommand::Create(this, selectedTournament));
    if (board->result == Tournaments2021LeaderboardCommand::CommandResult::Play) co_return LeaveFor(Result::PLAY);
  }
  co_return true;
}

Routine TournamentDetailCommand::ShowClubs() {
  const Covered below{detailsPanel, homePanel};
  const std::string clubs = GetSetOfTheWeekId(TournamentFacts::Rounds(*selectedTournament));
  co_await Call(SetOfTheWeekCommand::Create(this, clubs));
}

void TournamentDetailCommand::OpenPayoutRules() const {
  // The page follows the calendar type given to Create, not the type of the selected record.
  switch (eventType) {
    case EventCalendarType::Bracket: return ExternalLinkLogic::OpenCommunitySiteHelpPageBracket();
    case EventCalendarType::ReadyGo: return ExternalLinkLogic::OpenCommunitySiteHelpPageReadyGo();
    default: return ExternalLinkLogic::OpenCommunitySiteHelpPagePayout();
  }
}

// Hides both panels, so that they don't reappear while the screens close.
bool TournamentDetailCommand::LeaveFor(Result next) {
  // Sets result before the loop ends, because RunInternal decides by it what to show and clear.
  // The false returned below lets the handlers pass this call straight on as their own answer.
  result = next;
  detailsPanel->Hide(true);
  PanelLogic::SetPanelVisibility(homePanel, false);
  return false;
}
