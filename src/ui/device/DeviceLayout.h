#pragma once
#include "engine/device/Display.h"
#include "engine/ui/TemplateParts.h"
#include "engine/ui/Widget.h"

// Keeps the edges of its widget out of the margins and the notch of this handset, and follows the way it is held. The
// widget is anchored to the screen's edges; a side that asks for both gets the safe area.
class DeviceScreenAlignment final : public TemplateParts {
 public:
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

// Shows its object only on screens of some shapes: width by height from the first ratio up to the second.
class AspectRatioControl final : public TemplateParts {
 public:
  bool DetermineActive();  // for a screen that has changed
  bool IsActive() const { return isActive; }

 private:
  void Created() override { DetermineActive(); }

  Value<float> aspectRatioMin{this, "aspectRatioMin", 0};
  Value<float> aspectRatioMax{this, "aspectRatioMax", 100};
  bool isActive = false;
};
