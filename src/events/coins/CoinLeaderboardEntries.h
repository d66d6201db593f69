#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct CoinsLeaderboardEntry;

// What will become of the players in one part of the list.
enum class LeagueRegion { Promotion, Stay, Demotion };

// A player of the coin league, with the coins of this week and those for their place.
class CoinLeaderboardPlayerEntry final : public TemplateParts {
 public:
  void Init(const CoinsLeaderboardEntry& entry, LeagueRegion region, std::int32_t division);
  bool BelongsToLocalPlayer() const { return belongsToLocalPlayer; }

 private:
  PartList<GameObject> tweensColoring{this, "tweensColoring"};  // a mark for each region
  Part<GameObject> ownRow{this, "ownRow"};
  Part<Label> labelPosition{this, "labelPosition"};
  Part<Label> labelUsername{this, "labelUsername"};
  Part<Label> labelLevel{this, "labelLevel"};
  Part<Label> labelCoinsEarned{this, "labelCoinsEarned"};
  Part<GameObject> rewards{this, "rewards"};
  Part<Label> labelRewards{this, "labelRewards"};
  bool belongsToLocalPlayer = false;
};

// The line that players have to stay above, or must not fall below.
class CoinLeaderboardDividerEntry final : public TemplateParts {
 public:
  void Init(bool isUp, std::int32_t division);

 private:
  Part<GameObject> arrowUp{this, "arrowUp"};
  Part<GameObject> arrowDown{this, "arrowDown"};
  Part<Label> labelDestinationDivision{this, "labelDestinationDivision"};
};
