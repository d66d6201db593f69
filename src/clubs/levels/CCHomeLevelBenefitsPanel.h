/*
 * Declares the panel with the benefits of the club levels; its owner has to listen to closeButton.
 */
#pragma once
#include "clubs/info/ClubCard.h"
#include "clubs/levels/CCHomeLevelBenefitsEntry.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"

struct CountryClubData;

// Lists the benefits of all levels, scrolled to the club's level.
class CCHomeLevelBenefitsPanel final : public BasePanel {
 public:
  // Call it once, after the benefits are loaded: it adds rows without removing earlier ones, and
  // no levels means no rows.
  void Init(const CountryClubData& club);

  Part<Button> closeButton{this, "closeButton"};

 private:
  Routine ShowLevel(Ref<GameObject> row);

  Part<ClubLevelGauge> levelGauge{this, "levelGauge"};
  Part<CCHomeLevelBenefitsEntry> levelPrefab{this, "levelPrefab"};
  Part<GameObject> benefitsGrid{this, "benefitsGrid"};
  Part<ScrollView> scrollView{this, "scrollView"};
};

Ref<CCHomeLevelBenefitsPanel> CreateCCHomeLevelBenefitsPanel();
