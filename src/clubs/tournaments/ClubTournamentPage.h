#pragma once
#include <memory>

#include "clubs/tournaments/CCTournamentsCreateMenuPanel.h"
#include "clubs/tournaments/CountryClubCreateTournamentData.h"
#include "core/commands/BaseCommand.h"

struct CountryClubData;

// The objects shared by the wizard and its pages.
struct ClubTournamentDesk {
  std::shared_ptr<CountryClubCreateTournamentData> tournamentData;
  std::shared_ptr<CountryClubData> clubData;
  Ref<CCTournamentsCreateMenuPanel> menuPanel;
};

// A page of the tournament wizard. Its entries are saved in the tournament whenever the page ends, even by the back
// key.
class ClubTournamentPage : public BaseCommand {
 public:
  enum class CommandResult { Back, Next };
  CommandResult result = CommandResult::Back;  // Next: its own button was pressed

  bool IsReady() const { return isReady; }  // false: the page couldn't be loaded
  bool HasEntries();                        // saves the page; true if the player has changed anything on any page

  template <class Page>
  static Ref<Page> Create(BaseCommand* parent, const ClubTournamentDesk& desk) {
    auto page = CreateAs<Page>(parent);
    page->desk = desk;
    return page;
  }

 protected:
  CountryClubCreateTournamentData& Tournament() const { return *desk.tournamentData; }
  int ClubLevel() const;
  void SetReady();                               // called when the panel is up: enables saving and the tabs
  void GoOn() { result = CommandResult::Next; }  // to the next page, once this one ends
  virtual void SaveData() {}                     // stores the panel's entries

  ClubTournamentDesk desk;

 private:
  void OnExit() final;
  std::string Form() const;

  bool isReady = false;
  std::string formBefore;  // to detect changes
};
