/*
 * Puts the English texts of finished replies into the player's language. The constructor builds a
 * table for each language, keyed by the English text as it is escaped in XML. For looks up
 * whatever stands between a '>' and the next '<', and Sentence wraps a lone sentence in these two
 * signs to use the same search.
 */
#include "store/Translation.h"

#include <pugixml.hpp>

#include "common/Definitions.h"

// Between two tags these three are written as entities.
static std::string Escaped(const std::string& text) {
  std::string escaped;
  for (const char c : text) escaped += c == '&' ? "&amp;" : c == '<' ? "&lt;" : c == '>' ? "&gt;" : std::string(1, c);
  return escaped;
}

Translation::Translation(const std::filesystem::path& data) {
  const auto& document = Definitions(data / "server/texts.xml");
  for (const auto text : document.child("texts").children("text")) {
    const std::string english = Escaped(text.attribute("en").value());
    for (const auto translated : text.children()) texts[translated.name()][english] = Escaped(translated.child_value());
  }
}

std::string Translation::Sentence(const Player& player, const std::string& english) const {
  const std::string translated = For(player, '>' + english + '<');
  // Takes off the two signs that were added for the search.
  return translated.substr(1, translated.size() - 2);
}

std::string Translation::For(const Player& player, const std::string& reply) const {
  static constexpr const char* languages[] = {"", "en", "fr", "es", "de"};  // by the numbers that profiles use
  const auto number = player.profile.first_child().attribute("LanguageId").as_uint();
  const auto language = texts.find(number < std::size(languages) ? languages[number] : "");
  if (language == texts.end()) return reply;

  std::string translated;
  std::size_t copied = 0;
  for (auto begin = reply.find('>'); begin != reply.npos; begin = reply.find('>', begin + 1)) {
    const auto end = std::min(reply.find('<', begin), reply.size());
    const auto text = language->second.find(reply.substr(begin + 1, end - begin - 1));
    // A text must match as a whole. One that doesn't is left for the next append, which copies
    // everything from copied onwards.
    if (text == language->second.end()) continue;
    // Copies up to and including the '>', then adds the translation. Copying resumes at the '<',
    // so the English text is skipped.
    translated.append(reply, copied, begin + 1 - copied).append(text->second);
    copied = end;
  }
  return translated.append(reply, copied);
}
