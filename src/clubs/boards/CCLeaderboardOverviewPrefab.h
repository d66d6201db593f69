#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

struct CCOverviewData;
struct CCOverviewEntry;

// A row of a leaderboard's overview card.
class CCOverviewLeaderboardGridEntry final : public TemplateParts {
 public:
  void Init(const CCOverviewEntry& entry);

 private:
  Part<Label> rankLabel{this, "rankLabel"}, nameLabel{this, "nameLabel"}, scoreLabel{this, "scoreLabel"};
};

// A card with a leaderboard's top ranks and the player's own, which opens the leaderboard.
class CCLeaderboardOverviewPrefab final : public TemplateParts {
 public:
  Part<Button> overviewButton{this, "overviewButton"};

  void Init(const CCOverviewData& data, bool isVisible);  // not visible: explains how to unlock the leaderboard

 private:
  Part<GameObject> leaderboardParent{this, "leaderboardParent"}, lockedParent{this, "lockedParent"};
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<CCOverviewLeaderboardGridEntry> entryPrefab{this, "entryPrefab"};
  Part<CCOverviewLeaderboardGridEntry> myInfoEntry{this, "myInfoEntry"};
  std::vector<Ref<CCOverviewLeaderboardGridEntry>> entries;
};
