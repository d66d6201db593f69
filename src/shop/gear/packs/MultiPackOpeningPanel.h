#pragma once
#include "shop/gear/packs/SponsorPackOpeningPanel.h"

// The reveal of a whole award, with a labelled box for each of its highest tiers.
class MultiPackOpeningPanel final : public SponsorPackOpeningPanel {
 public:
  void Init(const std::string& title, std::vector<BoxData> boxData);  // the lowest tier first
  Routine RevealItems(std::vector<RewardItem> items, std::int32_t reputation, SponsorPackData::PackTier tier) {
    return Reveal(std::move(items), reputation, tier, 0);
  }

 private:
  class BoxLabels final : public TemplateParts {
   public:
    void Show(const BoxData& box);

   private:
    Part<Label> name{this, "name"}, brand{this, "brand"}, quantity{this, "quantity"};
  };

  Part<BoxLabels> box1{this, "box1"}, box2{this, "box2"}, box3{this, "box3"};  // from the right
};

Ref<MultiPackOpeningPanel> CreateMultiPackOpeningPanel();
