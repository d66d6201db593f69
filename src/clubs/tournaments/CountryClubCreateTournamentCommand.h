#pragma once
#include "clubs/tournaments/ClubTournamentPage.h"
#include "core/commands/TypedBaseCommand.h"
#include "state/player/BalanceMark.h"

class CCCreateTournamentRequest;

// The wizard that creates a tournament for the player's club, on five pages. Finished pages can be reopened from the
// menu.
class CountryClubCreateTournamentCommand final : public TypedBaseCommand<CountryClubCreateTournamentCommand> {
 public:
  using Page = CCTournamentsCreateMenuPanel::Page;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  RoutineOf<bool> Load();
  void ShowPanels();
  void OnBackButton();
  bool HasEntries() const;

  enum class Way { Leave, Go, Publish };
  struct Step {
    Way way = Way::Leave;
    Page page = Page::Details;  // the next page
  };
  RoutineOf<Step> RunPage(Page page);
  RoutineOf<bool> MayLeave();
  Ref<ClubTournamentPage> CreatePage(Page page);
  RoutineOf<bool> RefreshCourses();

  // Both return whether the wizard is done.
  RoutineOf<bool> Publish();
  RoutineOf<bool> FetchOutcome();
  Routine Tell(std::string textKey, bool isOfClub);

  ClubTournamentDesk desk;
  Ref<CT_NavPanel> navPanel;
  Ref<ClickListener> clicks;
  Ref<ClubTournamentPage> activeCommand;
  std::optional<Page> lastShown;
  bool firstTimeSetupExtras = true;
  Ref<CCCreateTournamentRequest> unanswered;  // request without a reply, whose tournament may exist
  BalanceMark balance;                        // before the last attempt to publish
};
