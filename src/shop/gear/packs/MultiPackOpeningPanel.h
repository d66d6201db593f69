#pragma once
#include "shop/gear/packs/SponsorPackOpeningPanel.h"

class MultiPackOpeningPanel final : public SponsorPackOpeningPanel {
 public:
  void Init(const std::string& title, std::vector<BoxData> boxData);
  Routine RevealItems(std::vector<RewardItem> items, std::int32_t reputation, SponsorPackData::PackTier tier);
};

Ref<MultiPackOpeningPanel> CreateMultiPackOpeningPanel();
