/*
 * Arranges a grid or table by the settings for this kind of build and the shape of the enclosing
 * panel. Fit runs at the start and, while the component is active, after a change of the screen
 * size: it determines the columns, has the subclass write them with Apply, shifts the widget and
 * requests a new layout. The overrides that tie columns to a panel's shape come from template
 * text, as pairs of numbers.
 */
#include "ui/device/DeviceGrid.h"

#include "core/commands/CommandHook.h"
#include "core/logging/DebugUtils.h"
#include "core/text/Extensions.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/object/Waits.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/layout/Table.h"
#include "ui/TemplateValues.h"
#include "ui/device/DeviceLogic.h"
#include "ui/device/ScreenSize.h"

bool AspectRatioOverride::IsApplicableRatio(float ratio) const { return FloatExtension::LessThan(ratio, maxRatio); }

// With "1.5:3 2:4", a ratio of 1.4 is below both limits and gets three columns, 1.7 gets four, and
// 2.1 finds nothing, so the caller falls back on its general limit. The order of the list doesn't
// matter.
const AspectRatioOverride* AspectRatioOverrides::Find(float ratio) const {
  const AspectRatioOverride* narrowest = nullptr;
  for (const AspectRatioOverride& one : *this) {
    if (one.IsApplicableRatio(ratio) && (!narrowest || one.maxRatio < narrowest->maxRatio)) narrowest = &one;
  }
  return narrowest;
}
bool ReadTemplateValue(const std::string& text, AspectRatioOverrides& into) {
  NumberList numbers;
  // An odd count leaves a ratio without its columns. The text is refused before the list is
  // cleared, so the earlier value survives a failure.
  if (!ReadTemplateValue(text, numbers) || numbers.size() % 2 != 0) return false;
  into.clear();
  for (std::size_t i = 0; i < numbers.size(); i += 2) into.push_back({numbers[i], int(numbers[i + 1])});
  return true;
}
bool ReadTemplateValue(const std::string& text, Grid::Direction& into) {
  if (text == "across")
    into = Grid::Direction::Across;
  else if (text == "down")
    into = Grid::Direction::Down;
  else if (text == "snap")
    into = Grid::Direction::Snap;
  else
    return false;
  return true;
}

// The settings of this kind of build.
template <class T>
static const T& Chosen(const T& mobile, const T& desktop) {
  return DeviceLogic::DeviceEntryPrefab(mobile, desktop);
}

void DeviceArrangement::Created() {
  CommandHook::onCommand->Add(this, [this](const CommandHook::Words& words) {
    // The typed word is lowered but DebugName isn't, so a subclass has to return its name in lower
    // case.
    if (words.size() >= 2 && ToLower(words[0]) == DebugName() && ToLower(words[1]) == "ratio") LogRatio();
  });
  ScreenSize::onChange->Add(this, [this] {
    if (IsActiveAndEnabled()) StartRoutine(Fit());
  });
}
Routine DeviceArrangement::Fit() {
  co_await NextFrame();  // the panel has its new size then
  // Null if the object has no grid or table. The widget is shifted even then, but there is nothing
  // to reposition.
  Arrangement* arrangement = Apply(FittingColumns());
  const PlatformSettings& settings = Chosen(mobileSettings, desktopSettings);
  if (auto* widget = gameObject->Find<Widget>()) widget->MoveFromPlace({*settings.offsetX, *settings.offsetY});
  if (arrangement) arrangement->MarkForReposition();
}
int DeviceArrangement::FittingColumns() const {
  const PlatformSettings& settings = Chosen(mobileSettings, desktopSettings);
  const AspectRatioOverrides& overrides = settings.aspectRatioOverrides;
  const auto* panel = gameObject->FindInParents<UiPanel>();
  if (!panel || overrides.empty()) return settings.columnLimit;
  const Vector4 region = panel->FinalClipRegion();
  // z is the width and w the height: 600 by 400 gives 1.5, which is not below an override's limit
  // of 1.5.
  const AspectRatioOverride* found = overrides.Find(region.z / region.w);
  return found ? found->columnLimit : *settings.columnLimit;
}
void DeviceArrangement::LogRatio() const {
  const auto* panel = gameObject->FindInParents<UiPanel>();
  if (!panel) return;
  const Vector4 region = panel->FinalClipRegion();
  DebugUtils::LogError(panel->gameObject->name + "--------------------" + ToText(region.z) + " + " + ToText(region.w) +
                       " + " + ToText(region.z / region.w) + "--------------------");
}

Arrangement* DeviceGrid::Apply(int columns) {
  auto* grid = gameObject->Find<Grid>();
  if (!grid) return nullptr;
  const PlatformGridSettings& cells = Chosen(mobileCells, desktopCells);
  // These are only settings; the cells move when Fit marks the returned grid for repositioning.
  grid->direction = cells.arrangement;
  grid->cellWidth = float(cells.cellWidth);
  grid->cellHeight = float(cells.cellHeight);
  grid->cellsPerLine = columns;
  return grid;
}
Arrangement* DeviceTable::Apply(int columns) {
  auto* table = gameObject->Find<Table>();
  if (!table) return nullptr;
  const PlatformTableSettings& settings = Chosen(mobilePadding, desktopPadding);
  table->columns = columns;
  table->padding = {*settings.paddingX, *settings.paddingY};
  return table;
}
