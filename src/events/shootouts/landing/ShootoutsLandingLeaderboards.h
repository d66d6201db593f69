#pragma once
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "ui/widgets/RankingList.h"

struct ShootoutsComponentVisitor;

// On a row of the leaderboard: whose it is.
struct ShootoutsLandingLeaderboardUserEntry final : Component {
  std::string userId;
};

// The players of the round that is shown, with the line below which they are out. The player's own row tells how they
// have moved since they last looked.
class ShootoutsLandingLeaderboards final : public IShootoutsLandingComponent {
 public:
  void ListenWith(const Ref<ClickListener>& listener) {
    clicks = listener;
  }  // to the rows, which come as they are seen
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  void Created() override;
  void FillRow(RankingRow& row, const Standing& standing);
  void ColorRow(const RankingRow& row, const Standing& standing) const;

  Part<RankingList> leaderboard{this, "leaderboard"};
  Part<GameObject> empty{this, "emptyLeaderboard"};
  Ref<ClickListener> clicks;
  ShootoutLeaderboardData shown;
};
