#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

// A value of a game setting, shown as text, as a picture, or both, depending on the template.
class GameModeSettingMobileContentEntry final : public TemplateParts {
 public:
  int index = 0;

  void Init(int place, const std::string& displayValue, const std::string& iconName);
  void SetName(const std::string& text);
  void SetHighlight();
  void RemoveHighlight();

 private:
  void Destroyed() override;
  void ShowIcon(const std::string& name);

  Part<Label> optionName{this, "optionName", Optional};
  Part<TextureWidget> streamedTexture{this, "streamedTexture", Optional};
  Part<PlayTween> playTween{this, "playTween", Optional};
  Value<int> setHighlightTweenGroup{this, "setHighlightTweenGroup", 1};
  Value<int> removeHighlightTweenGroup{this, "removeHighlightTweenGroup", -1};
};
