#include "engine/ui/TextureWidget.h"

#include "engine/draw/Texture.h"

TextureWidget::TextureWidget() = default;
TextureWidget::~TextureWidget() = default;

Texture* TextureWidget::Texture() const { return texture; }
void TextureWidget::SetTexture(::Texture* to) {
  if (to == static_cast<::Texture*>(texture)) return;
  texture = Ref<::Texture>(to);
  MarkLayout();
  MarkChanged();
}
void TextureWidget::SetSource(const Rect& to) {
  source = to;
  MarkChanged();
}
Vector2 TextureWidget::ContentSize(float /*atWidth*/) {
  return texture ? Vector2(texture->Width(), texture->Height()) * source.Size() : Vector2(0);
}
