/*
 * Reads the theme file into named colours, text styles, looks, controls, shadows, motions and
 * pieces, and looks them up for templates. Now loads the theme on first use and passes its entries
 * to Read in file order, so an entry can refer only to those above it. Colours, texts, looks,
 * controls and surfaces have a variant for dark ("ink") and light ("chalk") ground, and FindOn
 * picks between them. The functions at the end scale styles to a node's unit and blend two box
 * styles.
 */
#include "engine/ui/templates/Theme.h"

#include <memory>

#include "engine/draw/Font.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/Attributes.h"
#include "engine/ui/templates/TemplateFile.h"

static ProcessWide<std::shared_ptr<const Theme>> currentTheme;

// The theme is already the current one while it is read, because its entries refer to earlier ones.
const Theme& Theme::Now() {
  if (!*currentTheme) {
    const std::shared_ptr<Theme> theme(new Theme);
    *currentTheme = theme;
    // Without a theme file the theme stays empty: lookups by name find nothing, and callers use
    // their defaults.
    if (const TemplateNode* file = TemplateFile::Find("theme")) {
      for (const TemplateNode& entry : file->children) theme->Read(entry);
    }
  }
  return **currentTheme;
}
Theme::Theme() = default;

// Prefers the variant for the asked surface and falls back to the other, so an entry written once
// serves both. The result points into the map's entry.
template <class Entries>
static auto FindOn(const Entries& entries, std::string_view name, bool onChalk) {
  const auto found = entries.find(name);
  using Value = std::remove_cvref_t<decltype(*found->second.ink)>;
  if (found == entries.end()) return static_cast<const Value*>(nullptr);
  const auto& first = onChalk ? found->second.chalk : found->second.ink;
  const auto& second = onChalk ? found->second.ink : found->second.chalk;
  return first ? &*first : second ? &*second : nullptr;
}

// Takes a name or a "#" colour, with an optional opacity in percent. "ink-600/50" is split into
// "ink-600" and 50; an alpha of 0.8 becomes 0.8 * 50 / 100 = 0.4. An unreadable percentage gives
// no colour at all.
std::optional<Color> Theme::FindColor(std::string_view name, bool onChalk) const {
  const std::size_t slash = name.find('/');
  const std::string_view plain = name.substr(0, slash);
  std::optional<Color> color = plain.starts_with('#') ? Color::Parse(plain) : std::nullopt;
  if (const Color* named = FindOn(colors, plain, onChalk)) color = *named;
  if (!color || slash == std::string_view::npos) return color;
  const auto percent = ReadNumber(name.substr(slash + 1));
  if (!percent) return std::nullopt;
  return color->WithAlpha(color->a * *percent / 100);
}
const TextStyle* Theme::FindText(std::string_view name, bool onChalk) const { return FindOn(texts, name, onChalk); }
const BoxStyle* Theme::FindLook(std::string_view name, bool onChalk) const { return FindOn(looks, name, onChalk); }
const ControlLook* Theme::FindControl(std::string_view name, bool onChalk) const {
  return FindOn(controls, name, onChalk);
}
const TemplateNode* Theme::FindMotion(std::string_view name) const {
  const auto found = motions.find(name);
  return found == motions.end() ? nullptr : &found->second;
}
const TemplateNode* Theme::FindPiece(std::string_view name) const {
  const auto found = pieces.find(name);
  return found == pieces.end() ? nullptr : &found->second;
}
// A look that states no surface lets the one around it show through.
bool Theme::SurfaceOf(std::string_view look, bool onChalk) const {
  const bool* light = FindOn(surfaces, look, onChalk);
  return light ? *light : onChalk;
}

void Theme::Read(const TemplateNode& entry) {
  Attributes read(entry);
  const std::string name = read.Text("name");
  // Writes only the variant named by "on", so a second entry with the same name can add the other
  // one.
  const auto put = [&](auto& entries, auto value) {
    auto& both = entries[name];
    (read.Text("on") == "chalk" ? both.chalk : both.ink) = std::move(value);
  };
  if (entry.element == "color") {
    // A colour may be defined by an earlier one, whose dark variant is preferred.
    const auto value = FindColor(read.Text("value"), false);
    if (!value) return read.ReportUnreadable("value", read.Text("value"));
    put(colors, *value);
  } else if (entry.element == "text") {
    ReadText(entry);
  } else if (entry.element == "look") {
    // A copy, because its surface must be set before ReadShape looks up colours for it.
    TemplateNode shape = entry;
    shape.chalk = read.Text("on") == "chalk";
    Attributes of(shape);
    BoxStyle style;
    ReadShape(of, style);
    put(looks, style);
    // Kept apart from the style: the expansion of pieces asks for it to learn what the children of
    // such an element lie on.
    if (read.Has("surface")) put(surfaces, read.Text("surface") == "chalk");
  } else if (entry.element == "control") {
    ReadControl(entry);
  } else if (entry.element == "shadow") {
    shadows[name] = entry;
  } else if (entry.element == "motion") {
    motions[name] = entry;
  } else if (entry.element == "piece" && !entry.children.empty()) {
    // Only the first child is kept, as a piece has one outermost element.
    pieces[name] = entry.children.front();
  } else {
    ReportTemplateFault(entry, "a theme has no <" + entry.element + ">");
  }
}

void Theme::ReadText(const TemplateNode& entry) {
  Attributes read(entry);
  TextStyle style;
  const std::string font = read.Text("font", "Inter Medium");
  if (Font::IsKnown(font)) {
    style.font = &Font::Named(font);
  } else {
    read.ReportUnreadable("font", font);
  }
  style.size = read.Number("size", 22);
  style.lineHeight = read.Number("line");
  style.letterSpacing = read.Number("spacing");
  style.outline = read.Number("outline");
  style.outlineColor = FindColor("ink-950").value_or(colors::Black);
  // The theme gives a shadow's drop as a positive number downwards, while the offset's y points
  // up: a drop of 2 becomes (0, -2).
  float drop = 0;
  ReadShadow(read, drop, style.shadowBlur, style.shadowColor);
  style.shadowOffset = {0, -drop};
  const std::string color = read.Text("color", "text");
  auto& both = texts[read.Text("name")];
  // One entry fills both variants. They differ only in the colour, which is looked up for each
  // surface.
  for (const bool onChalk : {false, true}) {
    const auto found = FindColor(color, onChalk);
    if (!found) read.ReportUnreadable("color", color);
    style.color = found.value_or(colors::White);
    (onChalk ? both.chalk : both.ink) = style;
  }
  read.ReportUnknown();
}

// Changes only what the attributes give and leaves the rest of `style` alone. It therefore serves
// for a new look, for a control's state on top of the shared box, and for an element's changes to
// a look.
void Theme::ReadShape(Attributes& read, BoxStyle& style) const {
  const auto color = [&](std::string_view name, const std::string& text) {
    const auto found = FindColor(text, read.node.chalk);
    if (!found) read.ReportUnreadable(name, text);
    return found.value_or(colors::None);
  };
  const auto length = [&](std::string_view name, const std::string& text) {
    const auto found = ReadNumber(text);
    if (!found) read.ReportUnreadable(name, text);
    return found.value_or(0);
  };
  // "2 ink-600"
  const auto edge = [&](std::string_view name, float& width, ::Color& paint) {
    const auto words = read.Words(name);
    if (words.empty()) return;
    // A width alone keeps the colour that the style has.
    width = length(name, words[0]);
    if (words.size() > 1) paint = color(name, words[1]);
  };

  if (const auto words = read.Words("fill"); !words.empty()) {  // one colour, or the first and last of a gradient
    // With one word the index is min(1, 0) = 0, so both ends get the same colour. With two it is
    // 1.
    style.fill = Fill(color("fill", words[0]), color("fill", words[std::min<std::size_t>(1, words.size() - 1)]));
    // Any third word turns the gradient to the right; its text isn't looked at.
    if (words.size() > 2) style.fill.direction = Fill::Direction::Right;
  }
  if (const auto words = read.Words("corners"); words.size() == 4) {
    style.corners = {length("corners", words[0]), length("corners", words[1]), length("corners", words[2]),
                     length("corners", words[3])};
  } else if (!words.empty()) {
    style.corners = length("corners", words[0]);
  }
  edge("line", style.line, style.lineColor);
  edge("lip", style.lip, style.lipColor);
  ReadShadow(read, style.shadowDrop, style.shadowBlur, style.shadowColor);
}

// Without a "shadow" attribute, or with an unknown name, the three outputs keep their values, so
// callers set them beforehand.
void Theme::ReadShadow(Attributes& read, float& drop, float& blur, Color& paint) const {
  const std::string name = read.Text("shadow");
  if (name.empty()) return;
  const auto shadow = shadows.find(name);
  if (shadow == shadows.end()) return read.ReportUnreadable("shadow", name);
  Attributes of(shadow->second);
  drop = of.Number("drop");
  blur = of.Number("blur");
  paint = of.FindColor("color").value_or(colors::Black);
}

void Theme::ReadControl(const TemplateNode& entry) {
  Attributes read(entry);
  const bool onChalk = read.Text("on") == "chalk";
  ControlLook look;
  look.press = read.Number("press");
  // The base of each state's box: no fill, and the corners given on the control itself.
  BoxStyle first;
  first.fill = colors::None;
  first.corners = read.Number("corners");

  // A name's index is used as the state's index in `faces`, so the order must match that of
  // ControlLook.
  static constexpr std::array<std::string_view, ControlLook::Count> names{"normal", "hover", "pressed", "disabled",
                                                                          "on"};
  std::array<bool, ControlLook::Count> given{};
  for (TemplateNode entryOf : entry.children) {
    entryOf.chalk = onChalk;
    Attributes of(entryOf);
    // An unknown name is found at the end, which is the index Count.
    const auto state = std::size_t(std::ranges::find(names, entryOf.element) - names.begin());
    if (state == ControlLook::Count) {
      ReportTemplateFault(entryOf, "a control has no state \"" + entryOf.element + "\"");
      continue;
    }
    ControlLook::Face& face = look.faces[state];
    // Starts from the shared box, not from the normal state: a state that is given must state its
    // fill and line itself.
    face.box = first;
    ReadShape(of, face.box);
    // The state's own text colour, else the theme's for this surface, else white.
    face.text = of.FindColor("text").value_or(FindColor("text", onChalk).value_or(colors::White));
    given[state] = true;
    of.ReportUnknown();
  }
  // Done after the loop, as "normal" may be written last. With only "normal" and "pressed" given,
  // hover, disabled and on look like normal.
  for (std::size_t state = 1; state < ControlLook::Count; ++state) {
    if (!given[state]) look.faces[state] = look.faces[ControlLook::Normal];
  }
  auto& both = controls[read.Text("name")];
  (onChalk ? both.chalk : both.ink) = look;
  // Controls share the map of surfaces with looks, so a control and a look with the same name and
  // variant overwrite each other's surface.
  if (read.Has("surface")) {
    auto& surface = surfaces[read.Text("name")];
    (onChalk ? surface.chalk : surface.ink) = read.Text("surface") == "chalk";
  }
}

// Scales lengths only; colours stay. A length that is added to BoxStyle must be added to this list
// as well.
BoxStyle Scaled(BoxStyle style, float unit) {
  if (unit == 1) return style;
  for (float* length :
       {&style.corners.topLeft, &style.corners.topRight, &style.corners.bottomRight, &style.corners.bottomLeft,
        &style.line, &style.lip, &style.shadowDrop, &style.shadowBlur, &style.ring, &style.ringGap}) {
    *length *= unit;
  }
  return style;
}
TextStyle Scaled(TextStyle style, float unit) {
  if (unit == 1) return style;
  // The size is rounded to a whole number, 15 * 1.5 = 22.5 to 23, while the other lengths keep
  // their fractions.
  style.size = std::round(style.size * unit);
  style.lineHeight *= unit;
  style.letterSpacing *= unit;
  style.outline *= unit;
  style.shadowOffset *= unit;
  style.shadowBlur *= unit;
  return style;
}
ControlLook Scaled(ControlLook look, float unit) {
  // A face's text colour has no length, so only its box is scaled.
  for (ControlLook::Face& face : look.faces) face.box = Scaled(face.box, unit);
  look.press *= unit;
  return look;
}

BoxStyle Mix(const BoxStyle& from, const BoxStyle& to, float amount) {
  // What isn't mixed below, such as the corners and the gradient's direction, comes from `to` at
  // once, whatever the amount.
  BoxStyle mixed = to;
  const auto mix = [&](float BoxStyle::* length) { mixed.*length = glm::mix(from.*length, to.*length, amount); };
  for (const auto length : {&BoxStyle::line, &BoxStyle::lip, &BoxStyle::shadowDrop, &BoxStyle::shadowBlur}) mix(length);
  mixed.fill.from = Mix(from.fill.from, to.fill.from, amount);
  mixed.fill.to = Mix(from.fill.to, to.fill.to, amount);
  mixed.lineColor = Mix(from.lineColor, to.lineColor, amount);
  // A side without a lip borrows the other's colour. From no lip to one of 4, halfway gives a lip
  // of 2 in the final colour, not in a blend with a colour that was never visible.
  mixed.lipColor = Mix(from.lip > 0 ? from.lipColor : to.lipColor, to.lip > 0 ? to.lipColor : from.lipColor, amount);
  mixed.shadowColor = Mix(from.shadowColor, to.shadowColor, amount);
  return mixed;
}
