/*
 * Fills an overview card: the board or its locked notice, the top ranks, and the player's own row.
 */
#include "clubs/boards/CCLeaderboardOverviewPrefab.h"

#include "clubs/ClubLeaderboards.h"
#include "engine/ui/templates/Template.h"

void CCOverviewLeaderboardGridEntry::Init(const CCOverviewEntry& entry) {
  rankLabel->SetText(ToText(entry.rank));
  nameLabel->SetText(entry.name);
  scoreLabel->SetText(ToText(entry.score, "N0"));
}

void CCLeaderboardOverviewPrefab::Init(const CCOverviewData& data, bool isVisible) {
  leaderboardParent->SetActive(isVisible);
  lockedParent->SetActive(!isVisible);
  // Init runs again with each return to the overview, so the old rows must go before new ones are
  // added.
  for (const auto& entry : std::exchange(entries, {})) entry->gameObject->Destroy();
  for (const CCOverviewEntry& entry : data.leaderboard) {
    entries.push_back(Instantiate(entryPrefab, entryGrid));
    entries.back()->Init(entry);
  }
  // A rank of 0 counts as unranked and hides the row.
  const bool isRanked = data.myData && data.myData->rank > 0;
  myInfoEntry->gameObject->SetActive(isRanked);
  if (isRanked) myInfoEntry->Init(*data.myData);
}
