#pragma once
#include "clubs/home/ClubTabCommand.h"
#include "core/events/DeepLink.h"
#include "menu/links/NotBuiltFeature.h"

// How the clubs stand this week, and the members among themselves.
class CCHomeLeaderboardsCommand final : public ClubTabCommand<CCHomeLeaderboardsCommand> {
 public:
  enum class Page { Overview, Goal, MyClubGoal, XP, MyClubXP };
  enum class Result { None, Back, DeepLink, Error, PlayClashEvent };

  static Ref<CCHomeLeaderboardsCommand> Create(BaseCommand* parent, std::int32_t csClubId, CCHomeMenuPanel* menuPanel,
                                               Page initialPage) {
    const auto tab = ClubTabCommand::Create(parent, csClubId, menuPanel);
    tab->currentPage = initialPage;
    return tab;
  }

  Result result = Result::None;
  DeepLinkPtr deepLink;  // where the week's goal leads

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "clubs: the leaderboards tab"); }

  Page currentPage = Page::Overview;
};
