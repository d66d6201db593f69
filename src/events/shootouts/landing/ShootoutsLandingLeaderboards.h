#pragma once
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "ui/widgets/RankingList.h"

struct ShootoutsComponentVisitor;

struct ShootoutsLandingLeaderboardUserEntry final : Component {
  std::string userId;
};

// The leaderboard of the selected round, with the line below which players are out. The player's own row shows how many
// places they have moved since they last looked.
class ShootoutsLandingLeaderboards final : public IShootoutsLandingComponent {
 public:
  void ListenWith(const Ref<ClickListener>& listener) { clicks = listener; }  // also for rows that are created later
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
