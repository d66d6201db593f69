/*
 * Prepares text for layout in two steps: `ReadMarks` turns UTF-8 into characters with a colour for
 * each, and `Shape` turns characters into glyphs with HarfBuzz. HarfBuzz shapes one script,
 * direction and face at a time, so `NaturesOf` finds these for each character and `Shape` works
 * through runs in which they are equal. Glyphs come out in reading order even for right-to-left
 * runs, so lines can be broken before anything is reversed.
 */
#include "engine/draw/TextShaper.h"

#include <hb.h>

#include "engine/data/Text.h"
#include "engine/data/Utf8.h"
#include "engine/draw/Marks.h"

// Doubles each bracket, which `ReadMarks` turns back into one: "[FF0000]" becomes "[[FF0000]" and
// is shown as it was typed.
std::string WithoutMarks(std::string_view text) { return ReplaceAll(text, "[", "[["); }

MarkedText ReadMarks(std::string_view text, const Color& color, bool marks) {
  MarkedText read;
  Color current = color;
  const std::u32string all = FromUtf8(text);
  for (std::size_t i = 0; i < all.size(); ++i) {
    if (marks && all[i] == '[' && i + 1 < all.size() && all[i + 1] == '[') {
      ++i;
    } else if (marks && all[i] == '[' && i + 7 < all.size() && all[i + 7] == ']') {
      // If the six characters aren't a colour, the bracket is kept as ordinary text.
      if (const auto marked = Color::Parse(ToUtf8(std::u32string_view(all).substr(i + 1, 6)))) {
        // A mark leaves the opacity as it is, so faded text stays faded. Adding 7 moves to the
        // "]", which the loop then steps over.
        current = marked->WithAlpha(color.a);
        i += 7;
        continue;
      }
    }
    if (all[i] == '\r') continue;
    read.characters += all[i] == '\t' ? U' ' : all[i];
    read.colors.push_back(current);
  }
  return read;
}

namespace {
struct Nature {
  hb_script_t script = HB_SCRIPT_COMMON;
  bool toLeft = false;
  const FontFace* face = nullptr;
  bool operator==(const Nature&) const = default;
};

bool IsNeutral(hb_script_t script) {
  return script == HB_SCRIPT_COMMON || script == HB_SCRIPT_INHERITED || script == HB_SCRIPT_UNKNOWN;
}

// Spaces and marks go with the letters around them; digits always run to the right.
std::vector<Nature> NaturesOf(const std::u32string& characters, const Font& font) {
  std::vector<Nature> natures(characters.size());
  hb_unicode_funcs_t* unicode = hb_unicode_funcs_get_default();
  hb_script_t before = HB_SCRIPT_LATIN;
  std::size_t neutralSince = 0;
  // The extra turn at the end gives trailing spaces and punctuation the nature of the last letter.
  for (std::size_t i = 0; i <= characters.size(); ++i) {
    const bool atEnd = i == characters.size();
    const hb_script_t script = atEnd ? before : hb_unicode_script(unicode, characters[i]);
    const bool isDigit = !atEnd && characters[i] >= '0' && characters[i] <= '9';
    if (!atEnd && IsNeutral(script) && !isDigit) continue;
    const hb_script_t now = isDigit ? HB_SCRIPT_LATIN : script;
    const bool toLeft = hb_script_get_horizontal_direction(now) == HB_DIRECTION_RTL;
    const bool toLeftBefore = hb_script_get_horizontal_direction(before) == HB_DIRECTION_RTL;
    // Neutral characters take the script before them but run to the left only if both neighbours
    // do. A space between two Hebrew words runs to the left, one between a Hebrew word and "12" to
    // the right.
    for (; neutralSince < i; ++neutralSince) natures[neutralSince] = {before, toLeft && toLeftBefore};
    if (!atEnd) natures[i] = {now, toLeft};
    neutralSince = i + 1;
    before = now;
  }
  for (std::size_t i = 0; i < characters.size(); ++i) {
    const bool joins =
        i > 0 && hb_unicode_general_category(unicode, characters[i]) == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK;
    // A combining mark stays in the face of the character before it if possible; in another face
    // it would be a run of its own and couldn't be positioned on its letter.
    natures[i].face =
        joins && natures[i - 1].face->Has(characters[i]) ? natures[i - 1].face : &font.FaceFor(characters[i]);
  }
  return natures;
}
}  // namespace

std::vector<ShapedGlyph> Shape(const std::u32string& characters, const Font& font, bool joinLetters) {
  std::vector<ShapedGlyph> shaped;
  const std::vector<Nature> natures = NaturesOf(characters, font);
  const std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> buffer(hb_buffer_create(), hb_buffer_destroy);
  const hb_feature_t apart{HB_TAG('l', 'i', 'g', 'a'), 0, HB_FEATURE_GLOBAL_START, HB_FEATURE_GLOBAL_END};
  for (std::size_t start = 0, end = 0; start < characters.size(); start = end) {
    while (end < characters.size() && natures[end] == natures[start]) ++end;
    const Nature& nature = natures[start];
    hb_buffer_clear_contents(buffer.get());
    // HarfBuzz gets the whole text and a range, so it sees the letters around the run, and its
    // clusters are indices into the whole text.
    hb_buffer_add_utf32(buffer.get(), reinterpret_cast<const std::uint32_t*>(characters.data()), int(characters.size()),
                        unsigned(start), int(end - start));
    hb_buffer_set_script(buffer.get(), nature.script);
    hb_buffer_set_direction(buffer.get(), nature.toLeft ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
    hb_shape(nature.face->ForShaping(), buffer.get(), joinLetters ? nullptr : &apart, joinLetters ? 0 : 1);

    unsigned count = 0;
    const hb_glyph_info_t* info = hb_buffer_get_glyph_infos(buffer.get(), &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer.get(), &count);
    // Dividing by the units per em makes lengths independent of the font size.
    const float em = float(nature.face->UnitsPerEm());
    for (unsigned i = 0; i < count; ++i) {
      // HarfBuzz returns right-to-left runs from left to right as seen, so they are read backwards
      // here.
      const unsigned at = nature.toLeft ? count - 1 - i : i;
      shaped.push_back({nature.face, info[at].codepoint, float(places[at].x_advance) / em,
                        float(places[at].x_offset) / em, float(places[at].y_offset) / em, int(info[at].cluster),
                        nature.toLeft});
    }
  }
  return shaped;
}
