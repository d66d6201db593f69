#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

namespace localserver {

struct Player;

// Translates the server's texts into the players' languages.
class Translation {
 public:
  explicit Translation(const std::filesystem::path& file);

  static std::string LanguageOf(const Player& player);  // "de"; English when they haven't chosen one

  // Returns the reply with all known texts and attributes translated.
  std::string For(const Player& player, const std::string& reply) const;
  std::string For(const std::string& language, const std::string& reply) const;  // "de"
  template <class Reader>                                                        // a player, or their language
  std::string Sentence(const Reader& reader, const std::string& english) const {
    const std::string translated = For(reader, '>' + english + '<');
    return translated.substr(1, translated.size() - 2);
  }

 private:
  // A text with a gap: "Your final place: {}."
  struct Pattern {
    std::string before, after, translatedBefore, translatedAfter;
  };
  struct Language {
    std::map<std::string, std::string> texts;  // by English text
    std::vector<Pattern> patterns;

    void Add(const std::string& english, const std::string& translated);
    std::string Translate(const std::string& english) const;  // empty when it isn't known
  };
  std::map<std::string, Language> languages;
};

}  // namespace localserver
