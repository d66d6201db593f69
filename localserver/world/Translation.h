#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

struct Player;

// What the server writes for players to read, in their languages: FOLDER/server/texts.xml.
class Translation {
 public:
  explicit Translation(const std::filesystem::path& data);

  // The reply, with the texts and attributes that are known in the player's language.
  std::string For(const Player& player, const std::string& reply) const;
  std::string Sentence(const Player& player, const std::string& english) const;

 private:
  // "You came in at place {}." stands for whatever the braces are.
  struct Pattern {
    std::string before, after, translatedBefore, translatedAfter;
  };
  struct Language {
    std::map<std::string, std::string> texts;  // by the English one
    std::vector<Pattern> patterns;

    void Add(const std::string& english, const std::string& translated);
    std::string Translate(const std::string& english) const;  // empty when it isn't known
  };
  std::map<std::string, Language> languages;
};
