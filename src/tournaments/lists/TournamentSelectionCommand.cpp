/*
 * Runs the list pages as a loop that draws a list, waits for a click and lets Handle turn the
 * click into the next step. ShowList draws again, Listen waits on the page as it is, and End
 * leaves the loop after EndWith has stored the result for the caller. The fields `eventType` and
 * `type` decide both what is drawn and where Find looks, so a click on a tab or type button
 * changes them before asking for a new list. A preset `tournamentId` opens a card before the first
 * click is awaited.
 */
#include "tournaments/lists/TournamentSelectionCommand.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCGetVirtualCoursesRequest.h"
#include "net/api/tournaments/GetPastCountryClubTournamentsRequest.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentDialogs.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/card/TournamentDetailCommand.h"
#include "tournaments/home/TournamentHomePanel.h"
#include "tournaments/lists/PastLeaderboard.h"
#include "tournaments/lists/TournamentTour.h"
#include "tournaments/past/TournamentPastResultsCommand.h"

Ref<TournamentSelectionCommand> TournamentSelectionCommand::Create(BaseCommand* parent, TournamentHomePanel* homePanel,
                                                                   EventCalendarType eventType) {
  // The caller can still set the other public fields, such as `type`, `tournamentId` and
  // `hasOnlyClub`, before it runs the command.
  const auto command = TypedBaseCommand::Create(parent);
  command->homePanel = Ref<TournamentHomePanel>(homePanel);
  command->eventType = eventType;
  return command;
}

Routine TournamentSelectionCommand::RunInternal() {
  for (Next next = Next::ShowList; next != Next::End;) {
    if (next == Next::ShowList) ShowList();
    if (next == Next::ShowList && eventType == EventCalendarType::CountryClubs) co_await ShowClubSettings();
    // The exchange empties the field while reading it, so the card opens once. If the id stayed,
    // closing the card would lead straight back here and open it again without waiting for a
    // click.
    if (const std::string opened = std::exchange(tournamentId, {}); !opened.empty()) {
      next = co_await ShowDetails(Find(opened));
      continue;
    }
    const Ref<GameObject> clicked = co_await homePanel->clicks->NextOrBack();
    next = co_await Handle(clicked);
  }
}

// ---- The list
std::vector<TournamentSelectionCommand::Tournament> TournamentSelectionCommand::Tournaments() const {
  // Club tournaments have their own collection, and `type` doesn't filter them. The vector copies
  // pointers, so its records are shared with TournamentLogic.
  if (eventType != EventCalendarType::CountryClubs) return TournamentLogic::GetTournamentDataArray(eventType, type);
  return {TournamentLogic::countryClubTournamentData->begin(), TournamentLogic::countryClubTournamentData->end()};
}

void TournamentSelectionCommand::ShowList() {
  using Tab = TournamentHomePanel::Tab;
  if (eventType == EventCalendarType::CountryClubs) {
    homePanel->ShowClubTournaments(Tournaments());
  } else {
    // Types other than ReadyGo and Bracket end up on the LimitedTime tab.
    const Tab tab = eventType == EventCalendarType::ReadyGo   ? Tab::ReadyGo
                    : eventType == EventCalendarType::Bracket ? Tab::Brackets
                                                              : Tab::LimitedTime;
    homePanel->ShowTournaments(tab, type, Tournaments(),
                               TournamentLogic::GetRecommendedTournamentDataArray(eventType, type));
  }
  if (allowFTE) StartTournamentTour(this, eventType);
}

// Players with the permission see how many tournaments and courses the club has, and can create more. Shown only after
// both replies, since the progress overlay of the second request would block an early press.
Routine TournamentSelectionCommand::ShowClubSettings() {
  if (!CountryClubCreateTournamentLogic::HasPermissionToCreateClubTournaments()) co_return;
  const auto request = New<CCGetClubSettingsRequest>(PlayerLogic::CurrentPlayer()->csCountryClubId, false);
  const auto courses = New<CCGetVirtualCoursesRequest>();
  const bool hasSettings = co_await Send(this, request, StringTable::GetString("webrequest.clubSettings"));
  const bool hasCourses =
      co_await Send(this, courses, StringTable::GetString("webrequest.countryclubcourses.getvirtual"));
  if (!hasCourses) DebugUtils::LogError("ERROR GETTING VIRTUAL COURSES");
  // Each reply is used independently, so if one request fails, the other part of the section is
  // still filled.
  if (hasSettings) homePanel->createClubTournament->Init(*request->response);
  if (hasCourses) homePanel->createClubTournament->ShowCourseCount(int(courses->response->size()));
}

// ---- Choices
TournamentSelectionCommand::Next TournamentSelectionCommand::EndWith(Result end) {
  // Stores the result and returns End in one step, so a branch can't leave the loop through here
  // without telling the caller why.
  result = end;
  return Next::End;
}

RoutineOf<TournamentSelectionCommand::Next> TournamentSelectionCommand::Handle(Ref<GameObject> clicked) {
  using Tab = TournamentHomePanel::Tab;
  const auto& club = *homePanel->countryClubCreationEntry;
  // The back key arrives through the same wait as the clicks, as an object of its own, so it is
  // compared like a button.
  if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return EndWith(Result::Leave);
  const auto& creation = *homePanel->createClubTournament;
  if (clicked == club.createTournamentButton->gameObject || clicked == creation.selectionButton->gameObject) {
    co_return EndWith(Result::CreateTournament);
  }
  if (clicked == creation.createCourseButton->gameObject) co_return EndWith(Result::CreateCourse);
  if (clicked == club.joinClubButton->gameObject) co_return EndWith(Result::CCJoinClub);
  if (clicked == club.createClubButton->gameObject) co_return EndWith(Result::CCCreateClub);

  if (const auto tab = homePanel->TabOf(clicked)) {
    switch (*tab) {
      case Tab::Featured: co_return EndWith(Result::Close);
      case Tab::MyTournaments: co_return EndWith(Result::MyTournaments);
      case Tab::LimitedTime: eventType = EventCalendarType::EventCalendar; break;
      case Tab::ReadyGo: eventType = EventCalendarType::ReadyGo; break;
      case Tab::Brackets: eventType = EventCalendarType::Bracket; break;
      case Tab::CountryClub: eventType = EventCalendarType::CountryClubs; break;
    }
    // `eventType` has already been changed at this point. The caller reads it after OtherList to
    // know which list to load.
    if (hasOnlyClub && eventType != EventCalendarType::CountryClubs) co_return EndWith(Result::OtherList);
    co_return Next::ShowList;
  }
  if (clicked == homePanel->strokePlayButton->gameObject || clicked == homePanel->ctthButton->gameObject) {
    // Both buttons share this branch, and the state of the stroke play button alone decides. If it
    // is off, the type is SkillChallenge.
    type = homePanel->strokePlayButton->Value() ? TournamentType::StrokePlay : TournamentType::SkillChallenge;
    co_return Next::ShowList;
  }
  if (clicked == homePanel->activeTournButton->gameObject || clicked == homePanel->pastResultsButton->gameObject) {
    // The active button's state decides for both buttons. Past results return Listen, because
    // ShowList would replace them with the active list at once.
    if (homePanel->activeTournButton->Value()) co_return Next::ShowList;
    co_await ShowClubResults();
    co_return Next::Listen;
  }
  if (clicked == homePanel->pastTournamentsButton->gameObject) {
    co_await TournamentPastResultsCommand::ShowInPlaceOf(homePanel, Ref<BaseCommand>(this), eventType);
  }
  if (const auto* entry = homePanel->EntryOf(clicked)) {
    // Holds its own pointer to the record, because the row may be gone by the time the awaited
    // card closes.
    const Tournament chosen = entry->baseTournamentData;
    // Looks the tournament up again by id instead of passing the row's record, so the card gets
    // the entry of the current list if there is one.
    co_return co_await ShowDetails(Find(chosen->id));
  }
  if (const auto* past = homePanel->ResultOf(clicked)) {
    const Tournament chosen = past->tournament;
    co_await PastLeaderboard::Show(Ref<BaseCommand>(this), chosen, homePanel);
  }
  co_return Next::Listen;
}

// ---- One tournament
TournamentSelectionCommand::Tournament TournamentSelectionCommand::Find(const std::string& id) const {
  const Tournament found = eventType == EventCalendarType::CountryClubs
                               ? TournamentLogic::GetCountryClubTournamentData(id)
                               : TournamentLogic::GetTournamentData(id, type, eventType);
  // The lists of the current page come first. After the wider search below the result may still be
  // empty, which ShowDetails answers with a dialog.
  if (found) return found;
  // Recommended tournaments may be missing from the list.
  ErrorTrackingManager::LeaveBreadcrumb("Failed to obtain valid tournament " + id + " " + NameOf(type) + " " +
                                        NameOf(eventType));
  return TournamentLogic::GetTournamentDataFromAll(id);
}

RoutineOf<TournamentSelectionCommand::Next> TournamentSelectionCommand::ShowDetails(Tournament chosen) {
  if (!chosen) {
    co_await TournamentDialogs::ShowUnknownTournament(Ref<BaseCommand>(this));
    co_return Next::Listen;
  }
  // The card receives the whole list as well as the chosen tournament.
  const auto card = TournamentDetailCommand::Create(this, chosen, Tournaments(), eventType);
  card->homePanel = homePanel;
  co_await Call(card);
  switch (card->result) {
    case TournamentDetailCommand::Result::PLAY: co_return EndWith(Result::Play);
    // Keeps the id that the card reports, which needn't be the chosen one, so that the same card
    // can open again after the lists are reloaded. OUTDATED leaves the field empty, as RunInternal
    // has cleared it, and no card opens again.
    case TournamentDetailCommand::Result::SIGNUP: tournamentId = card->ShownId(); co_return EndWith(Result::SignUp);
    case TournamentDetailCommand::Result::OUTDATED: co_return EndWith(Result::SignUp);
    default: co_return Next::Listen;
  }
}

// ---- Past tournaments of the club
Routine TournamentSelectionCommand::ShowClubResults() {
  // Loads the club's tournaments of the past 30 days, then the details of each, one request after
  // another. With 10 tournaments that makes 11 requests.
  const auto request =
      New<GetPastCountryClubTournamentsRequest>(PlayerLogic::CurrentPlayer()->csUserId, DateRangeFilter::Past30Days);
  std::vector<Tournament> past;
  if (co_await Send(this, request, StringTable::GetString("webrequest.tournament.past"))) {
    for (const auto& tournament : request->response->countryClubTournamentData) {
      const auto details = New<GetTournamentDetailsExtRequest>();
      details->tournamentId = tournament->id;
      if (co_await Send(this, details, StringTable::GetString("webrequest.gettingclubtournaments")) &&
          details->response->tournament) {
        (*TournamentLogic::tournamentExtendedDetailsMap)[tournament->id] =
            std::make_shared<TournamentDetails>(*details->response->tournament);
      }
      // Runs whether or not the details arrived, so a failed detail request costs the map entry
      // but not the row.
      past.push_back(tournament);
    }
  }
  // Also runs if the first request failed, and then shows an empty list.
  homePanel->ShowPastResults(TournamentHomePanel::Tab::CountryClub, past);
}
