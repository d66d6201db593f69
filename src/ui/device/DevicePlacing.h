#pragma once
#include "core/util/MathHelper.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/TemplateValues.h"

bool ReadTemplateValue(const std::string& text, ScrollView::Movement& into);  // across, down, both, locked
bool ReadTemplateValue(const std::string& text, ScrollView::ShowBars& into);  // always, needed, dragging

// Nothing in the game uses it yet.
namespace MathHelper {
bool ReadTemplateValue(const std::string& text, PositionToThe& into);  // left, right, top, bottom, center
}

// Sets the scroll direction for this kind of device, and hides the other scroll bar. Nothing in the game uses it yet.
class DeviceScrollView final : public TemplateParts {
 public:
  struct PlatformSettings {
    Value<ScrollView::Movement> movement;
    Value<ScrollView::ShowBars> showScrollbars;
  };
  PlatformSettings mobileSettings{{this, "movement", ScrollView::Movement::Horizontal},
                                  {this, "showScrollbars", ScrollView::ShowBars::OnlyIfNeeded}};
  PlatformSettings desktopSettings{{this, "desktop.movement", ScrollView::Movement::Vertical},
                                   {this, "desktop.showScrollbars", ScrollView::ShowBars::Always}};

  void SetScrollBars(ScrollView::Movement to);

 private:
  void Created() override;
};

// Scales its object by the shape of the screen: "1.4:0.8:0.8 1.9:1:1" is 0.8 up to a ratio of 1.4, and 1 beyond.
// Nothing in the game uses it yet.
class GridScale final : public TemplateParts {
 public:
  Value<NumberList> scaleRatios{this, "scaleRatios", {}};  // ratio, horizontal scale, vertical scale

 private:
  void Created() override;
  void SetScale();
};

// Puts one widget beside another, once. Nothing in the game uses it yet.
class PositionRelativeToWidget final : public TemplateParts {
 private:
  void Started() override;

  Part<Widget> sourceWidget{this, "sourceWidget"};
  Part<Widget> targetWidget{this, "targetWidget"};  // the one that moves
  Value<float> padding{this, "padding", 0};
  Value<MathHelper::PositionToThe> position{this, "position", MathHelper::PositionToThe::Right};
};
