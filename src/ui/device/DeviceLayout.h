#pragma once
#include "engine/device/Display.h"
#include "engine/ui/Widget.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/TemplateValues.h"

class Label;

// Keeps its widget out of the device's margins and notch, also when the device is turned. The widget must be anchored
// to the screen's edges; for a side with both settings, the safe area applies. In templates: safe="yes".
class DeviceScreenAlignment final : public TemplateParts {
 public:
  static void KeepOutOfNotch(GameObject* object);

  struct Sides {
    Value<bool> left, right, top, bottom;
  };
  Sides useMargin{{this, "useLeftMargin", false},
                  {this, "useRightMargin", false},
                  {this, "useTopMargin", false},
                  {this, "useBottomMargin", false}};
  Sides useSafeArea{{this, "useLeftSafeArea", false},
                    {this, "useRightSafeArea", false},
                    {this, "useTopSafeArea", false},
                    {this, "useBottomSafeArea", false}};

 private:
  void Started() override;
  Routine UpdateForDeviceOrientation();
  void InitializeMargins();
  void InitializeSafearea();
  bool IsDefaultOrientation() const;
  void Inset(const Sides& sides, int left, int right, int top, int bottom);

  Display::Orientation lastScreenOrientation = Display::Orientation::LandscapeLeft;
};

// Shows its object only if the screen's ratio of width to height is at least `aspectRatioMin` and below
// `aspectRatioMax`. Nothing in the game uses it yet.
class AspectRatioControl final : public TemplateParts {
 public:
  bool DetermineActive();  // call when the screen size has changed
  bool IsActive() const { return isActive; }

 private:
  void Created() override { DetermineActive(); }

  Value<float> aspectRatioMin{this, "aspectRatioMin", 0};
  Value<float> aspectRatioMax{this, "aspectRatioMax", 100};
  bool isActive = false;
};

// Moves or scales its object on the listed devices. Nothing in the game uses it yet.
class DeviceTransformOverride final : public TemplateParts {
 public:
  Value<std::string> deviceList{this, "deviceList", ""};  // "Long One,Small One"
  Value<NumberList> positionOverride{this, "positionOverride", {}};
  Value<NumberList> scaleOverride{this, "scaleOverride", {}};

 private:
  void Started() override;
};

// Scales its object. Nothing in the game uses it yet.
class MobileDeviceScaler final : public TemplateParts {
  void Created() override;

  Value<float> xScale{this, "xScale", 1};
  Value<float> yScale{this, "yScale", 1};
  Value<float> zScale{this, "zScale", 1};
};

// Sizes its object by the debug command "panel scale 1.5". Nothing in the game uses it yet.
class PanelScaler final : public Component {
  void Created() override;
};

// Shows how many pixels the screen has. Nothing in the game uses it yet.
class W_and_H final : public TemplateParts {
  void Started() override;

  Part<Label> width{this, "screenWidth"};
  Part<Label> height{this, "screenHeight"};
};
