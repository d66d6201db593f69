/*
 * Switches a widget from its loading animation to the image that has arrived, moving from Initial
 * through Loading to Done. The image can arrive before Started runs, in which case the state is
 * already Done and the animation is skipped.
 */
#include "data/images/GUIStreamedTexture.h"

#include "engine/draw/Texture.h"
#include "engine/ui/TextureWidget.h"

GUIStreamedTexture::GUIStreamedTexture() = default;

void GUIStreamedTexture::Created() {
  if (!baseTexture) baseTexture = Ref<TextureWidget>(PartOf<TextureWidget>(gameObject));
}
void GUIStreamedTexture::Started() {
  if (!showLoadingAnimationAtStart || state != State::Initial || !loadingSprite) return;
  state = State::Loading;
  loadingSprite->SetActive(true);
  baseTexture->gameObject->SetActive(false);
  Clear();
}

// A null texture also ends the loading: the animation disappears, but the base widget stays as it
// was, hidden if Started had hidden it.
void GUIStreamedTexture::ReplaceLoadingWithStreamedImage(Texture* texture) {
  state = State::Done;
  if (texture) {
    baseTexture->SetTexture(texture);
    baseTexture->gameObject->SetActive(true);
    baseTexture->SetColor(colors::White);
  }
  if (loadingSprite) loadingSprite->SetActive(false);
}

void GUIStreamedTexture::Clear() { baseTexture->SetTexture(nullptr); }
