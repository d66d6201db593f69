/*
 * Draws a widget as a shape, as part of an atlas picture or as an icon's glyph. Draw takes the
 * first that applies: the box set by code, then the atlas entry's icon, look or picture, while a
 * name without an entry goes to the icon font. The setters only store their value and mark the
 * widget as changed; a new name or atlas marks the layout too, because ContentSize depends on
 * them.
 */
#include "engine/ui/Sprite.h"

#include <set>

#include "engine/draw/Font.h"
#include "engine/draw/Texture.h"
#include "engine/draw/UiCanvas.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/SpriteAtlas.h"
#include "engine/ui/templates/Theme.h"

static ProcessWide<std::set<std::string>> unknownNames;

void Sprite::SetName(std::string to) {
  if (to == name) return;
  name = std::move(to);
  MarkLayout();
  MarkChanged();
}
void Sprite::SetAtlas(std::string path) {
  if (path == atlas) return;
  atlas = std::move(path);
  MarkLayout();
  MarkChanged();
}

void Sprite::SetMirrored(bool to) {
  isMirrored = to;
  MarkChanged();
}

// Leaves out the alpha, so fading a widget doesn't count as giving it another colour.
static bool IsSameTint(const Color& one, const Color& other) { return one.WithAlpha(1) == other.WithAlpha(1); }
void Sprite::SetBox(const BoxStyle& style) {
  // These three are read before the old box is replaced. A colour set by code and the ring outlive
  // a change of style, while an untouched colour follows the new fill and keeps its alpha.
  const bool tinted = box && !IsSameTint(Color(), boxColor);
  const float ring = box ? box->ring : 0;
  const ::Color ringColor = box ? box->ringColor : ::Color();
  box = style;
  box->ring = ring;
  box->ringColor = ringColor;
  boxColor = style.fill.to;
  if (!tinted) SetColor(boxColor.WithAlpha(Alpha()));
  MarkChanged();
}
void Sprite::SetRing(float width, const ::Color& ringColor) {
  if (!box) return;
  box->ring = width;
  box->ringColor = ringColor;
  MarkChanged();
}

void Sprite::SetDrawing(Kind to) {
  kind = to;
  MarkChanged();
}

// An empty name gives null without opening an atlas, and an empty path means the common atlas.
static const SpriteAtlas::Entry* FindEntry(const std::string& atlas, const std::string& name) {
  return name.empty() ? nullptr : SpriteAtlas::Open(atlas.empty() ? SpriteAtlas::common : atlas).Find(name);
}

Vector2 Sprite::ContentSize(float /*atWidth*/) {
  const auto* entry = FindEntry(atlas, name);
  // Only pictures have a size of their own; icons and looks report zero.
  return entry && entry->picture ? entry->Size() : Vector2(0);
}

void Sprite::Draw(UiCanvas& canvas) {
  if (box) return DrawBox(canvas, *box);
  if (name.empty()) return;
  const auto* entry = FindEntry(atlas, name);
  if (!entry) return DrawIcon(canvas, name, Tint());
  if (!entry->icon.empty()) return DrawIcon(canvas, entry->icon, entry->color * Tint());
  if (!entry->look.empty()) {
    const BoxStyle* look = Theme::Now().FindLook(entry->look, false);
    if (look) DrawBox(canvas, *look);
    return;
  }
  if (!entry->picture) return;

  const Vector2 picture(entry->picture->Width(), entry->picture->Height());
  PictureStyle style;
  style.tint = Tint();
  // From pixels to shares of the picture: 64 to 128 in one 256 wide becomes 0.25 to 0.5.
  style.source = {entry->area.min / picture, entry->area.max / picture};
  if (isMirrored) std::swap(style.source.min.x, style.source.max.x);
  if (kind == Kind::Sliced) {
    style.mode = PictureStyle::Mode::Sliced;
    style.left = entry->left, style.bottom = entry->bottom, style.right = entry->right, style.top = entry->top;
  }
  if (kind == Kind::Tiled) style.mode = PictureStyle::Mode::Tiled;
  Rect area = LocalRect();
  // Widget units per pixel of the sprite, padding included. A sprite 50 wide in a widget 100 wide
  // gives 2, so a padding of 5 insets the picture by 10. The lower limit of 1 prevents a division
  // by zero.
  const Vector2 unit = area.Size() / glm::max(entry->Size(), Vector2(1));
  area.min += entry->padding.min * unit;
  area.max -= entry->padding.max * unit;
  canvas.AddPicture(area, entry->picture, style);
}

void Sprite::DrawIcon(UiCanvas& canvas, const std::string& icon, const ::Color& tint) const {
  const std::string glyph = Font::Icon(icon);
  if (glyph.empty()) {
    // The insertion succeeds only the first time, so redrawing doesn't repeat the warning.
    if (unknownNames->insert(icon).second) Log(LogLevel::Warning, "There is no sprite named " + icon, "panels");
    return;
  }
  TextStyle style;
  style.font = &Font::Named("Icons");
  style.size = float(std::min(Width(), Height()));
  style.color = tint;
  const TextLayout text(glyph, style);
  const Vector2 middle = LocalRect().Center();
  // Text is placed by its upper left corner with y up, hence minus half the width and plus half
  // the height.
  canvas.AddText(text, {middle.x - text.Size().x / 2, middle.y + text.Size().y / 2});
}

// The style is a copy, so recolouring it leaves the stored box and the theme's look as they are.
void Sprite::DrawBox(UiCanvas& canvas, BoxStyle style) const {
  if (!IsSameTint(Color(), boxColor)) {  // code has set a colour; a gradient stays a gradient
    const bool shaded = !(style.fill.from == style.fill.to);
    style.fill.from = shaded ? Mix(Tint(), colors::White, 0.18f) : Tint();
    style.fill.to = Tint();
  }
  canvas.AddBox(LocalRect(), style);
}
