/*
 * Declares the panel that holds a profile's lists, together with the row type of its statistics. A
 * caller can read a list's flag, pass the loaded data to the setup method and pick the visible
 * list with SetActivePanel. The `Part` members name places in the template: parents that are shown
 * or hidden, grids that take the rows, prefabs that are copied for each row, and notices for empty
 * lists.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "net/api/progression/GetPlayerBadgesRequest.h"
#include "net/records/CallRouterEnums.h"
#include "net/records/StatsData.h"
#include "player/profile/EquipmentProfileEntry.h"
#include "player/profile/ProfileScoreHistoryEntry.h"
#include "ui/BasePanel.h"

class AwardProfileCareerEntry;
class AwardProfileEntry;
class ClickListener;

// A row of the statistics.
class StatCatagloryEntry final : public TemplateParts {
 public:
  void Init(const StatsData& stat, PlayerStatsCategory category);
  void Init(const std::string& name, const std::string& amount);  // dark text, for a scorecard's light background

 private:
  Part<Label> catagloryNameLabel{this, "catagloryNameLabel"};
  Part<Label> catagloryAmountLabel{this, "catagloryAmountLabel"};
};

// The lists of a profile. A list's `needs...` flag stays true until the list has been filled.
class ProfileStatsHistoryPanel final : public BasePanel {
 public:
  // Declared so that the .cpp can define it, where the award entry types used by the prefabs below
  // are complete.
  ProfileStatsHistoryPanel();

  enum class ActivePanel { None, Stats, ScoreHistory, Equipment, Apparel, Awards };
  enum class BadgeSort { Rank, Date };
  using Stats = std::map<PlayerStatsCategory, std::vector<std::shared_ptr<StatsData>>>;

  // This class only ever sets them to false; being public, they can be set back from outside.
  bool needsEquipmentData = true, needsStatsData = true, needsHistoryData = true, needsAwardData = true;

  void SetActivePanel(ActivePanel type);
  // Each row has a button for the item's details, unless `hideSpecs` is set.
  void SetupEquipmentTab(std::vector<std::shared_ptr<Item>> items, bool hideSpecs, ClickListener& clicks);
  void SetupStatsTab(Stats stats);
  void SetupHistoryTab(const std::vector<ScoreHistoryData>& scores);
  void SetUpAwards(const GetPlayerBadgesResponse& reply);  // shows the badges, or the achievements if there are none
  // Works on the badges kept by SetUpAwards, so it belongs after that call; earlier there is
  // nothing to sort and the notice for no badges appears.
  void SortAwards(BadgeSort sort);

  // Public, unlike its counterpart badgesCheckbox; this class sets it but attaches no handler.
  Part<Toggle> achievementsCheckbox{this, "achievementsCheckbox"};

 private:
  void Created() override;
  // Static, with a Ref of its own: after the wait for the next frame it touches only the list, not
  // the panel.
  static Routine ShowTop(Ref<ScrollView> list);
  void ShowStats(PlayerStatsCategory category);
  void ShowBadges(bool isOn);
  void SetBadges();

  Part<GameObject> equipmentPanelParent{this, "equipmentPanelParent"};
  Part<ScrollView> equipmentGridParent{this, "equipmentGridParent"};
  Part<GameObject> equipmentGrid{this, "equipmentGrid"};
  Part<EquipmentProfileEntry> equipmentPrefab{this, "equipmentPrefab"};

  Part<GameObject> statsPanelParent{this, "statsPanelParent"};
  Part<ScrollView> statListGridParent{this, "statListGridParent"};
  Part<GameObject> statsGrid{this, "statsGrid"};
  Part<StatCatagloryEntry> statPrefab{this, "statPrefab"};
  Part<GameObject> noStats{this, "noStats"};
  Part<Toggle> scoringCheckbox{this, "scoringCheckbox"};
  Part<Toggle> drivingCheckbox{this, "drivingCheckbox"};
  Part<Toggle> approachCheckbox{this, "approachCheckbox"};
  Part<Toggle> puttingCheckbox{this, "puttingCheckbox"};
  Part<Toggle> tournamentsCheckbox{this, "tournamentsCheckbox"};

  Part<GameObject> scoreHistoryParent{this, "scoreHistoryParent"};
  Part<GameObject> scoreHistoryGrid{this, "scoreHistoryGrid"};
  Part<ProfileScoreHistoryEntry> scoreHistoryPrefab{this, "scoreHistoryPrefab"};
  Part<GameObject> noRounds{this, "noRounds"};

  Part<GameObject> awardPanelParent{this, "awardPanelParent"};
  Part<Toggle> badgesCheckbox{this, "badgesCheckbox"};
  // Visible only while the badges are on display and there are at least two.
  Part<GameObject> sortSection{this, "sortSection"};
  Part<GameObject> badgesView{this, "badgesView"};
  Part<GameObject> awardsGrid{this, "awardsGrid"};
  Part<AwardProfileEntry> badgePrefab{this, "badgePrefab"};
  Part<GameObject> noBadges{this, "noBadges"};
  Part<GameObject> achievementsView{this, "achievementsView"};
  Part<GameObject> careerAwardsTable{this, "careerAwardsTable"};
  Part<AwardProfileCareerEntry> achievementPrefab{this, "achievementPrefab"};
  Part<GameObject> noAchievements{this, "noAchievements"};

  // Read again at each change of category. A category missing here is added as empty when first
  // shown.
  Stats statsDataMap;
  // In the order on display; SortAwards rewrites it.
  std::vector<DetailedBadgeData> badgeData;
};
