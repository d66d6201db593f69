/*
 * Translates finished replies by scanning their markup for quoted attribute values and texts
 * between tags, and replacing those that a table of texts knows. The constructor fills one such
 * table per language from the file. `For` looks each piece up there, first as a whole text and
 * then by the patterns with a gap. Pieces that aren't known, and replies in a language without a
 * table, stay as they were.
 */
#include "world/Translation.h"

#include <pugixml.hpp>

#include "common/Definitions.h"
#include "common/Text.h"
#include "world/World.h"

namespace localserver {

namespace {

constexpr std::string_view kAnything = "{}";

std::pair<std::string, std::string> Around(const std::string& text, std::size_t gap) {
  return {text.substr(0, gap), text.substr(gap + kAnything.size())};
}

}  // namespace

void Translation::Language::Add(const std::string& english, const std::string& translated) {
  // A pattern needs the gap in both languages. If either lacks it, the pair is kept as a plain
  // text that must match as a whole.
  const auto gap = english.find(kAnything), translatedGap = translated.find(kAnything);
  if (gap == english.npos || translatedGap == translated.npos) {
    texts[english] = translated;
  } else {
    const auto [before, after] = Around(english, gap);
    const auto [translatedBefore, translatedAfter] = Around(translated, translatedGap);
    patterns.push_back({before, after, translatedBefore, translatedAfter});
  }
}

std::string Translation::Language::Translate(const std::string& english) const {
  if (const auto text = texts.find(english); text != texts.end()) return text->second;
  for (const auto& [before, after, translatedBefore, translatedAfter] : patterns) {
    const std::size_t around = before.size() + after.size();
    // The gap must hold at least one character, which also keeps `before` and `after` from
    // overlapping. With "Your final place: {}." and "Your final place: 3.", 19 of 20 characters
    // are fixed, so the gap is "3".
    if (english.size() <= around || !english.starts_with(before) || !english.ends_with(after)) continue;
    return translatedBefore + english.substr(before.size(), english.size() - around) + translatedAfter;
  }
  return "";
}

Translation::Translation(const std::filesystem::path& file) {
  const auto& document = Definitions(file);
  for (const auto text : document.child("texts").children("text")) {
    // Both texts pass through `Escaped` because `For` compares and inserts raw markup, without
    // parsing the reply.
    const std::string english = Escaped(text.attribute("en").value());
    for (const auto translated : text.children()) {
      languages[translated.name()].Add(english, Escaped(translated.child_value()));
    }
  }
}

std::string Translation::LanguageOf(const Player& player) {
  static constexpr const char* codes[] = {"en", "en", "fr", "es", "de"};  // by the numbers that profiles use
  const auto number = player.profile.first_child().attribute("LanguageId").as_uint();
  return number < std::size(codes) ? codes[number] : "en";
}

std::string Translation::For(const Player& player, const std::string& reply) const {
  return For(LanguageOf(player), reply);
}

std::string Translation::For(const std::string& code, const std::string& reply) const {
  const auto language = languages.find(code);
  if (language == languages.end()) return reply;

  std::string translated;
  std::size_t copied = 0;
  for (auto begin = reply.find_first_of(">\""); begin != reply.npos;) {
    const bool isQuoted = reply[begin] == '"';
    // A quoted piece ends at the next quote, other text at the next tag. A reply that breaks off
    // inside a piece ends it.
    const auto end = std::min(reply.find(isQuoted ? '"' : '<', begin + 1), reply.size());
    const std::string text = language->second.Translate(reply.substr(begin + 1, end - begin - 1));
    if (!text.empty()) {
      // Copies the untouched stretch up to and including the opening mark, then the translation.
      // The closing mark stays for the next stretch.
      translated.append(reply, copied, begin + 1 - copied).append(text);
      copied = end;
    }
    // After an attribute the search begins behind its closing quote, which would otherwise be
    // taken for an opening one.
    begin = reply.find_first_of(">\"", end + isQuoted);
  }
  return translated.append(reply, copied);
}

}  // namespace localserver
