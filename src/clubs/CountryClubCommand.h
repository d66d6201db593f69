#pragma once
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/home/CCHomeMenuPanel.h"
#include "core/commands/TypedBaseCommand.h"

class ConfirmPanel;

// The home of a country club, one tab at a time. Players without a club start with the club finder.
class CountryClubCommand final : public TypedBaseCommand<CountryClubCommand> {
 public:
  using InitDisplay = CountryClubsDeepLink::InitDisplay;
  enum class DeepLinkType {
    None,
    Tournaments,
    ClashEvent,
    PlayClashEvent,
    TurfWarGame,
    CountryClub,
    ZazUraz,
    GoalsLink
  };

  static Ref<CountryClubCommand> Create(BaseCommand* parent, const CountryClubsDeepLink& link);
  static Ref<CountryClubCommand> CreateSearch(BaseCommand* parent);  // for the menu's offer to players without a club
  // Shows any club, for screens that list clubs.
  static Ref<CountryClubCommand> CreateForClub(BaseCommand* parent, std::int32_t csClubId);

  InitDisplay initDisplay = InitDisplay::Normal;
  CountryClubsDeepLink::ExitLink exitLink = CountryClubsDeepLink::ExitLink::Home;
  DeepLinkType deepLink = DeepLinkType::None;  // where the player goes next
  DeepLinkPtr goalsDeepLink;                   // only for `GoalsLink`

 private:
  using Tab = CCHomeMenuPanel::Tab;
  using Next = std::optional<Tab>;  // the tab that follows; nullopt: leave the club's home

  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  RoutineOf<bool> FindClub();
  Routine SearchForClub();
  Routine ShowMilestone();
  Routine ShowWeeklyRanking();
  void ShowHeader();
  void ShowMenu();
  Routine ShowWelcome(Ref<ConfirmPanel> welcome);

  Routine RunTabs(Tab first);
  void Open(Tab tab);
  template <class T>
  Call<T> RunTab(Ref<T> tab);
  RoutineOf<Next> Run(Tab tab);
  RoutineOf<Next> RunInformation();
  RoutineOf<Next> RunGoals();
  RoutineOf<Next> RunEvents();
  RoutineOf<Next> RunLeaderboards();
  RoutineOf<Next> RunMembers();
  RoutineOf<Next> RunChat();
  RoutineOf<Next> RunTools();
  Next LeaveFor(DeepLinkType target);
  Next ChosenTab() const;

  std::int32_t clubId = 0;  // the club that the tabs show
  Ref<CCHomeMenuPanel> menuPanel;
  Ref<BaseCommand> activeTab;
  Next chosenTab;               // chosen by the player while another tab runs
  bool hasLeft = false;         // the player chose to leave the club
  bool startsOnGoals = false;   // a notice has led to the goals
  bool opensGoalBoard = false;  // for the next visit to the leaderboards tab
};
