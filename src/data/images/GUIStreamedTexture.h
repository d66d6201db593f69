#pragma once
#include "engine/ui/templates/TemplateParts.h"

class Texture;
class TextureWidget;

// A picture that comes from the media servers, with something that moves in its place until it is there. Without parts
// of its own it fills the texture that it stands on.
class GUIStreamedTexture final : public TemplateParts {
 public:
  GUIStreamedTexture();

  enum class State { Initial, Loading, Done };

  Part<TextureWidget> baseTexture{this, "baseTexture", Optional};

  void ReplaceLoadingWithStreamedImage(Texture* texture);
  void Clear();                   // of its picture
  void ShowLoadingAnimation() {}  // it shows by itself until the first picture is there

  void Created() override;
  void Started() override;

 private:
  Part<GameObject> loadingSprite{this, "loadingSprite", Optional};
  Value<bool> showLoadingAnimationAtStart{this, "showLoadingAnimationAtStart", true};
  State state = State::Initial;
};
