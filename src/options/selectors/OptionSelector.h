#pragma once
#include <functional>

#include "core/strings/EnumHelper.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "options/selectors/OptionSetting.h"
#include "state/options/Option.h"

class Button;

// A settings tile that shows an option and its value. A click selects the next value. Changes made elsewhere are shown,
// too.
class OptionSelector : public TemplateParts {
 public:
  void SetVisible(bool visible) { gameObject->SetActive(visible); }
  void SetActiveState(bool active);                                   // whether the tile can be clicked
  void SetDisabled(bool disabled, std::function<void()> onDisabled);  // a click only calls `onDisabled`

 protected:
  void InitBase(Option& option, OptionSetting setting);
  virtual void NextOption() = 0;
  virtual void SetOption() = 0;  // shows the value
  void ShowSelection(int index);
  void ShowShortText(const std::string& text);  // in place of the icon
  const OptionSetting::Selection* FindSelection(int index) const;

  Part<PlayTween> playTween{this, "playTween"};
  Part<Sprite> icon{this, "icon"};
  Part<Label> stateMessage{this, "stateMessage"};
  Part<Label> stateLabel{this, "stateLabel"};
  Part<Button> applyButton{this, "applyButton", Optional};

 private:
  void Created() override;
  void OnClick(GameObject* clicked);
  void ShowPrice();

  Part<Label> header{this, "header"};
  Part<Sprite> headerColor{this, "headerColor", Optional};
  Part<GameObject> priceSection{this, "priceSection", Optional};
  Part<Label> priceLabel{this, "priceLabel", Optional};
  Value<int> activeTweenGroup{this, "activeTweenGroup", 20};
  Value<int> inactiveTweenGroup{this, "inactiveTweenGroup", -20};

  OptionSetting optionSettings;
  std::function<void()> onDisabled;
  bool isDisabled = false;
};

class OptionSelectorBoolean : public OptionSelector {
 public:
  void Init(BoolOption& option, OptionSetting setting);  // the setting's first selection is "off"

 protected:
  void NextOption() override { dataSource->Toggle(); }
  void SetOption() override;

  BoolOption* dataSource = nullptr;  // all options live as long as the game

 private:
  Value<int> iconOpaqueTweenGroup{this, "iconOpaqueTweenGroup", 10};
  Value<int> iconDimTweenGroup{this, "iconDimTweenGroup", -10};
  bool hasFadeTween = true;
};

class OptionSelectorEnum final : public OptionSelector {
 public:
  template <NamedEnum E>
  void Init(EnumOption<E>& option, OptionSetting setting) {
    index = [&option] { return EnumHelper::ToIndex(option.Get()); };
    next = [&option] { option.Set(EnumHelper::NextValue(option.Get())); };
    InitBase(option, std::move(setting));
  }

 private:
  void NextOption() override { next(); }
  void SetOption() override { ShowSelection(index()); }

  std::function<int()> index;
  std::function<void()> next;
};

// An index into a list, such as the languages or the display sizes. The first entry follows the last.
class OptionSelectorInt : public OptionSelector {
 public:
  void Init(IntOption& option, OptionSetting setting);

 protected:
  virtual int Count() const = 0;
  void NextOption() override;

  IntOption* dataSource = nullptr;
};

class OptionSelectorLanguage final : public OptionSelectorInt {
 private:
  int Count() const override;
  void SetOption() override;
};

// The display. The apply button is enabled while the choice differs from it. Nothing in the game uses it yet.
class OptionSelectorScreenResolution final : public OptionSelectorInt {
 public:
  void Init(IntOption& option, OptionSetting setting);

 private:
  int Count() const override;
  void SetOption() override;

  std::int32_t initialOption = 0;
};

// Nothing in the game uses it yet.
class OptionSelectorFullscreen final : public OptionSelectorBoolean {
 public:
  void Init(BoolOption& option, OptionSetting setting);

 private:
  void SetOption() override;

  bool initialOption = false;
};
