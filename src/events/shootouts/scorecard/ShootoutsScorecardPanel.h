#pragma once
#include "events/shootouts/scorecard/ShootoutsLandingScorecards.h"
#include "events/shootouts/views/ShootoutLeaderboardStatusEntry.h"
#include "ui/BasePanel.h"

struct ShootoutsComponentVisitor;

// The shootout's page of a scorecard: the round so far, and where the player stands in it.
class ShootoutsScorecardPanel final : public BasePanel {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session, std::int32_t roundNumber,
            const ShootoutPlayerResults::Result& result);

 private:
  Part<ShootoutsLandingScorecards> scorecards{this, "scorecards"};
  Part<ShootoutLeaderboardStatusEntry> statusEntry{this, "leaderboardStatus"};
  Part<GameObject> loading{this, "loading"};
  Part<GameObject> content{this, "content"};
};

Ref<ShootoutsScorecardPanel> CreateShootoutsScorecardPanel();
