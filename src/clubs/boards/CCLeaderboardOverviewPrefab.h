#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

struct CCOverviewData;
struct CCOverviewEntry;

// One of the first places of a board.
class CCOverviewLeaderboardGridEntry final : public TemplateParts {
 public:
  void Init(const CCOverviewEntry& entry);

 private:
  Part<Label> rankLabel{this, "rankLabel"}, nameLabel{this, "nameLabel"}, scoreLabel{this, "scoreLabel"};
};

// A board at a glance, and the way to it: its first places and the player's own.
class CCLeaderboardOverviewPrefab final : public TemplateParts {
 public:
  Part<Button> overviewButton{this, "overviewButton"};

  void Init(const CCOverviewData& data, bool isVisible);  // otherwise it says how to see it

 private:
  Part<GameObject> leaderboardParent{this, "leaderboardParent"}, lockedParent{this, "lockedParent"};
  Part<GameObject> entryGrid{this, "entryGrid"};
  Part<CCOverviewLeaderboardGridEntry> entryPrefab{this, "entryPrefab"};
  Part<CCOverviewLeaderboardGridEntry> myInfoEntry{this, "myInfoEntry"};
  std::vector<Ref<CCOverviewLeaderboardGridEntry>> entries;
};
