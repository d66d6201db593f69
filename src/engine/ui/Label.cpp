#include "engine/ui/Label.h"

#include "engine/draw/UiCanvas.h"
#include "engine/ui/layout/Yielding.h"

void Label::Change() {
  shownFor.reset();
  naturalFor = -1;
  MarkLayout();
  MarkChanged();
}

void Label::SetText(std::string to) {
  if (to == text) return;
  text = std::move(to);
  Change();
}
void Label::SetFontSize(int units) {
  if (style.lineHeight > 0) style.lineHeight *= float(units) / style.size;
  style.size = float(units);
  Change();
}
void Label::SetLineLimit(int lines) {
  room.lines = lines;
  Change();
}
void Label::SetAlignment(Align to) {
  room.align = to;
  Change();
}
void Label::SetVerticalAlignment(float at) {
  verticalAt = at;
  Change();
}
void Label::SetFitting(Fit to) {
  room.fit = to;
  Change();
}
void Label::SetStruck(bool on) {
  struck = on;
  MarkChanged();
}
void Label::SetStyle(const TextStyle& to, float leastSize) {
  style = to;
  room.leastSize = std::min(leastSize, to.size);
  SetColor(to.color.WithAlpha(to.color.a * Alpha()));
  Change();
}

// A single line that grows with its text ignores the available width.
static bool GrowsSideways(const TextRoom& room) { return room.fit == TextRoom::Fit::Grow && room.lines == 1; }

Vector2 Label::ContentSize(float atWidth) {
  if (GrowsSideways(room)) atWidth = 0;
  if (naturalFor != atWidth) {
    const TextLayout all(text, style, {.width = atWidth, .lines = room.lines});
    natural = all.Size();
    if (all.IsCut() && atWidth > 0) natural.x = atWidth;  // it may fit there in a smaller font size
    naturalFor = atWidth;
  }
  return glm::ceil(natural);
}

const TextLayout& Label::Shown() {
  const Vector2 box(Width(), Height());
  if (shownFor == box) return shown;
  TextRoom full = room;
  full.width = GrowsSideways(room) ? std::max(box.x, ContentSize(0).x) : box.x;
  full.height = room.fit == Fit::Grow ? 0 : box.y + 1;  // tolerance, as the box was measured for this text
  TextStyle white = style;
  white.color = colors::White;  // the widget's colour is applied when drawing
  shown = TextLayout(text, white, full);
  shownFor = box;
  return shown;
}
float Label::TopOfText() {
  const Rect box = LocalRect();
  return box.max.y - std::max(0.0f, box.Height() - Shown().Size().y) * (1 - verticalAt);
}

// Draws one stroke per line of text, at half the height of a digit.
static void StrikeThrough(UiCanvas& canvas, const TextLayout& text, const Vector2& topLeft, const Color& color) {
  const float size = text.Style().size, thickness = std::max(2.0f, std::round(size / 12));
  const auto& glyphs = text.Glyphs();
  for (auto first = glyphs.begin(); first != glyphs.end();) {
    const auto end =
        std::find_if(first, glyphs.end(), [&](const auto& next) { return next.place.y != first->place.y; });
    const auto& last = *std::prev(end);
    const Vector2 from = topLeft + first->place + Vector2(0, size * 0.35f - thickness / 2);
    canvas.AddBox({from, {topLeft.x + last.place.x + last.advance, from.y + thickness}}, {.fill = color});
    first = end;
  }
}

void Label::Draw(UiCanvas& canvas) {
  if (text.empty() || Yielding::IsCutTooShort(*this)) return;
  const float top = TopOfText();
  canvas.AddText(shown, {LocalRect().min.x, top}, Tint());
  if (struck) StrikeThrough(canvas, shown, {LocalRect().min.x, top}, Tint());
}
