/*
 * Declares a panel that lists prizes in rows, each with its rank, amounts and apparel packs.
 * `UpdateComponent` passes every prize to a row, which in turn creates and fills the apparel
 * entries. The visitor travels along so that an entry can report bad data.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "ui/BasePanel.h"

// The prizes of a shootout as a plain list, without badges and cards.

class ShootoutsLandingPrizeEntryItem final : public Component {
 public:
  void Init(ShootoutsComponentVisitor&, const std::string& id) { gameItemId = id; }

  std::string gameItemId;
};

class ShootoutsLandingPrizeApparelEntry final : public TemplateParts {
 public:
  // If the pack is unknown, the failure is reported and neither picture nor quantity is set.
  void Init(ShootoutsComponentVisitor& visitor, const std::string& gearPackId, std::int32_t quantity);

 private:
  Part<Label> quantityLabel{this, "quantityLabel"};
  Part<TextureWidget> texture{this, "texture"};
};

class ShootoutsLandingPrizeEntry final : public TemplateParts {
 public:
  // Can be called again with another prize, as it replaces the earlier apparel entries.
  void Init(ShootoutsComponentVisitor& visitor, const ShootoutPrize& prize);

 private:
  Part<Label> rankLabel{this, "rankLabel"};
  Part<Label> creditsLabel{this, "creditsLabel"};
  Part<Label> coinsLabel{this, "coinsLabel"};
  Part<Label> ballsLabel{this, "ballsLabel"};
  Part<GameObject> apparelGrid{this, "apparelGrid"};
  // Copied into `apparelGrid` for each apparel pack.
  Part<ShootoutsLandingPrizeApparelEntry> apparelEntryTemplate{this, "apparelEntryTemplate"};
  std::vector<Ref<ShootoutsLandingPrizeApparelEntry>> apparelEntries;
};

// Nothing in the game uses it yet.
class ShootoutsLandingPrize final : public BasePanel {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const std::vector<ShootoutPrize>& prizes);

 private:
  Part<GameObject> grid{this, "grid"};
  // For rows 0, 2, 4 and so on, counted from 0.
  Part<ShootoutsLandingPrizeEntry> evenTemplate{this, "evenTemplate"};
  Part<ShootoutsLandingPrizeEntry> oddTemplate{this, "oddTemplate"};
  // Row i shows prize i. The list only grows, so it can be longer than the current prizes.
  std::vector<Ref<ShootoutsLandingPrizeEntry>> entries;
};

Ref<ShootoutsLandingPrize> CreateShootoutsLandingPrize();
