#pragma once
#include <optional>

#include "clubs/home/CC_NavbarPanel.h"
#include "core/commands/BaseCommand.h"
#include "net/transport/Send.h"
#include "tournaments/past/PastResultsListPanel.h"

// Base of the lists of past tournaments, one class for each kind. The player chooses the range of days; subclasses load
// the list and show a tournament's results.
class TournamentPastListCommand : public BaseCommand {
 public:
  template <class List>
  static Ref<List> Create(BaseCommand* parent) {
    return CreateAs<List>(parent);
  }

 protected:
  using Tournament = std::shared_ptr<BaseTournamentData>;
  using Tournaments = std::vector<Tournament>;
  using Ranges = PastResultsListPanel::Ranges;

  static SendOptions WhileLoading();  // for requests that load a list

  virtual const Ranges& OfferedRanges() const;  // default: today, three days or a week
  // Returns nullopt if the request failed; the player has already seen the error.
  virtual RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) = 0;
  virtual RoutineOf<bool> ShowBar() { co_return true; }  // above the list; false if loading it failed
  virtual Routine ShowResults(Tournament ended) = 0;

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Ref<CC_NavbarPanel> cc_NavbarPanel;  // null unless the list is of a club
};
