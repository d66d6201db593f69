/*
 * Loads the tournaments of a calendar type, shows them as cards and opens the chosen one in
 * TournamentDetailCommand. RunInternal is a small state machine: Handle and ShowDetails return the
 * next step, where ShowList builds a new panel, Listen waits on the existing one and End closes
 * the command. tournamentList is loaded once and then serves the panel, Find and the detail card.
 * The creator must set the public fields before the command runs, because LoadList reads them
 * first.
 */
#include "tournaments/calendar/TournamentSwingDeviceSelectionCommand.h"

#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCGetClubSettingsRequest.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/FetchTournament.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentDialogs.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/calendar/EventCalendarSelectionPanel.h"
#include "tournaments/card/TournamentDetailCommand.h"
#include "tournaments/lists/TournamentTour.h"
#include "tournaments/past/TournamentPastResultsCommand.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<TournamentSwingDeviceSelectionCommand> TournamentSwingDeviceSelectionCommand::CreateWithDetail(
    BaseCommand* parent) {
  const auto command = Create(parent);
  command->forceDetail = true;
  return command;
}

Routine TournamentSwingDeviceSelectionCommand::RunInternal() {
  // A failed load ends the command before any panel appears, and result stays Close.
  if (!co_await LoadList()) co_return;
  for (Next next = Next::ShowList; next != Next::End;) {
    if (next == Next::ShowList) ShowList();
    // The flag is cleared as it is read, so the first card opens by itself only once. ShowList has
    // run by then, which ShowDetails needs because it hides the panel.
    if (std::exchange(forceDetail, false)) {
      next = co_await ShowDetails(Find(""));
      continue;
    }
    const auto clicks = selectionPanel->CreateClickListener();
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    next = co_await Handle(clicked);
  }
}

// ---- The list
RoutineOf<bool> TournamentSwingDeviceSelectionCommand::LoadList() {
  switch (eventType) {
    case EventCalendarType::CountryClubs: co_return co_await LoadClub();
    case EventCalendarType::FeaturedTournamentGroup: co_return co_await LoadFeaturedGroup();
    default: tournamentList = TournamentLogic::GetTournamentDataArray(eventType, type); co_return true;
  }
}

RoutineOf<bool> TournamentSwingDeviceSelectionCommand::LoadClub() {
  const std::int32_t club = PlayerLogic::CurrentPlayer()->csCountryClubId;
  if (!co_await Send(this, New<GetCountryClubInfoRequest>(club), GetString("webrequest.getclubinfo"))) co_return false;
  if (CountryClubCreateTournamentLogic::HasPermissionToCreateClubTournaments()) {
    const auto request = New<CCGetClubSettingsRequest>(club, false);
    // A failed settings request isn't fatal: clubSettings stays null, and the list appears without
    // the creation card.
    if (co_await Send(this, request, GetString("webrequest.clubSettings"))) clubSettings = request->response;
  }
  const auto& tournaments = *TournamentLogic::countryClubTournamentData;
  tournamentList.assign(tournaments.begin(), tournaments.end());
  co_return true;
}

RoutineOf<bool> TournamentSwingDeviceSelectionCommand::LoadFeaturedGroup() {
  // The copy keeps the iteration valid even if the public field changes while a fetch is
  // suspended.
  for (const std::string& id : std::vector(featuredTournamentGroupTournaments)) {
    const auto record = co_await FetchTournament::Details(Ref<BaseCommand>(this), id);
    // One tournament that can't be fetched makes the whole group fail.
    if (!record) co_return false;
    tournamentList.push_back(record);
  }
  co_return true;
}

void TournamentSwingDeviceSelectionCommand::ShowList() {
  // Coming back from the details needs a new panel, since ShowDetails has hidden the old one.
  if (selectionPanel) selectionPanel->Destroy();
  selectionPanel = OwnPanel(this, CreateEventCalendarSelectionPanel());
  if (eventType == EventCalendarType::CountryClubs) {
    selectionPanel->InitCountryClubTournaments(tournamentList, clubSettings.get());
  } else {
    selectionPanel->Init(type, eventType, tournamentList, featuredTournamentGroupName);
  }
  if (eventType != EventCalendarType::Bracket) StartTournamentTour(this, eventType);
}

// ---- Choices
TournamentSwingDeviceSelectionCommand::Next TournamentSwingDeviceSelectionCommand::EndWith(Result end) {
  result = end;
  return Next::End;
}

RoutineOf<TournamentSwingDeviceSelectionCommand::Next> TournamentSwingDeviceSelectionCommand::Handle(
    Ref<GameObject> clicked) {
  if (const auto* card = selectionPanel->CardOf(clicked)) {
    const Tournament chosen = card->baseTournamentData;
    // A card without a record is the one for creating a tournament, which is left to the caller
    // through result.
    co_return chosen ? co_await ShowDetails(Find(chosen->id)) : EndWith(Result::CreateTournament);
  }
  if (clicked == selectionPanel->detailsViewButton->gameObject) co_return co_await ShowDetails(Find(""));
  if (clicked == selectionPanel->pastResultsButton->gameObject) {
    co_await TournamentPastResultsCommand::ShowInPlaceOf(selectionPanel, Ref<BaseCommand>(this), eventType);
    co_return Next::Listen;
  }
  co_return Next::End;  // the way back
}

// Returns the first tournament if `id` is empty.
TournamentSwingDeviceSelectionCommand::Tournament TournamentSwingDeviceSelectionCommand::Find(
    const std::string& id) const {
  for (const Tournament& one : tournamentList) {
    if (id.empty() || one->id == id) return one;
  }
  // Reached for an id that isn't listed and for an empty list. ShowDetails checks the outcome of
  // the wider search for null.
  ErrorTrackingManager::LeaveBreadcrumb("Failed to obtain valid tournament " + id + " " + NameOf(eventType));
  return TournamentLogic::GetTournamentDataFromAll(id);
}

RoutineOf<TournamentSwingDeviceSelectionCommand::Next> TournamentSwingDeviceSelectionCommand::ShowDetails(
    Tournament chosen) {
  if (!chosen) {
    co_await TournamentDialogs::ShowUnknownTournament(Ref<BaseCommand>(this));
    // The panel hasn't been hidden at this point, so listening can go on with it.
    co_return Next::Listen;
  }
  selectionPanel->Hide(true);
  const auto card = TournamentDetailCommand::Create(this, chosen, tournamentList, eventType);
  co_await Call(card);
  switch (card->result) {
    case TournamentDetailCommand::Result::PLAY: co_return EndWith(Result::Play);
    case TournamentDetailCommand::Result::SIGNUP: co_return EndWith(Result::SignUp);
    // The list isn't loaded again; ShowList builds the cards anew from the same records.
    default: co_return Next::ShowList;
  }
}
