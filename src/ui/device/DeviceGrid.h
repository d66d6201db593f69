#pragma once
#include "engine/ui/layout/Grid.h"
#include "engine/ui/templates/TemplateParts.h"

class Table;

// Limits the columns in panels whose ratio of width to height is below `maxRatio`.
struct AspectRatioOverride {
  float maxRatio;
  int columnLimit;

  bool IsApplicableRatio(float ratio) const;
};
// "1.5:3 2:4": three columns below 1.5, four below 2. The smallest matching ratio applies.
struct AspectRatioOverrides : std::vector<AspectRatioOverride> {
  const AspectRatioOverride* Find(float ratio) const;
};
bool ReadTemplateValue(const std::string& text, AspectRatioOverrides& into);
bool ReadTemplateValue(const std::string& text, Grid::Direction& into);  // across, down, snap

// Sets the columns of the grid or table on the same object by the shape of its panel, also after the screen size has
// changed. Template values apply to mobile devices; those for desktops have the prefix "desktop.".
class DeviceArrangement : public TemplateParts {
 public:
  struct PlatformSettings {
    Value<int> columnLimit;  // 0: no limit
    Value<AspectRatioOverrides> aspectRatioOverrides;
    Value<float> offsetX, offsetY;
  };
  PlatformSettings mobileSettings{
      {this, "columnLimit", 0}, {this, "aspectRatioOverrides", {}}, {this, "offsetX", 0}, {this, "offsetY", 0}};
  PlatformSettings desktopSettings{{this, "desktop.columnLimit", 0},
                                   {this, "desktop.aspectRatioOverrides", {}},
                                   {this, "desktop.offsetX", 0},
                                   {this, "desktop.offsetY", 0}};

 protected:
  virtual Arrangement* Apply(int columns) = 0;
  virtual std::string_view DebugName() const = 0;  // the first word of the debug command "grid ratio"

 private:
  void Created() override;
  void Started() override { StartRoutine(Fit()); }
  Routine Fit();
  int FittingColumns() const;
  void LogRatio() const;
};

// Nothing in the game uses it yet.
class DeviceGrid final : public DeviceArrangement {
 public:
  struct PlatformGridSettings {
    Value<Grid::Direction> arrangement;
    Value<int> cellWidth, cellHeight;
  };
  PlatformGridSettings mobileCells{
      {this, "arrangement", Grid::Direction::Across}, {this, "cellWidth", 200}, {this, "cellHeight", 200}};
  PlatformGridSettings desktopCells{{this, "desktop.arrangement", Grid::Direction::Across},
                                    {this, "desktop.cellWidth", 200},
                                    {this, "desktop.cellHeight", 200}};

 private:
  Arrangement* Apply(int columns) override;
  std::string_view DebugName() const override { return "grid"; }
};

// Nothing in the game uses it yet.
class DeviceTable final : public DeviceArrangement {
 public:
  struct PlatformTableSettings {
    Value<float> paddingX, paddingY;
  };
  PlatformTableSettings mobilePadding{{this, "paddingX", 0}, {this, "paddingY", 0}};
  PlatformTableSettings desktopPadding{{this, "desktop.paddingX", 0}, {this, "desktop.paddingY", 0}};

 private:
  Arrangement* Apply(int columns) override;
  std::string_view DebugName() const override { return "table"; }
};
