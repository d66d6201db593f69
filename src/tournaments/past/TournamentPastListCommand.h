#pragma once
#include <optional>

#include "clubs/home/CC_NavbarPanel.h"
#include "core/commands/BaseCommand.h"
#include "net/transport/Send.h"
#include "tournaments/past/PastResultsListPanel.h"

// Looking back on tournaments of one kind: those that ended in the days that the player chooses. Kinds differ in where
// their lists come from and in how the results of one are shown.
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

  static SendOptions WhileLoading();  // how the lists are asked for

  virtual const Ranges& OfferedRanges() const;  // today, three days or a week
  // Absent: they can't be had, and the player has been told.
  virtual RoutineOf<std::optional<Tournaments>> Load(DateRangeFilter days, bool onlyEntered) = 0;
  virtual RoutineOf<bool> ShowBar() { co_return true; }  // above the list; false: it can't be had
  virtual Routine ShowResults(Tournament ended) = 0;

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  Ref<CC_NavbarPanel> cc_NavbarPanel;  // of the club whose tournaments these are
};
