#pragma once

// The pages of the leaderboards tab: an overview of all four leaderboards, or one of them.
enum class ClubBoardPage { Overview, Goal, MyClubGoal, XP, MyClubXP };

struct ClubBoardTraits {
  const char* reportedAs;
  bool isGoal = false;       // ranks by the week's goal; otherwise by experience
  bool isOfMembers = false;  // ranks the club's members; otherwise all clubs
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
