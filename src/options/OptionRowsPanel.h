#pragma once
#include "options/selectors/OptionSelectorSimpleEntry.h"
#include "options/selectors/OptionSelectorSlider.h"
#include "state/options/OptionsLogic.h"
#include "ui/BasePanel.h"

// A settings screen of the desktop. Its rows hold the player's choices until they are applied.
class OptionRowsPanel : public BasePanel {
 public:
  virtual void RecreateOptions() = 0;  // with the current values of the options

  bool HasNewDisplay() const;
  int ResolutionIndex() const;
  bool IsFullscreen() const;

 protected:
  void CreateVideoRows(bool isFixed = false);  // the display can't be changed during a game
  void CreateVolumeRows();
  void ClearRows();
  bool IsAnyRowDirty() const;  // one differs from its option
  void ApplyRows() const;      // except the display, which the player confirms first

  using Fill = void (*)(OptionSelectorSimpleEntry&);
  OptionSelectorSimpleEntry* AddRow(const Part<GameObject>& grid, Fill fill, bool isFixed = false);
  // Connects a row to its option; `chosen` reads the row.
  template <class T>
  void Bind(ValueOption<T>& option, std::function<T()> chosen) {
    bindings.push_back(
        {[&option, chosen] { return chosen() != option.Get(); }, [&option, chosen] { option.Set(chosen()); }});
  }
  void BindSwitch(BoolOption& option, const OptionSelectorSimpleEntry* row) { Bind<bool>(option, IsOn(row)); }
  template <NamedEnum E>
  void BindChoice(EnumOption<E>& option, const OptionSelectorSimpleEntry* row) {
    Bind<E>(option, [row] { return FindEnum<E>(row->Selection()).value_or(E{}); });
  }

  std::vector<Ref<GameObject>> rows;

 private:
  // The row keeps its texts when the language changes, so the text for "on" is looked up when this is called.
  static std::function<bool()> IsOn(const OptionSelectorSimpleEntry* row);

  Part<GameObject> videoGrid{this, "videoGrid"};
  Part<GameObject> audioGrid{this, "audioGrid"};
  Part<OptionSelectorSimpleEntry> rotaryPrefab{this, "rotaryPrefab"};
  Part<OptionSelectorDesktopSlider> sliderPrefab{this, "sliderPrefab"};

  struct Binding {
    std::function<bool()> isDirty;
    std::function<void()> apply;
  };
  std::vector<Binding> bindings;
  Weak<OptionSelectorSimpleEntry> screenResolutionOption;
  std::function<bool()> isFullscreenChosen;
};
