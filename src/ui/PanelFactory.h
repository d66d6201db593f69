#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/templates/PanelCatalogue.h"

// Holds the roots of all panels. Panels are created by their own functions, `CreateXPanel()`. While the device layout
// forces the wide root, panels of the fixed-size root go to the base-width root.
class PanelFactory final : public Component {
 public:
  static PanelFactory* Instance();  // null before the first scene and after the end of the game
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
