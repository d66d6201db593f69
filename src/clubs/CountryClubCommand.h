#pragma once
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/home/CCHomeMenuPanel.h"
#include "core/commands/TypedBaseCommand.h"

class ConfirmPanel;

// The home of a country club: its tabs, one at a time. Players without a club first find one.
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
  static Ref<CountryClubCommand> CreateSearch(BaseCommand* parent);  // as the menu offers it to players without a club
  // A look at any club, from a screen that lists it
  static Ref<CountryClubCommand> CreateForClub(BaseCommand* parent, std::int32_t csClubId);

  InitDisplay initDisplay = InitDisplay::Normal;
  CountryClubsDeepLink::ExitLink exitLink = CountryClubsDeepLink::ExitLink::Home;
  DeepLinkType deepLink = DeepLinkType::None;  // where the player goes from here
  DeepLinkPtr goalsDeepLink;                   // with `GoalsLink`

 private:
  using Tab = CCHomeMenuPanel::Tab;
  using Next = std::optional<Tab>;  // where the end of a tab leads; nothing: out of the club's home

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
  Next chosenTab;               // by the player, while another one runs
  bool hasLeft = false;         // by their own will
  bool startsOnGoals = false;   // a notice has led there
  bool opensGoalBoard = false;  // the leaderboards begin with it once
};
