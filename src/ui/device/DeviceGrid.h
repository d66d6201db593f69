#pragma once
#include "engine/ui/Grid.h"
#include "engine/ui/TemplateParts.h"
#include "ui/device/ScreenSize.h"

class Table;

// So many columns at most in panels narrower than this ratio of width to height.
struct AspectRatioOverride {
  float maxRatio;
  int columnLimit;

  bool IsApplicableRatio(float ratio) const;
};
// "1.5:3 2:4": three columns below 1.5, four below 2. The narrowest that applies counts.
struct AspectRatioOverrides : std::vector<AspectRatioOverride> {
  const AspectRatioOverride* Find(float ratio) const;
};
bool ReadTemplateValue(const std::string& text, AspectRatioOverrides& into);
bool ReadTemplateValue(const std::string& text, Grid::Direction& into);  // across, down, snap

// Gives the cells beside it the columns that fit the shape of their panel, and again when the screen changes.
class DeviceArrangement : public TemplateParts {
 public:
  Value<int> columnLimit{this, "columnLimit", 0};  // 0: none
  Value<AspectRatioOverrides> aspectRatioOverrides{this, "aspectRatioOverrides", {}};

 protected:
  virtual Arrangement* Apply(int columns) = 0;
  virtual std::string_view DebugName() const = 0;  // the first word of the debug command "grid ratio"

 private:
  void Created() override;
  void Update() override;
  Routine Fit();
  int FittingColumns() const;
  void LogRatio() const;

  Value<float> offsetX{this, "offsetX", 0};
  Value<float> offsetY{this, "offsetY", 0};
  ScreenSize screen;
};

class DeviceGrid final : public DeviceArrangement {
 public:
  Value<Grid::Direction> arrangement{this, "arrangement", Grid::Direction::Across};
  Value<int> cellWidth{this, "cellWidth", 200};
  Value<int> cellHeight{this, "cellHeight", 200};

 private:
  Arrangement* Apply(int columns) override;
  std::string_view DebugName() const override { return "grid"; }
};

class DeviceTable final : public DeviceArrangement {
 public:
  Value<float> paddingX{this, "paddingX", 0};
  Value<float> paddingY{this, "paddingY", 0};

 private:
  Arrangement* Apply(int columns) override;
  std::string_view DebugName() const override { return "table"; }
};
