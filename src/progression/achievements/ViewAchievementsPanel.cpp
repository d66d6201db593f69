/*
 * Fills a scrolling grid with one row for each achievement that is open to the player and fits the
 * chosen category. SetCategory drops the rows and builds them anew from the definitions and
 * progress that the caller passes, since the panel keeps neither. Clicks reach the caller through
 * the listener from CreateClickListener.
 */
#include "progression/achievements/ViewAchievementsPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/FindFirst.h"
#include "engine/ui/templates/Template.h"
#include "net/api/progression/GetPlayerAchievementProgressRequest.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"

PANEL(CreateViewAchievementsPanel, ViewAchievementsPanel, "InboxAndBonus/ViewAchievementsPanel", BaseWidth)

void ViewAchievementsPanel::Created() {
  dropdownTitle->SetText(StringTable::GetExpandedString("ViewAchievements.ViewAll"));
  // Off until CreateEntries finds a row with something to collect.
  collectAllButton->SetEnabled(false);
  CloseOnBackKey(dropdownList, this, [this] { CloseDropdown(); });
}

// Appends to `achievements` without clearing it, so rows of an earlier call have to go through
// ClearEntries first or they stay in the grid.
void ViewAchievementsPanel::CreateEntries(const Definitions& definitions, const Progress& progress) {
  bool isAnyReady = false;
  for (const AchievementsConfig::Achievement& definition : definitions) {
    if (definition.levels.empty() || definition.RestrictedByLevelOrTier(*PlayerLogic::CurrentPlayer())) continue;
    if (currentCategory != AchievementDropdownOption::Category::All && currentCategory != definition.category) continue;
    const AchievementProgress* record = FindFirst(progress, &AchievementProgress::id, definition.id);
    achievements.push_back(Instantiate(achievementEntry, achievementsGrid));
    achievements.back()->Init(int(achievements.size()), definition, record);
    // Counts only the rows that pass the filters: if the one collectable achievement is in another
    // category, the button is off.
    isAnyReady |= definition.IsReadyToRedeem(record);
  }
  collectAllButton->SetEnabled(isAnyReady);
}

void ViewAchievementsPanel::ClearEntries() {
  // Clearing the list only drops the references; the row objects in the grid have to be destroyed
  // themselves.
  for (const auto& row : achievements) row->gameObject->Destroy();
  achievements.clear();
}

void ViewAchievementsPanel::SetCategory(const AchievementDropdownOption& option, const Definitions& definitions,
                                        const Progress& progress) {
  // Choosing the current category again keeps the rows, and with them the buttons a listener is
  // attached to; only the scroll position is reset.
  if (*option.category != currentCategory) {
    currentCategory = *option.category;
    dropdownTitle->SetText(StringTable::GetExpandedString(*option.labelID));
    ClearEntries();
    CreateEntries(definitions, progress);
  }
  ResetScrollView();
}

void ViewAchievementsPanel::ResetScrollView() { StartRoutine(RepositionScrollView(scrollView, {0, 0})); }

// Attaches the buttons of the rows that exist now, so a new listener is needed after SetCategory
// or CreateEntries has made other rows.
Ref<ClickListener> ViewAchievementsPanel::CreateClickListener() const {
  const auto clicks = ListenTo(collectAllButton, dropdownButton, dropdownNoClick);
  for (const auto& row : achievements) {
    clicks->Attach(row->goButton);
    clicks->Attach(row->collectButton);
  }
  for (const auto& option : dropdownListButtons) clicks->Attach(option->gameObject->Find<Button>());
  return clicks;
}
