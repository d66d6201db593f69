/*
 * Declares the list of achievements with its category dropdown, but no loop that answers clicks.
 * The caller passes the data to CreateEntries, waits on the listener from CreateClickListener, and
 * responds with OpenDropdown, CloseDropdown or SetCategory. The panel remembers the chosen
 * category and the rows, while definitions and progress come in with each call.
 */
#pragma once
#include "engine/ui/scrolling/ScrollView.h"
#include "progression/achievements/AchievementsProgressEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/TemplateValues.h"

// An option in the list of categories.
class AchievementDropdownOption final : public TemplateParts {
 public:
  using Category = AchievementsConfig::Achievement::Category;
  // The default equals the panel's first category, so choosing such an option right after opening
  // rebuilds nothing.
  Value<Category> category{this, "category", Category::All};
  Value<std::string> labelID{this, "labelID", ""};
};

// The achievements of one category or of all.
class ViewAchievementsPanel final : public BasePanel {
 public:
  using Definitions = std::vector<AchievementsConfig::Achievement>;
  using Progress = std::vector<AchievementProgress>;

  Part<Button> collectAllButton{this, "collectAllButton"};
  Part<Button> dropdownButton{this, "dropdownButton"};
  Part<GameObject> dropdownNoClick{this, "dropdownNoClick"};  // behind the open list; a click on it closes the list
  // In the order of the definitions but without the filtered ones, so an index here is no index
  // into the definitions.
  std::vector<Ref<AchievementsProgressEntry>> achievements;

  void CreateEntries(const Definitions& definitions, const Progress& progress);
  void ClearEntries();
  void SetCategory(const AchievementDropdownOption& option, const Definitions& definitions, const Progress& progress);
  void OpenDropdown() { dropdownList->SetActive(true); }
  void CloseDropdown() { dropdownList->SetActive(false); }
  void ResetScrollView();
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;

  Part<GameObject> dropdownList{this, "dropdownList"};
  PartList<AchievementDropdownOption> dropdownListButtons{this, "dropdownListButtons"};
  Part<Label> dropdownTitle{this, "dropdownTitle"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> achievementsGrid{this, "achievementsGrid"};
  Part<AchievementsProgressEntry> achievementEntry{this, "achievementEntry"};
  // Changed only by SetCategory. ClearEntries leaves it alone, so a following CreateEntries builds
  // rows for the same category.
  AchievementDropdownOption::Category currentCategory = AchievementDropdownOption::Category::All;
};

Ref<ViewAchievementsPanel> CreateViewAchievementsPanel();  // by itself; the bonus menu makes its own
