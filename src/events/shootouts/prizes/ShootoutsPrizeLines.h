/*
 * Declares the prize table as nested templates: ShootoutsPrizeLines copies a line per place into
 * its grid, and a ShootoutsPrizeLine copies a cell per CellData into its own table. Taps aren't
 * handled here; the owner passes the highlighted cell to UpdateComponent.
 */
#pragma once
#include "events/shootouts/prizes/ShootoutsPrizeCell.h"
#include "events/shootouts/views/IShootoutsComponent.h"
#include "events/shootouts/views/ShootoutsBadgeEntry.h"
#include "ui/tweens/DynamicColorTween.h"

struct ShootoutPrize;
struct ShootoutsComponentVisitor;
struct ShootoutsModel;

// Prize and badge for one place.
class ShootoutsPrizeLine final : public TemplateParts {
 public:
  // `place` counts from 1 and is shown as it is.
  void Init(std::int32_t place, const ShootoutsBadgeLogic::BadgeData& badgeData,
            const std::vector<ShootoutsPrizeCell::CellData>& cellData);
  // Optional after Init: without it the background stays as the template has it.
  void ChangeColor(const Color& color) { background->ChangeColor(color); }

 private:
  Part<Label> rank{this, "rank"};
  Part<ShootoutsBadgeEntry> badge{this, "badge"};
  Part<GameObject> table{this, "table"};
  Part<ShootoutsPrizeCell> cellTemplate{this, "cellTemplate"};
  Part<DynamicColorTween> background{this, "background"};
};

// The prizes of one level, place by place.
class ShootoutsPrizeLines final : public TemplateParts {
 public:
  // If the distribution or the definition of its ball is missing, the visitor is told and no lines
  // are made.
  void Init(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model, const ShootoutData::Section& section);
  // Null closes any open popup.
  void UpdateComponent(const ShootoutsPrizeCell* highlightedCell);

  // Cells of one prize, in display order.
  static std::vector<ShootoutsPrizeCell::CellData> GetCells(ShootoutsComponentVisitor& visitor,
                                                            const ShootoutPrize& prize, const std::string& prizeBallId);

 private:
  Part<GameObject> grid{this, "grid"};
  Part<ShootoutsPrizeLine> lineTemplate{this, "lineTemplate"};
};
