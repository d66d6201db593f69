#pragma once
#include <memory>

#include "clubs/tournaments/CCTournamentsCreateMenuPanel.h"
#include "clubs/tournaments/CountryClubCreateTournamentData.h"
#include "core/commands/BaseCommand.h"

struct CountryClubData;

// What the wizard and its pages work on.
struct ClubTournamentDesk {
  std::shared_ptr<CountryClubCreateTournamentData> tournamentData;
  std::shared_ptr<CountryClubData> clubData;
  Ref<CCTournamentsCreateMenuPanel> menuPanel;
};

// A page of the wizard. However it ends, by its own button, by another tab or by the back key: once it was up, the
// tournament holds what it showed.
class ClubTournamentPage : public BaseCommand {
 public:
  enum class CommandResult { Back, Next };
  CommandResult result = CommandResult::Back;  // Next: its own button was pressed

  bool IsReady() const { return isReady; }  // otherwise there was nothing to show
  bool HasEntries();  // the player has chosen something, here or on another page; it is in the tournament then

  template <class Page>
  static Ref<Page> Create(BaseCommand* parent, const ClubTournamentDesk& desk) {
    auto page = CreateAs<Page>(parent);
    page->desk = desk;
    return page;
  }

 protected:
  CountryClubCreateTournamentData& Tournament() const { return *desk.tournamentData; }
  int ClubLevel() const;
  void SetReady();                               // its panel is up: from now on it saves, and the tabs lead elsewhere
  void GoOn() { result = CommandResult::Next; }  // to the next page, once this one ends
  virtual void SaveData() {}                     // what its panel shows

  ClubTournamentDesk desk;

 private:
  void OnExit() final;
  std::string Form() const;

  bool isReady = false;
  std::string formBefore;  // with what stands on the page by itself
};
