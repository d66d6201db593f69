#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/PanelCatalogue.h"

// Holds the roots under which all panels go. A panel is made by its own creator, `CreateXPanel()`; one asked for under
// the fixed-size root goes to the base-width root while the device layout forces the wide one.
class PanelFactory final : public Component {
 public:
  static PanelFactory* Instance();  // absent before the first scene and after the end
  static bool UiRootsAreAvailable();

  UiRoot* GetFixedSizeRoot() const { return uiRootFixedSize; }
  UiRoot* GetFixedSizeBaseWidthRoot() const { return uiRootFixedSizeBaseWidth; }
  UiRoot* GetPixelPerfectRoot() const { return uiRootPixelPerfect; }
  UiRoot* GetDesktopFixedSizeBaseWidthRoot() const { return uiRootDesktopFixedSizeBaseWidth; }
  UiCamera* FixedSizeCamera() const { return uiRootFixedSize->Camera(); }
  UiCamera* PixelPerfectCamera() const { return uiRootPixelPerfect->Camera(); }

  void RemoveAll();  // every panel of every root; the cameras stay

 private:
  void Created() override;
  void Destroyed() override;
  void ApplicationQuitting() override { uiRootsAreAvailable = false; }
  GameObject* ParentFor(PanelRoot root) const;

  Ref<UiRoot> uiRootFixedSize, uiRootFixedSizeBaseWidth, uiRootPixelPerfect, uiRootDesktopFixedSizeBaseWidth;
  bool uiRootsAreAvailable = false;
};
