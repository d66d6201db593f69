#pragma once
#include "account/care/TopAccountEntry.h"
#include "core/settings/KeyBindingManager.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "options/OptionsLogic.h"
#include "options/selectors/OptionSelectorKeybinding.h"
#include "options/selectors/OptionSelectorSimpleEntry.h"
#include "options/selectors/OptionSelectorSlider.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The settings on a large screen: all options on one page. The rows hold what the player chose until it is applied.
class OptionsDesktopPanel final : public BasePanel {
 public:
  void Init(OptionsLogic::OpenedIn openedIn);
  Ref<ClickListener> CreateClickListener() const;
  bool ShowCategory(const GameObject* clicked);  // false: it is none
  void RecreateOptions();                        // from what the options are now
  void ResetKeybindings();                       // the same, for the keys alone

  bool IsPanelDirty() const;  // a row differs from its option
  void ApplyOptions() const;  // but for the display
  bool HasNewDisplay() const;
  int ResolutionIndex() const;
  bool IsFullscreen() const;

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
  void CreateVolumes();

  using Fill = void (*)(OptionSelectorSimpleEntry&);
  OptionSelectorSimpleEntry* AddRow(const Part<GameObject>& grid, Fill fill, bool isFixedInGame = false);
  // What a row reads as, and what it would change
  template <class T>
  void Bind(ValueOption<T>& option, std::function<T()> chosen);
  void BindSwitch(BoolOption& option, const OptionSelectorSimpleEntry* row);
  template <NamedEnum E>
  void BindChoice(EnumOption<E>& option, const OptionSelectorSimpleEntry* row);

  Part<Toggle> settingsButton{this, "settingsButton"};
  Part<Toggle> helpCenterButton{this, "helpCenterButton"};
  Part<Toggle> accountButton{this, "accountButton"};
  Part<GameObject> settingsParent{this, "settingsParent"};
  Part<GameObject> helpCenterParent{this, "helpCenterParent"};
  Part<GameObject> accountParent{this, "accountParent"};
  Part<GameObject> bottomButtons{this, "bottomButtons"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> videoGrid{this, "videoGrid"};
  Part<GameObject> generalGrid{this, "generalGrid"};
  Part<GameObject> gameGrid{this, "gameGrid"};
  Part<GameObject> audioGrid{this, "audioGrid"};
  Part<GameObject> keybindingGrid{this, "keybindingGrid"};
  Part<GameObject> keybindingCameraGrid{this, "keybindingCameraGrid"};
  Part<OptionSelectorSimpleEntry> rotaryPrefab{this, "rotaryPrefab"};
  Part<OptionSelectorDesktopSlider> sliderPrefab{this, "sliderPrefab"};
  Part<OptionSelectorKeybinding> keybindPrefab{this, "keybindPrefab"};
  Part<Label> versionLabel{this, "versionLabel"};

  struct Binding {
    std::function<bool()> isDirty;
    std::function<void()> apply;
  };
  std::vector<Binding> bindings;
  std::vector<Ref<GameObject>> rows;
  std::vector<std::pair<KeyBindingManager::Actions, Ref<OptionSelectorKeybinding>>> keybindings;
  Weak<OptionSelectorSimpleEntry> screenResolutionOption, displayModeOption;
  Ref<TopAccountEntry> accountEntry;
  OptionsLogic::OpenedIn openedIn = OptionsLogic::OpenedIn::MainMenu;
};

Ref<OptionsDesktopPanel> CreateOptionsDesktopPanel();
