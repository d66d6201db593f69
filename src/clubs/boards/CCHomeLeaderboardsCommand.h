#pragma once
#include <optional>

#include "clubs/boards/ClubBoardPage.h"
#include "clubs/home/ClubTabCommand.h"
#include "core/events/DeepLink.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"

class CCHomeLeaderboardsPanel;
class GoalGames;
struct CountryClubData;
struct GetCCGoalLeaderboardResponse;
struct GetCCLeaderboardOverviewResponse;
struct Standing;

// The week's leaderboards of all clubs and of the club's members.
class CCHomeLeaderboardsCommand final : public ClubTabCommand<CCHomeLeaderboardsCommand> {
 public:
  using Page = ClubBoardPage;
  enum class Result { None, Back, DeepLink, Error, PlayClashEvent, OwnClub };

  CCHomeLeaderboardsCommand();
  static Ref<CCHomeLeaderboardsCommand> Create(BaseCommand* parent, std::int32_t csClubId, CCHomeMenuPanel* menuPanel,
                                               Page initialPage);

  Result result = Result::None;  // any other value ends the tab
  DeepLinkPtr deepLink;          // to where the weekly goal can be played

 private:
  struct View {
    Page page = Page::Overview;
    int week = 0;  // 0: this week, -1: last week
    bool operator==(const View&) const = default;
  };
  using Board = std::shared_ptr<const GetCCGoalLeaderboardResponse>;  // without goal fields if ranked by experience

  Routine RunInternal() override;
  RoutineOf<bool> Load();
  RoutineOf<bool> LoadOverview();
  RoutineOf<Board> LoadBoard(View wanted, int page, bool showProgress);
  Routine Show(View wanted);
  RoutineOf<bool> TryToShow(View wanted);

  Routine HandleClick(Ref<GameObject> clicked);
  Routine PlayGoal();
  Routine AddPrize();
  void LoadPage(int page) { StartCoroutineWithSuspend(AddPage(page)); }
  Routine AddPage(int page);
  void ShowEntry(const Standing& entry);

  View shown;
  std::shared_ptr<const CountryClubData> club;
  std::optional<PlayerGoal> weeklyGoal;
  std::shared_ptr<const GetCCLeaderboardOverviewResponse> overview;
  Ref<CCHomeLeaderboardsPanel> leaderboardPanel;
  const Ref<GoalGames> games;
};
