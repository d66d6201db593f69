#include "ui/PanelFactory.h"

#include "engine/ui/layout/SafeArea.h"
#include "engine/ui/templates/TemplateTexts.h"
#include "services/ErrorTrackingManager.h"
#include "ui/PanelHider.h"
#include "ui/UIRootAdjustment.h"
#include "ui/device/DeviceLayout.h"
#include "ui/device/DeviceLogic.h"
#include "ui/device/ScreenSize.h"
#include "ui/text/LocalizeText.h"

static ProcessWide<Weak<PanelFactory>> instance;

PanelFactory* PanelFactory::Instance() { return *instance; }
bool PanelFactory::UiRootsAreAvailable() { return *instance && (*instance)->uiRootsAreAvailable; }

void PanelFactory::Created() {
  ErrorTrackingManager::LeaveBreadcrumb("PanelFactory::Awake()");
  *instance = this;
  const auto create = [this](const char* name, UiRoot::Scaling scaling, int size, int layer) {
    return Ref<UiRoot>(UiRoot::Create(name, scaling, size, layer, gameObject));
  };
  const int wide = int(UIRootAdjustment::targetWidthWideRoot);
  uiRootFixedSize = create("UI Root Fixed Size", UiRoot::Scaling::FixedHeight, 576, 8);
  uiRootFixedSize->gameObject->Add<UIRootAdjustment>();
  uiRootFixedSizeBaseWidth = create("UI Root Base Width", UiRoot::Scaling::FixedWidth, wide, 9);
  uiRootPixelPerfect = create("UI Root Pixel Perfect", UiRoot::Scaling::PixelPerfect, 0, 10);
  uiRootDesktopFixedSizeBaseWidth = create("UI Root Desktop Base Width", UiRoot::Scaling::FixedWidth, wide, 11);
  gameObject->Add<PanelHider>();
  gameObject->Add<ScreenSize>();
  uiRootsAreAvailable = true;
  SetTextLocaliser(&LocalizeText::GiveTo);
  SetEdgeKeeper(&DeviceScreenAlignment::KeepOutOfNotch);
  SetPanelPlacer([](PanelRoot root) { return Instance() ? Instance()->ParentFor(root) : nullptr; });
  ErrorTrackingManager::LeaveBreadcrumb("PanelFactory::Awake() done");
}
void PanelFactory::Destroyed() {
  ErrorTrackingManager::LeaveBreadcrumb("PanelFactory::OnDestroy()");
  *instance = nullptr;
}

GameObject* PanelFactory::ParentFor(PanelRoot root) const {
  if (root == PanelRoot::PixelPerfect) return uiRootPixelPerfect->gameObject;
  if (root == PanelRoot::BaseWidth || DeviceLogic::ForceWideUIRoot()) return uiRootFixedSizeBaseWidth->gameObject;
  return uiRootFixedSize->gameObject;
}

void PanelFactory::RemoveAll() {
  for (UiRoot* root :
       {GetFixedSizeRoot(), GetPixelPerfectRoot(), GetFixedSizeBaseWidthRoot(), GetDesktopFixedSizeBaseWidthRoot()}) {
    for (const auto& child : root->gameObject->Children()) {
      if (!child->Find<UiCamera>()) child->Destroy();
    }
  }
}
