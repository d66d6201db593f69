#pragma once
#include "data/images/ImageLoader.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"
#include "events/shootouts/theme/ShootoutsThemeManager.h"
#include "ui/widgets/DynamicToggle.h"

// Components that apply the shootout's theme when they are created. Templates mark them with the fields "themeAsset",
// "themeColor" and "themeToggle". Without a theme, they keep the template's look.

class ShootoutsThemeAssetComponent final : public TemplateParts {
 private:
  void Created() override {
    const std::string url = ShootoutsThemeManager::GetSingleAssetUrl(assetName);
    if (!url.empty()) ImageLoader::Load(this, url, PartOf<TextureWidget>(gameObject));
  }
  Value<std::string> assetName{this, "assetName", ""};
};

class ShootoutsThemeColorComponent final : public TemplateParts {
 public:
  const std::string& ColorKey() const { return dynamicColorKey; }

 private:
  void Created() override {
    const auto color = ShootoutsThemeManager::GetDynamicColor(*dynamicColorKey);
    if (!color) return;
    if (const auto sprite = gameObject->Find<Sprite>()) sprite->SetColor(*color);
    if (const auto label = gameObject->Find<Label>()) label->SetColor(*color);
  }
  Value<std::string> dynamicColorKey{this, "dynamicColorKey", ""};
};

// The themed colour applies while the toggle is off.
class ShootoutsThemeToggleColorComponent final : public TemplateParts {
 private:
  void Created() override {
    const auto toggle = gameObject->Find<DynamicToggle>();
    const auto color = ShootoutsThemeManager::GetDynamicColor(*dynamicColorKey);
    if (!toggle || !color) return;
    for (TweenColor* tween : gameObject->FindAllInChildren<TweenColor>(GameObject::Search::All)) {
      if (tween->gameObject != gameObject) continue;
      if (tween->group == toggle->toggleOnTweenGroup) tween->from = *color;
      if (tween->group == toggle->toggleOffTweenGroup) tween->to = *color;
    }
  }
  Value<std::string> dynamicColorKey{this, "dynamicColorKey", ""};
};
