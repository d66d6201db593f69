#pragma once
#include "account/care/TopAccountEntry.h"
#include "core/settings/KeyBindingManager.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/OptionRowsPanel.h"
#include "options/selectors/OptionSelectorKeybinding.h"
#include "ui/ClickListener.h"

// The settings on a large screen: all options on one page.
class OptionsDesktopPanel final : public OptionRowsPanel {
 public:
  void Init(OptionsLogic::OpenedIn openedIn);
  Ref<ClickListener> CreateClickListener() const;
  bool ShowCategory(const GameObject* clicked);  // false: not a category
  void RecreateOptions() override;
  void ResetKeybindings();  // recreates only the rows of the keys

  bool IsPanelDirty() const;  // a row differs from its option
  void ApplyOptions() const;  // except the display

  const Ref<TopAccountEntry>& Account() const { return accountEntry; }
  Part<Button> logoutButton{this, "logoutButton"};
  Part<Button> resetKeybindingsButton{this, "resetKeybindingsButton"};
  Part<Button> restoreDefaultsButton{this, "restoreDefaultsButton"};
  Part<Button> applyButton{this, "applyButton"};
  Part<Button> saveAndCloseButton{this, "saveAndCloseButton"};

 private:
  void Update() override;
  void CreateOptions();
  void CreateKeybindings();

  Part<Toggle> settingsButton{this, "settingsButton"};
  Part<Toggle> helpCenterButton{this, "helpCenterButton"};
  Part<Toggle> accountButton{this, "accountButton"};
  Part<GameObject> settingsParent{this, "settingsParent"};
  Part<GameObject> helpCenterParent{this, "helpCenterParent"};
  Part<GameObject> accountParent{this, "accountParent"};
  Part<GameObject> bottomButtons{this, "bottomButtons"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> generalGrid{this, "generalGrid"};
  Part<GameObject> gameGrid{this, "gameGrid"};
  Part<GameObject> keybindingGrid{this, "keybindingGrid"};
  Part<GameObject> keybindingCameraGrid{this, "keybindingCameraGrid"};
  Part<OptionSelectorKeybinding> keybindPrefab{this, "keybindPrefab"};
  Part<Label> versionLabel{this, "versionLabel"};

  std::vector<std::pair<KeyBindingManager::Actions, Ref<OptionSelectorKeybinding>>> keybindings;
  Ref<TopAccountEntry> accountEntry;
  OptionsLogic::OpenedIn openedIn = OptionsLogic::OpenedIn::MainMenu;
};

Ref<OptionsDesktopPanel> CreateOptionsDesktopPanel();
