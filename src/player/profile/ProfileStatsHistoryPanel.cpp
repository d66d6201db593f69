/*
 * Fills and switches the lists of a profile: equipment, statistics, score history and awards. Each
 * setup method receives loaded data, builds rows from a prefab and clears its `needs...` flag,
 * while SetActivePanel only chooses which list is visible. Statistics and badges are also kept in
 * `statsDataMap` and `badgeData`, because toggles and sorting rebuild those rows later without
 * loading again.
 */
#include "player/profile/ProfileStatsHistoryPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/ui/layout/Arrangement.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/model/ShootoutsBadgeLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/texts/UnitHelper.h"
#include "progression/awards/AwardProfileCareerEntry.h"
#include "progression/awards/AwardProfileEntry.h"
#include "shop/catalogue/Item.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

// Defined here, where the award entry types are complete.
ProfileStatsHistoryPanel::ProfileStatsHistoryPanel() = default;

static std::string ValueOf(const StatsData& stat) {
  // Tested before the value type, because this one has a format of its own.
  if (stat.name == "SC_ScoreAvg") return PanelLogic::GetSkillChallengeScoreString(int(stat.value));
  switch (stat.valueType) {
    case StatsValueType::Float: return ToText(stat.value, "N2");
    case StatsValueType::Integer:
    case StatsValueType::Bool: return ToText(stat.value);
    // The value is a fraction: 0.25 is shown as 25 percent.
    case StatsValueType::Percentage: return ToText(stat.value * 100, "N2") + "%";
    case StatsValueType::Foot: return UnitHelper::GetDistanceAndUnitsFromFeet(stat.value, true);
    case StatsValueType::Yard: return UnitHelper::GetDistanceAndUnitsFromFeet(stat.value, false);
    default: return "";
  }
}
void StatCatagloryEntry::Init(const std::string& name, const std::string& amount) {
  catagloryNameLabel->SetText(name);
  catagloryAmountLabel->SetText(amount);
  catagloryAmountLabel->SetColor({0.3F, 0.3F, 0.3F});
}
void StatCatagloryEntry::Init(const StatsData& stat, PlayerStatsCategory category) {
  // Tournament statistics have texts of their own: SC_ScoreAvg is looked up as
  // TournamentSC_ScoreAvg.
  const std::string key = (category == PlayerStatsCategory::Tournaments ? "Tournament" : "") + stat.name;
  catagloryNameLabel->SetText(ToUpper(StringTable::GetExpandedString(key)));
  catagloryAmountLabel->SetText(ValueOf(stat));
}

static void Clear(GameObject* list) {
  for (const auto& row : list->Children()) row->Destroy();
}

void ProfileStatsHistoryPanel::Created() {
  using Category = PlayerStatsCategory;
  const std::pair<Toggle*, Category> categories[] = {{scoringCheckbox, Category::Scoring},
                                                     {drivingCheckbox, Category::Driving},
                                                     {approachCheckbox, Category::Approach},
                                                     {puttingCheckbox, Category::Putting},
                                                     {tournamentsCheckbox, Category::Tournaments}};
  for (const auto& [toggle, category] : categories) {
    toggle->onChange.Add(this, [this, category](Toggle* changed) {
      // A toggle that goes off reports a change too; only the one now on fills the list.
      if (changed->Value()) ShowStats(category);
    });
  }
  // Covers both award views: off means the achievements, so their toggle has no handler here.
  badgesCheckbox->onChange.Add(this, [this](Toggle* changed) { ShowBadges(changed->Value()); });
}

// Scrolls to the top at once, so that no frame shows another position, and again when the rows have their final sizes.
Routine ProfileStatsHistoryPanel::ShowTop(Ref<ScrollView> list) {
  if (auto* rows = list->gameObject->FindInChildren<Arrangement>()) rows->Reposition();
  list->ResetPosition();
  co_await NextFrame();
  list->ResetPosition();
}

void ProfileStatsHistoryPanel::SetActivePanel(ActivePanel type) {
  // None and Apparel match none of these lines, so they hide all four parents.
  equipmentPanelParent->SetActive(type == ActivePanel::Equipment);
  statsPanelParent->SetActive(type == ActivePanel::Stats);
  scoreHistoryParent->SetActive(type == ActivePanel::ScoreHistory);
  awardPanelParent->SetActive(type == ActivePanel::Awards);
}

void ProfileStatsHistoryPanel::SetupEquipmentTab(std::vector<std::shared_ptr<Item>> items, bool hideSpecs,
                                                 ClickListener& clicks) {
  Clear(equipmentGrid);
  std::erase_if(items, [](const auto& item) { return item->itemType == ItemType::Avatar; });
  // Balls come first, except for the default set.
  const auto ball = std::ranges::find(items, ItemType::Ball, &Item::itemType);
  // Moves only the first ball found and keeps the order of the rest: A, B, ball, C becomes ball,
  // A, B, C.
  if (ball != items.end() && (*ball)->name != "Jex Starter Balls") std::rotate(items.begin(), ball, ball + 1);
  for (const auto& item : items) {
    const auto row = Instantiate(equipmentPrefab, equipmentGrid);
    if (hideSpecs) {
      row->InitWithoutSpecs(item);
    } else {
      row->Init(item);
      // Rows without specs have their button hidden, so only the others are attached.
      clicks.Attach(static_cast<Button*>(row->buyNowButton));
    }
  }
  needsEquipmentData = false;
  StartRoutine(ShowTop(equipmentGridParent));
}

void ProfileStatsHistoryPanel::SetupStatsTab(Stats stats) {
  statsDataMap = std::move(stats);
  needsStatsData = false;
  // Set silently, since the handler would build the list a second time. The call below is needed
  // even if the toggle was already on.
  scoringCheckbox->Set(true, Toggle::Notify::No);
  ShowStats(PlayerStatsCategory::Scoring);
}
void ProfileStatsHistoryPanel::ShowStats(PlayerStatsCategory category) {
  static constexpr std::string_view ignored[] = {"SC_Within20Feet3SuccessiveCount",
                                                 "SC_Within20Feet5SuccessiveCount",
                                                 "SC_Within20Feet7SuccessiveCount",
                                                 "SC_Within20FeetCount",
                                                 "SC_HoleInOneCount",
                                                 "SP_DrivingDistanceTotal"};
  Clear(statsGrid);
  // Shown until the first row that isn't ignored; a category without data gets an empty entry from
  // the map and keeps the message.
  noStats->SetActive(true);
  for (const auto& stat : statsDataMap[category]) {
    // Under Tournaments the ignored names are shown like the others.
    const bool isIgnored = category != PlayerStatsCategory::Tournaments && std::ranges::count(ignored, stat->name) > 0;
    if (isIgnored) continue;
    Instantiate(statPrefab, statsGrid)->Init(*stat, category);
    noStats->SetActive(false);
  }
  StartRoutine(ShowTop(statListGridParent));
}

void ProfileStatsHistoryPanel::SetupHistoryTab(const std::vector<ScoreHistoryData>& scores) {
  // Adds to the rows already there, so it is to be called once per panel.
  for (const ScoreHistoryData& score : scores) Instantiate(scoreHistoryPrefab, scoreHistoryGrid)->Init(score);
  noRounds->SetActive(scores.empty());
  needsHistoryData = false;
}

void ProfileStatsHistoryPanel::SetUpAwards(const GetPlayerBadgesResponse& reply) {
  badgeData = reply.playerBadges;
  needsAwardData = false;
  SetBadges();
  // These rows are appended without clearing, unlike the badges.
  for (const DetailedAchievementData& achievement : reply.playerAchievements) {
    Instantiate(achievementPrefab, careerAwardsTable)->Init(achievement);
  }
  noAchievements->SetActive(reply.playerAchievements.empty());
  // Decides the view to open with; the toggle is set silently, so ShowBadges has to be called as
  // well.
  const bool hasBadges = !badgeData.empty();
  (hasBadges ? badgesCheckbox : achievementsCheckbox)->Set(true, Toggle::Notify::No);
  ShowBadges(hasBadges);
}
void ProfileStatsHistoryPanel::ShowBadges(bool isOn) {
  badgesView->SetActive(isOn);
  achievementsView->SetActive(!isOn);
  // A single badge needs no sorting.
  sortSection->SetActive(isOn && badgeData.size() > 1);
}
void ProfileStatsHistoryPanel::SetBadges() {
  Clear(awardsGrid);
  for (const DetailedBadgeData& data : badgeData) {
    // A badge whose value can't be parsed gets no row but stays in `badgeData`.
    if (const auto badge = ShootoutsBadgeLogic::Parse(data.value)) {
      Instantiate(badgePrefab, awardsGrid)->Init(*badge, data);
    }
  }
  noBadges->SetActive(badgeData.empty());
}
void ProfileStatsHistoryPanel::SortAwards(BadgeSort sort) {
  const auto keys = [sort](const DetailedBadgeData& badge) {
    const std::int64_t date = badge.utcCreated, second = badge.slot2Rank, first = badge.slot1Rank, rank = badge.rank;
    // Arrays compare from their first element, and the larger one comes first. By rank, slot2Rank
    // outweighs slot1Rank: 2 and 1 come before 1 and 9. By date, the newest leads and the ranks
    // only decide ties.
    return sort == BadgeSort::Rank ? std::array{second, first, rank, date} : std::array{date, second, first, rank};
  };
  std::multimap<std::array<std::int64_t, 4>, DetailedBadgeData, std::greater<>> sorted;  // equal ones keep their order
  for (const DetailedBadgeData& badge : badgeData) sorted.emplace(keys(badge), badge);
  // Refilled in the sorted order, so the next sort starts from this one and its ties keep it.
  badgeData.clear();
  for (const auto& [key, badge] : sorted) badgeData.push_back(badge);
  SetBadges();
}
