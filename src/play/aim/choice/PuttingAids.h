#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

class ClickListener;

// The buttons that help to read a green, on one side of the swing meter.
class PuttingAids final : public TemplateParts {
 public:
  void AttachTo(ClickListener& listener) const;
  void FollowGrid();  // shows the buttons of the dots and the preview while the putting grid shows its dots
  void ShowGreenViewButton(bool isAllowed);  // shown only if a green view is available
  void ShowGreenViewOpen(bool isOpen);
  void ShowPreviewButton(bool isShown);

 private:
  Part<GameObject> pipParent{this, "pipParent"};
  Part<Button> pipsHorizontal{this, "pipsHorizontal"}, pipsVertical{this, "pipsVertical"};
  Part<Button> previewButton{this, "previewButton"};
  Part<TextureWidget> previewAd{this, "previewAd"};
  Part<Button> greenViewButton{this, "greenViewButton"}, greenPauseButton{this, "greenPauseButton"};

  bool isGreenViewOpen = false;
};
