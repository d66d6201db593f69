#pragma once
#include "engine/data/Enumeration.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

// The picture of the player's figure, which each screen places for itself.
class AvatarDisplayPanel final : public BasePanel {
 public:
  NESTED_ENUM(DisplayScreen, MainMenu, Apparel, Settings, NewMenu)

  // An object of the template, named after the screen that it is for.
  struct DisplaySettings final : TemplateParts {
    Value<Vector2> textureOffset{this, "textureOffset", {}};  // from the anchor, as a fraction of the screen
    Value<Vector2> textureSize{this, "textureSize", {}};      // the height is reduced on low screens
    Value<std::string> textureAnchor{this, "textureAnchor", "Left"};
    Value<int> panelDepth{this, "panelDepth", 20};
    Value<bool> forBiggerPanels{this, "forBiggerPanels", false};
  };

  Ref<ClickListener> CreateClickListener() const;
  void ConnectRenderTexture();
  bool IsShowing() const { return IsVisible() && avatarTexture->Alpha() > 0; }

  void SetAlpha(float alpha);  // ends a fade
  Routine FadeIn() { return Fade(panelOnTweenGroup); }
  Routine FadeOut() { return Fade(panelOffTweenGroup); }

  void SetToScreen(DisplayScreen screen);
  const DisplaySettings* FindSettings(DisplayScreen screen) const;

  void TweenTranslate(const Vector3& offset, float time);  // the current position becomes the default
  void TweenTranslateToDefaultPosition(float time);

 private:
  Routine Fade(int tweenGroup);
  void StopFading();
  void ApplyScreenSettings(const DisplaySettings& settings);
  void CacheDefaultPosition();

  Part<GameObject> avatarButton{this, "avatarButton"};
  Part<TextureWidget> avatarTexture{this, "avatarTexture"}, ground{this, "ground"};
  Part<PlayTween> playTween{this, "playTween"};
  PartList<DisplaySettings> displaySettings{this, "displaySettings"};
  Value<int> panelOnTweenGroup{this, "panelOnTweenGroup", 200}, panelOffTweenGroup{this, "panelOffTweenGroup", -200};
  Vector2 defaultPosition{0, 0};  // relative to the position from the layout
};

Ref<AvatarDisplayPanel> CreateAvatarDisplayPanel();
