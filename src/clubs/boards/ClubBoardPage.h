#pragma once

// What the tab with the leaderboards shows: the first of all four boards, or one of them.
enum class ClubBoardPage { Overview, Goal, MyClubGoal, XP, MyClubXP };

struct ClubBoardTraits {
  const char* reportedAs;
  bool isGoal = false;       // ranks by the week's goal; otherwise by experience
  bool isOfMembers = false;  // of the player's club; otherwise of all clubs
};

constexpr ClubBoardTraits TraitsOf(ClubBoardPage page) {
  switch (page) {
    case ClubBoardPage::Goal: return {"ClubGoalLeaderboard", true, false};
    case ClubBoardPage::MyClubGoal: return {"ClubGoalLeaderboard", true, true};
    case ClubBoardPage::XP: return {"ClubXPLeaderboard", false, false};
    case ClubBoardPage::MyClubXP: return {"MyClubXPLeaderboard", false, true};
    default: return {"OverviewLeaderboard"};
  }
}
