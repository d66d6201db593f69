#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/display/ScreenResolutionLogic.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// A row of the list: one size.
class ResolutionEntry final : public TemplateParts {
 public:
  void Init(const ScreenResolutionLogic::Resolution& shown);
  const ScreenResolutionLogic::Resolution& Resolution() const { return resolution; }

 private:
  Part<Label> resolutionLabel{this, "resolutionLabel"};
  ScreenResolutionLogic::Resolution resolution;
};

// The sizes that the display can show, in the window or on the full screen. Nothing in the game uses it yet.
class ScreenResolutionDialogPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(setResolutionButton); }
  const ResolutionEntry* SelectedEntry() const;  // null if no size is selected
  bool IsFullscreen() const { return fullscreenToggle->Value(); }

 private:
  void Created() override;
  void FillList(Toggle* fullscreen);

  Part<ResolutionEntry> resolutionEntryPrefab{this, "resolutionEntryPrefab"};
  Part<ScrollView> resolutionsScrollView{this, "resolutionsScrollView"};
  Part<Table> resolutionsGrid{this, "resolutionsGrid"};
  Part<Toggle> fullscreenToggle{this, "fullscreenToggle"};
  Part<Button> setResolutionButton{this, "setResolutionButton"};
  std::vector<Ref<ResolutionEntry>> entries;
};

Ref<ScreenResolutionDialogPanel> CreateScreenResolutionDialogPanel();
