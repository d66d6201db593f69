#pragma once
#include "clubs/CountryClubSearchData.h"
#include "clubs/old/CountryClubInfoCommand.h"
#include "net/transport/Send.h"

class CC_NavbarPanel;
class CC_SearchPanel;
class NavbarPanel;

// The search for clubs with its table. A club that is chosen opens with all that is known of it.
class CountryClubSearchCommand final : public TypedBaseCommand<CountryClubSearchCommand> {
 public:
  static Ref<CountryClubSearchCommand> Create(BaseCommand* parent, CC_NavbarPanel* cc_NavbarPanel,
                                              NavbarPanel* navbarPanel);
  CountryClubInfoCommand::Result result = CountryClubInfoCommand::Result::None;  // where who has joined goes on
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
  Weak<NavbarPanel> navbarPanel;  // may be absent
  Ref<CC_SearchPanel> searchPanel;
  Ref<CountryClubInfoCommand> infoCommand;  // of the chosen club
  bool isSearchActive = false;
  bool pendingSearchEnable = false;  // The player has changed the search while one was on its way.
};
