/*
 * Shows a texture, or a packaged picture, in the widget's rectangle. SetPicture reads just the
 * size from the file, which is enough for the layout, and leaves decoding to the first use. Draw
 * works on a copy of the stored style and, depending on the filling, narrows the source or shrinks
 * the area.
 */
#include "engine/ui/TextureWidget.h"

#include "engine/draw/LoadedObjects.h"
#include "engine/draw/Material.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PictureSize.h"
#include "engine/draw/Texture.h"
#include "engine/draw/UiCanvas.h"
#include "engine/files/Resources.h"
#include "engine/object/Log.h"

namespace {
// Decoded when it is first drawn, because many pictures of a panel are never shown.
class PackagedPicture final : public Texture {
 public:
  PackagedPicture(std::string packed, const PictureSize& size)
      : Texture(size.width, size.height), file(std::move(packed)) {
    NoteLoaded(this);
  }
  unsigned Use() override {
    // The exchange empties the member, so the picture is decoded once and its packed bytes are
    // released.
    if (!file.empty()) SetPixels(Picture::Decode(std::exchange(file, {})));
    return Texture::Use();
  }

 private:
  std::string file;
};
}  // namespace

::Texture* TextureWidget::Texture() const { return texture; }
::Material* TextureWidget::Material() const { return style.material; }

void TextureWidget::SetTexture(::Texture* to) {
  if (to == static_cast<::Texture*>(texture)) return;
  texture = Ref<::Texture>(to);
  MarkLayout();
  MarkChanged();
}
void TextureWidget::SetPicture(const std::string& path) {
  std::string file = Resources::FindBytes(path, Resources::Kind::Picture).value_or("");
  const PictureSize size = ReadPictureSize(file);
  // A width of 0 means the size couldn't be read; the previous texture then stays.
  if (size.width == 0) return Log(LogLevel::Warning, "Can't read the picture " + path, "panels");
  SetTexture(New<PackagedPicture>(std::move(file), size));
}
void TextureWidget::SetMaterial(::Material* to) {
  style.material = Ref<::Material>(to);
  MarkChanged();
}
void TextureWidget::SetSource(const Rect& to) {
  style.source = to;
  MarkChanged();
}
void TextureWidget::SetCorners(const Corners& to) {
  style.corners = to;
  MarkChanged();
}
Vector2 TextureWidget::ContentSize(float /*atWidth*/) {
  // Only the visible part counts: half the width of a picture 200 wide gives 100.
  return texture ? Vector2(texture->Width(), texture->Height()) * style.source.Size() : Vector2(0);
}

void TextureWidget::Draw(UiCanvas& canvas) {
  Rect area = LocalRect();
  if (!texture) return;
  PictureStyle drawn = style;
  drawn.tint = Tint();
  if (filling == Filling::Cover) {
    const Vector2 shown = ContentSize(0) / glm::max(area.Size(), Vector2(1));  // pixels per unit
    // A 200 by 100 picture on a 100 by 100 widget has 2 and 1 pixels per unit. The smaller, 1,
    // gives a part of 0.5 by 1, so the middle half of the width is shown.
    const Vector2 part = Vector2(std::min(shown.x, shown.y)) / shown;
    drawn.source = Rect::Around(style.source.Center(), style.source.Size() * part);
  }
  if (filling == Filling::Contain) {
    const Vector2 size = ContentSize(0), fits = area.Size() / glm::max(size, Vector2(1));
    // The same picture fits 0.5 and 1 times; the smaller factor makes it 100 by 50, centred in the
    // widget.
    area = Rect::Around(area.Center(), size * std::min(fits.x, fits.y));
  }
  canvas.AddPicture(area, texture, drawn);
}
