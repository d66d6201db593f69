/*
 * Declares the panel that displays the club leaderboards for a command that owns the loading. The
 * owner subscribes to both events, calls ShowOverview first and then switches between the three
 * Show methods as clicks come in. PageOf turns a click on a tab or card into a page, while the
 * public buttons are for the owner to compare with the clicked object.
 */
#pragma once
#include "clubs/boards/CCLeaderboardOverviewPrefab.h"
#include "clubs/boards/ClubBoardPage.h"
#include "engine/ui/controls/Toggle.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

// Declarations are enough here, as the definitions are included where the methods are written.
class RankingList;
struct GetCCGoalLeaderboardResponse;
struct GetCCLeaderboardOverviewResponse;
struct Standing;

// An overview of the week's four club leaderboards, or one of them with all ranks and prizes.
class CCHomeLeaderboardsPanel final : public BasePanel {
 public:
  Part<Button> lastWeekButton{this, "lastWeekButton"};
  Part<Button> myRankButton{this, "myRankButton"};
  Part<Button> addPrizesButton{this, "addPrizesButton"};
  Part<Button> giftPassesButton{this, "giftPassesButton"};

  Event<void(const Standing&)> onEntrySelection;
  // The owner answers with AddPage for the same index, and with null if loading failed.
  Event<void(int)> onPageNeeded;  // page index

  Ref<ClickListener> CreateClickListener() const;
  // Empty for other buttons. For a tab, the result is the one that is on, not necessarily the one
  // clicked.
  std::optional<ClubBoardPage> PageOf(const GameObject* clicked) const;  // of a tab or card
  void SelectPage(ClubBoardPage page);                                   // raises no event

  void ShowOverview(const GetCCLeaderboardOverviewResponse& overview);
  void ShowLockedGoalLeaderboard(const PlayerGoal& weeklyGoal);  // until the player has reached the weekly goal
  void ShowBoard(ClubBoardPage page, bool isThisWeek, const GetCCGoalLeaderboardResponse& board,
                 const std::string& goalName);
  void AddPage(int page, const GetCCGoalLeaderboardResponse* board);  // null: loading failed
  void ScrollToMyRank();

 private:
  enum class Shown { Overview, Locked, Board };
  void Created() override;
  void Show(Shown part);
  void ShowHeader(const std::string& goalName, const std::vector<PlayerGoal::Replacement>& replacements);
  void ShowWeek(bool isThisWeek, std::int64_t utcWeekEnd);

  // Overview is at index 0 and MyClubXP at index 4.
  PartList<Toggle> pageButtons{this, "pageButtons"};  // in the order of `ClubBoardPage`
  Part<GameObject> overviewParent{this, "overviewParent"};
  // Goal is at index 0 here, so a card's page is its index plus 1.
  PartList<CCLeaderboardOverviewPrefab> overviews{this, "overviews"};  // in the same order, without `Overview`

  Part<GameObject> boardParent{this, "boardParent"};
  Part<Label> headerLabel{this, "headerLabel"};
  Part<GameObject> thisWeekParent{this, "thisWeekParent"}, endedLabel{this, "endedLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<Label> nameColumnLabel{this, "nameColumnLabel"}, scoreColumnLabel{this, "scoreColumnLabel"};
  // The part's name differs from the member's here, as it does for lockedParent and goButton.
  Part<GameObject> leaderboardParent{this, "boardListParent"};
  Part<RankingList> ranking{this, "ranking"};
  Part<GameObject> noOneCTAParent{this, "noOneCTAParent"};
  Part<GameObject> lockedParent{this, "boardLockedParent"};
  Part<GoalsProgressEntry> goalEntry{this, "goalEntry"};

  Part<GameObject> sideButtons{this, "sideButtons"};
  Part<Label> lastWeekLabel{this, "lastWeekLabel"};
  Part<Button> goButton{this, "boardGoButton"};
  // Set by ShowBoard and read by AddPage, so that later pages compare ids in the same way as the
  // first.
  bool isOfMembers = false;
};

Ref<CCHomeLeaderboardsPanel> CreateCCHomeLeaderboardsPanel();
