#pragma once
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "menu/TopMenuPlayPanel.h"

// The play menu of the desktop: a tab for games with others, and one for games alone.
class TopMenuPlayDesktopPanel final : public TopMenuPlayBasePanel {
 private:
  void Created() override;
  void ShowTab();

  Part<Toggle> multiPlayerButton{this, "multiPlayerButton"};
  Part<TopMenuPlayEntry> modeEntryPrefab{this, "modeEntryPrefab"};
  Part<TopMenuPlayEntry> shootoutModeEntryPrefab{this, "shootoutModeEntryPrefab"};
  Part<ScrollView> modescrollView{this, "modescrollView"};
  Part<Grid> modeGrid{this, "modeGrid"};
};

Ref<TopMenuPlayDesktopPanel> CreateTopMenuPlayDesktopPanel();
