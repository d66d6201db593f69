/*
 * Runs the club search from the first list to the visit of a club. RunInternal loads the countries
 * and a first list, which creates the panel, and then handles clicks in a loop. The button, a
 * submitted text and a new country all lead to LoadSearchStringCountryClubs, where isSearchActive
 * lets one request run at a time. While infoCommand is set, a club page is open, and back, suspend
 * and resume go to that page instead of the search.
 */
#include "clubs/joining/search/CountryClubSearchCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/joining/search/CC_SearchPanel.h"
#include "clubs/old/CountryClubInfoCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "menu/header/NavbarPanel.h"
#include "net/api/clubs/FindCountryClubsRequest.h"
#include "net/api/clubs/GetRandomCountryClubsRequest.h"
#include "options/language/CountryConfig.h"
#include "options/language/CountrySelectionPanel.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

static constexpr std::int32_t resultCount = 20;

Ref<CountryClubSearchCommand> CountryClubSearchCommand::Create(BaseCommand* parent, CC_NavbarPanel* cc_NavbarPanel,
                                                               NavbarPanel* navbarPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->cc_NavbarPanel = cc_NavbarPanel;
  command->navbarPanel = navbarPanel;
  return command;
}

Routine CountryClubSearchCommand::RunInternal() {
  cc_NavbarPanel->DisplaySearch();
  co_await CountryConfig::Load(Ref<BaseCommand>(this));
  // The panel is created with the first list, so without one there is nothing for the code below
  // to work on.
  if (!co_await LoadCountryClubsSortedBy(CountryClubSortType::TotalMembers)) co_return;
  co_await NextFrame();
  // The first list counts as a successful search, so EndSearch has left the button disabled,
  // although the player hasn't searched for anything yet.
  searchPanel->searchButton->SetEnabled(true);
  ListenToInputs();

  const auto clicks = cc_NavbarPanel->CreateClickListener();
  clicks->Attach(searchPanel->searchButton);
  clicks->Attach(searchPanel->countryButton);
  for (;;) {
    const auto clicked = co_await clicks->NextOrBack();
    if (infoCommand) continue;  // The open club page handles the same buttons.
    if (clicked == ApplicationEventManager::AndroidBackKeyObject() || clicked->name == "ButtonBack") {
      HandleBack();
    } else if (clicked->name == "ButtonSortCountry") {
      searchPanel->ShowCountries();
    } else if (clicked->name == "ButtonSearch") {
      // Runs beside the loop, which can therefore still react to the back button during the
      // request.
      StartRoutine(LoadSearchStringCountryClubs());
    }
  }
}

// Closes the topmost layer: the club page, then the list of countries, then the search itself. The
// loop in RunInternal skips clicks while a page is open, so the first branch serves other callers.
void CountryClubSearchCommand::HandleBack() {
  if (infoCommand) {
    infoCommand->HandleBack();
  } else if (searchPanel && searchPanel->countryPanel->gameObject->IsActive()) {
    searchPanel->ShowCountries();  // closes the list
  } else {
    Exit();
  }
}

// ---- Lists
void CountryClubSearchCommand::BeginSearch() {
  isSearchActive = true;
  pendingSearchEnable = false;
  if (searchPanel) searchPanel->searchButton->SetEnabled(false);
}
// After a successful search the button stays disabled until the player changes the search.
void CountryClubSearchCommand::EndSearch(bool isFound) {
  isSearchActive = false;
  // Reads and clears the flag in one step. If the player typed during a successful request, the
  // next line gets true || false and enables the button for the changed search.
  const bool hasChanged = std::exchange(pendingSearchEnable, false);
  if (searchPanel) searchPanel->searchButton->SetEnabled(hasChanged || !isFound);
}

RoutineOf<bool> CountryClubSearchCommand::LoadCountryClubsSortedBy(CountryClubSortType sortType) {
  const auto request = New<GetRandomCountryClubsRequest>(sortType, true, resultCount);
  BeginSearch();
  const bool isFound = co_await Send(this, request, GetString("webrequest.lookingForCountryClubs"));
  EndSearch(isFound);
  if (!isFound) co_return false;
  // Created once; later lists only replace its rows.
  if (!searchPanel) searchPanel = OwnPanel(this, CreateCC_SearchPanel());
  searchPanel->Init(request->response->countryClubSearchData);
  co_return true;
}

// The name may be empty, to list all clubs or those of a country.
Routine CountryClubSearchCommand::LoadSearchStringCountryClubs() {
  // A submitted text or a new country doesn't go through the disabled button, so the test is
  // needed here as well. The second search is dropped, not queued.
  if (isSearchActive) co_return;
  const auto request = New<FindCountryClubsRequest>();
  request->name = searchPanel->searchInput->Value();
  request->membersOnly = searchPanel->membersOnlyToggle->Value();
  request->count = resultCount;
  request->country = searchPanel->CountryCode();
  BeginSearch();
  const bool isFound = co_await Send(this, request, GetString("webrequest.searchingForCountryClubs"));
  EndSearch(isFound);
  // After a failure the previous results stay in the table.
  if (isFound) searchPanel->Init(*request->response);
}

// ---- Inputs
void CountryClubSearchCommand::ListenToInputs() {
  searchPanel->membersOnlyToggle->onChange.Add(this, [this](Toggle*) { OnActivity(); });
  searchPanel->searchInput->onChange.Add(this, [this](TextInput*) { OnActivity(); });
  searchPanel->searchInput->onSubmit.Add(this, [this](TextInput*) { StartRoutine(LoadSearchStringCountryClubs()); });
  searchPanel->countryPanel->onSelection.Add(this, [this](const std::string&, const std::string& label,
                                                          bool hasChanged) { OnCountrySelection(label, hasChanged); });
  searchPanel->onClub.Add(this, [this](const CountryClubSearchData& club) {
    // Ignores further rows while a page is open, so that infoCommand isn't overwritten.
    if (!infoCommand) StartRoutine(ShowClub(club));
  });
}

void CountryClubSearchCommand::OnActivity() {
  if (isSearchActive) {
    pendingSearchEnable = true;
  } else {
    searchPanel->searchButton->SetEnabled(true);
  }
}
void CountryClubSearchCommand::OnCountrySelection(const std::string& label, bool selectionChanged) {
  if (!label.empty()) searchPanel->SetCountry(label);
  // Must come before the search. If a request is running, this notes the change and the button
  // returns when it ends. Afterwards, it could mark the new request's own country as a later
  // change and enable the button for nothing.
  OnActivity();
  if (selectionChanged) StartRoutine(LoadSearchStringCountryClubs());
}

// ---- A club
Routine CountryClubSearchCommand::ShowClub(CountryClubSearchData club) {
  // Read before the page opens, because the player can join or leave a club there.
  const bool wasInClub = CCLogic::IsInClub();
  const Covered below{searchPanel};
  cc_NavbarPanel->requestLabel->SetText(GetString(club.JoinKey()));
  // The id can be dereferenced because the table has no rows for clubs without one.
  infoCommand = CountryClubInfoCommand::Create(this, *club.csClubId, cc_NavbarPanel, navbarPanel,
                                               CountryClubsDeepLink::InitDisplay::Normal);
  co_await Call(infoCommand);
  // Clearing infoCommand gives back, suspend and row clicks to the search again, while the local
  // reference keeps the finished command alive for the lines below.
  const auto shown = std::exchange(infoCommand, nullptr);
  using Result = CountryClubInfoCommand::Result;
  // A player who had no club and joined one gives true != false, which ends the search unless the
  // page asked to return to it.
  const bool hasFound = CCLogic::IsInClub() != wasInClub && !shown->wantsSearch;
  if (hasFound || (shown->result != Result::None && shown->result != Result::Back)) {
    result = shown->result;
    searchPanel->Destroy();
    co_return Exit();
  }
  cc_NavbarPanel->DisplaySearch();
}

void CountryClubSearchCommand::Hide(bool hide) {
  if (cc_NavbarPanel) cc_NavbarPanel->Hide(hide);
  if (navbarPanel) navbarPanel->Hide(hide);
}
void CountryClubSearchCommand::OnSuspend() {
  // An open page is a child command and gets the call passed on; the bars are hidden from here
  // only without one. OnResume tests the same condition to undo it.
  if (infoCommand) {
    SuspendChildCommands();
  } else {
    Hide(true);
  }
}
void CountryClubSearchCommand::OnResume() {
  if (infoCommand) {
    ResumeChildCommands();
  } else {
    Hide(false);
  }
}
