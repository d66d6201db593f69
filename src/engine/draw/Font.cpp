/*
 * Finds fonts by name, and faces for characters that a font lacks. Named goes through the table to
 * a file, whose face is loaded once and shared. FaceFor tries a list of other files until one has
 * the character, and Icon turns a glyph's name into text. Results stay in static maps whose
 * entries don't move, so returned references remain valid.
 */
#include "engine/draw/Font.h"

#include <hb.h>

#include "engine/data/Utf8.h"

namespace {
// The file is relative to a font folder, and the package serves only the error message.
struct Source {
  std::string_view name, file, package;
};
constexpr Source sources[] = {
    {"Sora SemiBold", "opentype/sora/Sora-SemiBold.otf", "fonts-sora"},
    {"Sora Bold", "opentype/sora/Sora-Bold.otf", "fonts-sora"},
    {"Inter Medium", "opentype/inter/Inter-Medium.otf", "fonts-inter"},
    {"Inter SemiBold", "opentype/inter/Inter-SemiBold.otf", "fonts-inter"},
    {"Inter Bold", "opentype/inter/Inter-Bold.otf", "fonts-inter"},
    {"Icons", "truetype/materialdesignicons-webfont/materialdesignicons-webfont.ttf",
     "fonts-materialdesignicons-webfont"},
};
const Source* FindSource(std::string_view name) {
  const auto* found =
      std::find_if(std::begin(sources), std::end(sources), [&](const Source& s) { return s.name == name; });
  return found == std::end(sources) ? nullptr : found;
}

// Faces stay open until the program ends: they never change.
const FontFace* FindFace(const std::string& file) {
  static std::map<std::string, std::unique_ptr<FontFace>> faces;
  // The entry is made before the search, so a missing file stays null and isn't looked for again,
  // even if it gets installed while the program runs.
  const auto [place, isNew] = faces.try_emplace(file);
  if (isNew) {
    if (const std::string path = FindFontFile(file); !path.empty()) place->second = std::make_unique<FontFace>(path);
  }
  return place->second.get();
}

// Font files that may have the character, the best one first.
std::vector<std::string> StandInsFor(char32_t character, bool bold) {
  const std::string weight = bold ? "-Bold" : "-Regular";
  const auto noto = [&](std::string_view script) {
    return "truetype/noto/NotoSans" + std::string(script) + weight + ".ttf";
  };
  // The order decides which face wins. A bold Thai letter tries Inter-SemiBold, NotoSans-Bold and
  // NotoSansThai-Bold before the broader fonts.
  std::vector<std::string> files{"opentype/inter/Inter-" + std::string(bold ? "SemiBold" : "Medium") + ".otf",
                                 noto("")};
  static const std::map<hb_script_t, std::string_view> scripts{
      {HB_SCRIPT_ARABIC, "Arabic"},         {HB_SCRIPT_ARMENIAN, "Armenian"}, {HB_SCRIPT_BENGALI, "Bengali"},
      {HB_SCRIPT_DEVANAGARI, "Devanagari"}, {HB_SCRIPT_ETHIOPIC, "Ethiopic"}, {HB_SCRIPT_GEORGIAN, "Georgian"},
      {HB_SCRIPT_GUJARATI, "Gujarati"},     {HB_SCRIPT_GURMUKHI, "Gurmukhi"}, {HB_SCRIPT_HEBREW, "Hebrew"},
      {HB_SCRIPT_KANNADA, "Kannada"},       {HB_SCRIPT_KHMER, "Khmer"},       {HB_SCRIPT_LAO, "Lao"},
      {HB_SCRIPT_MALAYALAM, "Malayalam"},   {HB_SCRIPT_MYANMAR, "Myanmar"},   {HB_SCRIPT_SINHALA, "Sinhala"},
      {HB_SCRIPT_TAMIL, "Tamil"},           {HB_SCRIPT_TELUGU, "Telugu"},     {HB_SCRIPT_THAI, "Thai"}};
  // HarfBuzz's Unicode data gives the script. One without an entry, such as Greek or Han, adds no
  // file of its own here.
  const auto script = scripts.find(hb_unicode_script(hb_unicode_funcs_get_default(), character));
  if (script != scripts.end()) files.push_back(noto(script->second));
  files.push_back("opentype/noto/NotoSansCJK" + weight + ".ttc");
  files.push_back("truetype/wqy/wqy-microhei.ttc");
  files.push_back("truetype/dejavu/DejaVuSans" + std::string(bold ? "-Bold.ttf" : ".ttf"));
  files.push_back("truetype/noto/NotoSansSymbols2-Regular.ttf");
  return files;
}
}  // namespace

bool Font::IsKnown(std::string_view name) { return FindSource(name); }

const Font& Font::Named(std::string_view name) {
  static std::map<std::string_view, Font> fonts;
  const Source* source = FindSource(name);
  if (!source) throw std::invalid_argument("there is no font \"" + std::string(name) + "\"");
  // The map's keys are views, so they must come from the constant table: the caller's `name` may
  // be gone after this call.
  const auto known = fonts.find(source->name);
  if (known != fonts.end()) return known->second;
  const FontFace* face = FindFace(std::string(source->file));
  if (!face) {
    throw std::runtime_error("the font \"" + std::string(name) + "\" is missing: install the package " +
                             std::string(source->package));
  }
  return fonts.emplace(source->name, Font(*face, name != "Inter Medium")).first->second;
}

const FontFace& Font::FaceFor(char32_t character) const {
  // ASCII always stays with the font's own face, which also spares ordinary text the search.
  if (character < 0x80 || face->Has(character)) return *face;
  static std::map<std::pair<char32_t, bool>, const FontFace*> standIns;
  const auto [place, isNew] = standIns.try_emplace({character, bold});
  if (isNew) {
    for (const std::string& file : StandInsFor(character, bold)) {
      const FontFace* other = FindFace(file);
      if (!other || !other->Has(character)) continue;
      place->second = other;
      break;
    }
  }
  return place->second ? *place->second : *face;
}

const std::string& Font::Icon(std::string_view name) {
  // std::less<> lets find compare a string_view without building a string first.
  static std::map<std::string, std::string, std::less<>> icons;
  const auto known = icons.find(name);
  if (known != icons.end()) return known->second;
  // This walks the font's character map, so the answer is kept, also the empty one for an unknown
  // name.
  const char32_t character = Named("Icons").Face().CharacterNamed(name);
  return icons.emplace(name, character ? ToUtf8(character) : std::string()).first->second;
}
