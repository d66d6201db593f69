#pragma once
#include "engine/ui/templates/TemplateParts.h"

class Texture;
class TextureWidget;

// An image from the media servers, with a loading animation until it has arrived. By default the image goes to the
// texture widget of the same object.
class GUIStreamedTexture final : public TemplateParts {
 public:
  GUIStreamedTexture();

  enum class State { Initial, Loading, Done };

  Part<TextureWidget> baseTexture{this, "baseTexture", Optional};

  void ReplaceLoadingWithStreamedImage(Texture* texture);
  void Clear();                   // removes the image
  void ShowLoadingAnimation() {}  // does nothing: the animation starts by itself

  void Created() override;
  void Started() override;

 private:
  Part<GameObject> loadingSprite{this, "loadingSprite", Optional};
  Value<bool> showLoadingAnimationAtStart{this, "showLoadingAnimationAtStart", true};
  State state = State::Initial;
};
