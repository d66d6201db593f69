#pragma once
#include "clubs/CountryClubSearchData.h"
#include "clubs/old/CountryClubInfoCommand.h"
#include "net/transport/Send.h"

class CC_NavbarPanel;
class CC_SearchPanel;
class NavbarPanel;

// The club search, with a table of results. Choosing a club opens its info screen.
class CountryClubSearchCommand final : public TypedBaseCommand<CountryClubSearchCommand> {
 public:
  static Ref<CountryClubSearchCommand> Create(BaseCommand* parent, CC_NavbarPanel* cc_NavbarPanel,
                                              NavbarPanel* navbarPanel);
  CountryClubInfoCommand::Result result = CountryClubInfoCommand::Result::None;  // where to go after joining a club
  void HandleBack();  // one screen back: from the chosen club, or from the search

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Hide(bool hide);

  RoutineOf<bool> LoadCountryClubsSortedBy(CountryClubSortType sortType);
  Routine LoadSearchStringCountryClubs();
  void BeginSearch();
  void EndSearch(bool isFound);
  void ListenToInputs();
  void OnActivity();
  void OnCountrySelection(const std::string& label, bool selectionChanged);
  Routine ShowClub(CountryClubSearchData club);

  Weak<CC_NavbarPanel> cc_NavbarPanel;
  Weak<NavbarPanel> navbarPanel;  // may be null
  Ref<CC_SearchPanel> searchPanel;
  Ref<CountryClubInfoCommand> infoCommand;  // of the chosen club
  bool isSearchActive = false;
  bool pendingSearchEnable = false;  // the player changed the search while a request was running
};
