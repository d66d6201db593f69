/*
 * Turns marked text into lines of placed glyphs. The constructor strips the marks, shapes the
 * whole text once, breaks the glyphs into lines, again at smaller sizes if asked to, and then
 * places them. Shaped lengths are ems, so another size needs new line breaks but no new shaping.
 * `Break` stores indices into the shaped source in `lines`, and `Place` replaces them with indices
 * into `glyphs`, so it has to come last. The caret functions read these placed lines.
 */
#include "engine/draw/TextLayout.h"

#include "engine/data/Utf8.h"
#include "engine/draw/TextShaper.h"

static bool IsSpace(char32_t c) { return c == ' ' || c == 0x3000 || (c >= 0x2000 && c <= 0x200b && c != 0x2007); }
// Advances are summed as floats; the 0.01 keeps text that exactly fills the room on its line.
static bool IsTooWide(float width, const TextRoom& room) { return room.width > 0 && width > room.width + 0.01f; }
static bool IsIdeograph(char32_t c) {  // including kana and hangul; a line may break between any two
  return (c >= 0x2e80 && c < 0xa000) || (c >= 0xac00 && c < 0xd7a4) || (c >= 0xf900 && c < 0xfb00) ||
         (c >= 0xff00 && c < 0xfff0) || (c >= 0x20000 && c < 0x40000);
}
static bool MayBreakBetween(char32_t before, char32_t after) {
  // Spaces stay at the end of the line before the break, where `Break` leaves them out of the
  // line's width.
  if (IsSpace(after) || after == '\n') return false;
  const bool isNumber = after >= '0' && after <= '9';  // "-4" and "18/40" stay whole
  // "and/or" may break after the slash because no digit follows. The dashes 0x2013 and 0x2014
  // allow a break even before a digit.
  return IsSpace(before) || (!isNumber && (before == '-' || before == '/')) || before == 0x2013 || before == 0x2014 ||
         (IsIdeograph(before) && after > 0x2fff && after != 0x3001 && after != 0x3002) ||
         (IsIdeograph(after) && before > 0x7f);
}

struct TextLayout::Source {
  std::u32string characters;
  std::vector<Color> colors;
  std::vector<ShapedGlyph> glyphs;
  // An index one past the last glyph gives the length of the text, so the end of the last line can
  // be looked up like any other.
  int CharacterIndex(int glyph) const {
    return glyph < int(glyphs.size()) ? glyphs[std::size_t(glyph)].character : int(characters.size());
  }
  char32_t CharacterOf(int glyph) const { return characters[std::size_t(glyphs[std::size_t(glyph)].character)]; }
};

TextLayout::TextLayout(std::string_view text, const TextStyle& wanted, const TextRoom& room) : style(wanted) {
  if (!style.font) style.font = &Font::Named("Inter Medium");
  MarkedText marked = ReadMarks(text, style.color, style.marks);
  Source source{std::move(marked.characters), std::move(marked.colors), {}};
  source.colors.push_back(style.color);  // for the ellipsis of cut text
  // With letter spacing, ligatures are turned off, since the space couldn't go between letters
  // that share a glyph.
  source.glyphs = Shape(source.characters, *style.font, style.letterSpacing == 0);

  Break(source, room);
  // A word broken in the middle counts as too long even if all lines fit. The size falls by 1 but
  // stops at `leastSize`, which ends the loop: 20.5 with a least size of 18 tries 19.5, 18.5 and
  // 18. Line height and spacing keep their proportion to the size.
  while (room.fit == TextRoom::Fit::Shrink && (cut || brokeWord) && style.size > room.leastSize) {
    const float smaller = std::max(style.size - 1, room.leastSize);
    if (style.lineHeight > 0) style.lineHeight *= smaller / style.size;
    style.letterSpacing *= smaller / style.size;
    style.size = smaller;
    Break(source, room);
  }
  Place(source, room);
}

float TextLayout::LineHeight() const {
  return style.lineHeight > 0 ? style.lineHeight : style.font->Face().LineHeight() * style.size;
}

// Fills `lines`. The last line that fits isn't wrapped, so that as much text as possible is shown before the cut.
void TextLayout::Break(const Source& source, const TextRoom& room) {
  lines.clear();
  cut = brokeWord = false;
  int limit = room.lines > 0 ? room.lines : std::numeric_limits<int>::max();
  if (room.height > 0 && room.fit != TextRoom::Fit::Grow) {
    // Half a unit of tolerance lets a height of 59.6 hold three lines of 20: int(60.1 / 20) = 3.
    // One line is kept however low the room is.
    limit = std::clamp(int((room.height + 0.5f) / LineHeight()), 1, limit);
  }
  const int count = int(source.glyphs.size());
  // Each pass adds one line, also for empty text and after a final newline, so `Place` can rely on
  // `lines.back()`.
  for (int first = 0;;) {
    const bool isLast = int(lines.size()) + 1 == limit;
    Line line{first, first};
    int next = first, breakAt = -1;
    float width = 0, widthAtBreak = 0;
    for (; next < count && source.CharacterOf(next) != '\n'; ++next) {
      const char32_t character = source.CharacterOf(next);
      if (next > first && MayBreakBetween(source.CharacterOf(next - 1), character)) {
        breakAt = next;
        widthAtBreak = line.width;
      }
      width += source.glyphs[std::size_t(next)].advance * style.size + style.letterSpacing;
      // A space counts once something follows it. At the end of a line it neither causes a wrap
      // nor shifts centred or right-aligned text.
      if (IsSpace(character)) continue;
      // The first glyph is accepted even if it is too wide; otherwise a narrow room would produce
      // empty lines forever.
      if (!isLast && next > first && IsTooWide(width, room)) break;
      line.width = width;
    }
    const bool wraps = next < count && source.CharacterOf(next) != '\n';
    // With advances of 10 and a room of 60, "ab cdef" gets too wide at "f". The line goes back to
    // the break before "c" and has width 20, without the space. If there is no such break, the
    // word is split at `next`.
    if (wraps && breakAt >= 0) {
      next = breakAt;
      line.width = widthAtBreak;
    }
    brokeWord |= wraps && breakAt < 0;
    line.end = next;
    line.character = source.CharacterIndex(first);
    line.endCharacter = source.CharacterIndex(next);
    lines.push_back(line);
    // The last line isn't stopped by its width, so glyphs left over mean that a newline follows.
    cut = isLast && (next < count || IsTooWide(line.width, room));
    if (isLast || next >= count) return;
    first = wraps ? next : next + 1;
  }
}

// Removes glyphs until the rest and a "…" fit.
void TextLayout::Shorten(Line& line, std::vector<ShapedGlyph>& row, float room) const {
  const auto widthOf = [this](const ShapedGlyph& glyph) { return glyph.advance * style.size + style.letterSpacing; };
  std::vector<ShapedGlyph> dots = Shape(U"\u2026", *style.font);
  line.width = 0;
  for (const ShapedGlyph& glyph : row) line.width += widthOf(glyph);
  for (const ShapedGlyph& dot : dots) line.width += widthOf(dot);
  // `endCharacter` moves back with each glyph removed, so `shown` and the caret functions agree
  // with what is visible. Without a width limit, nothing is removed and the dots are just added.
  while (!row.empty() && room > 0 && line.width > room) {
    line.width -= widthOf(row.back());
    line.endCharacter = row.back().character;
    row.pop_back();
  }
  for (ShapedGlyph& dot : dots) {
    dot.character = line.endCharacter;
    row.push_back(dot);
  }
}

void TextLayout::Place(const Source& source, const TextRoom& room) {
  const FontFace& face = style.font->Face();
  const float lineHeight = LineHeight();
  // Rounded to whole units, so that neighbouring labels share a baseline.
  float baseline =
      -std::floor((lineHeight + std::round(face.Ascent() * style.size) - std::round(face.Descent() * style.size)) / 2);
  float widest = 0;
  for (const Line& line : lines) widest = std::max(widest, line.width);
  const float width = room.width > 0 ? room.width : widest;

  for (Line& line : lines) {
    std::vector<ShapedGlyph> row(source.glyphs.begin() + line.first, source.glyphs.begin() + line.end);
    const bool isCut = cut && &line == &lines.back();
    // Must come before the reversal, because it removes glyphs from the end in reading order.
    if (isCut) Shorten(line, row, room.width);
    // Reverses the parts in right-to-left scripts.
    for (auto from = row.begin(); from != row.end();) {
      const auto to = std::find_if(from, row.end(), [&](const auto& glyph) { return glyph.toLeft != from->toLeft; });
      if (from->toLeft) std::reverse(from, to);
      from = to;
    }
    const float free = width - line.width;
    line.left = room.align == TextRoom::Align::Left ? 0 : room.align == TextRoom::Align::Right ? free : free / 2;
    line.first = int(glyphs.size());
    float x = line.left;
    for (const ShapedGlyph& glyph : row) {
      const float advance = glyph.advance * style.size + style.letterSpacing;
      // `colors` has one entry more than there are characters, so an index just past the text
      // finds the style's colour.
      const auto color = std::min(std::size_t(glyph.character), source.colors.size() - 1);
      glyphs.push_back({glyph.face,
                        glyph.index,
                        {x + glyph.left * style.size, baseline + glyph.up * style.size},
                        advance,
                        glyph.character,
                        source.colors[color]});
      x += advance;
    }
    line.end = int(glyphs.size());
    // Taken from the characters, not the glyphs, as one glyph can stand for several characters and
    // the row may be reversed.
    std::u32string text =
        source.characters.substr(std::size_t(line.character), std::size_t(line.endCharacter - line.character));
    while (!text.empty() && IsSpace(text.back())) text.pop_back();
    shown += (&line == &lines.front() ? "" : "\n") + ToUtf8(text) + (isCut ? "\u2026" : "");
    size.x = std::max(size.x, line.width);
    baseline -= lineHeight;
  }
  size.y = float(lines.size()) * lineHeight;
}

Vector2 TextLayout::CaretAt(int character) const {
  const float lineHeight = LineHeight();
  // Searching from the last line puts an index at a wrap at the start of the later line, not at
  // the end of the earlier one.
  for (std::size_t i = lines.size(); i-- > 0;) {
    const Line& line = lines[i];
    if (character < line.character && i > 0) continue;
    for (int at = line.first; at < line.end; ++at) {
      const Glyph& glyph = glyphs[std::size_t(at)];
      // An index inside a ligature has no glyph of its own and gets the place of the next glyph.
      if (glyph.character >= character) return {glyph.place.x, -float(i) * lineHeight};
    }
    const float right = line.end > line.first
                            ? glyphs[std::size_t(line.end) - 1].place.x + glyphs[std::size_t(line.end) - 1].advance
                            : line.left;
    return {right, -float(i) * lineHeight};
  }
  return {0, 0};
}

int TextLayout::CharacterAt(const Vector2& point) const {
  // A layout made without text has no lines and no font to take a line height from.
  if (lines.empty()) return 0;
  const int row = std::clamp(int(-point.y / LineHeight()), 0, int(lines.size()) - 1);
  const Line& line = lines[std::size_t(row)];
  for (int at = line.first; at < line.end; ++at) {
    const Glyph& glyph = glyphs[std::size_t(at)];
    // The left half of a glyph gives the caret before it, the right half the one after it.
    if (point.x < glyph.place.x + glyph.advance / 2) return glyph.character;
  }
  return line.endCharacter;
}
