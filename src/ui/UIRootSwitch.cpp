#include "ui/UIRootSwitch.h"

#include "ui/PanelFactory.h"
#include "ui/UIRootAdjustment.h"

static constexpr Rect normalCameraRect{{0, 0}, {1, 1}};
static constexpr Rect phoneCameraRect{{0.025F, 0.05F}, {0.975F, 0.95F}};

void UIRootSwitch::SwitchRoots() {
  const auto* factory = PanelFactory::Instance();
  if (!factory) return;
  isIphoneX = !isIphoneX;
  using enum UiRoot::Scaling;
  UiRoot* fixedSize = factory->GetFixedSizeRoot();
  if (auto* adjustment = fixedSize->gameObject->Find<UIRootAdjustment>()) adjustment->SetEnabled(!isIphoneX);
  fixedSize->scaling = isIphoneX ? FixedWidth : FixedHeight;
  factory->GetFixedSizeBaseWidthRoot()->scaling = isIphoneX ? FixedHeight : FixedWidth;
  factory->FixedSizeCamera()->viewport = isIphoneX ? phoneCameraRect : normalCameraRect;
}
