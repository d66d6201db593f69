#pragma once
#include "shop/store/card/StatAttributesEntry.h"

class TopShopClubSetListEntry;
struct ClubStats;

// The statistics of a club, with the lofts of a wedge; for a set, the list of its clubs.
class ClubAttributesEntry final : public StatAttributesEntry {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/ClubAttributesEntry";  // fills its parent

  using StatAttributesEntry::Init;
  void Init(const std::shared_ptr<TopShopData>& data, const std::string& infoTemplate) override;
  void CreateStats(const std::shared_ptr<Item>& item) override;
  void SetNewLoft(const TopShopClubLoftEntry& loftEntry) override;
  Ref<ClickListener> CreateClickListener() override;
  void SetComparisonOn() override;
  void SetComparisonOff() override;

 private:
  void CreateClubSetList();
  void CreateLofts();
  void CreateRows(const ClubStats& own, const std::string& clubType);

  Part<GameObject> clubSetListLocator{this, "clubSetListLocator"};
  Part<GameObject> loftGrid{this, "loftGrid"};
  std::vector<Ref<TopShopClubLoftEntry>> allLofts;
  Ref<TrajectoryAttributeEntry> trajectoryStat;
  Ref<TopShopClubSetListEntry> clubSetList;
};
