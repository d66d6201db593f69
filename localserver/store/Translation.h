#pragma once
#include <filesystem>
#include <map>
#include <string>

#include "world/World.h"

// What the store writes for players to read, in their languages: FOLDER/server/texts.xml.
class Translation {
 public:
  explicit Translation(const std::filesystem::path& data);

  // The reply, with the texts that are known in the player's language.
  std::string For(const Player& player, const std::string& reply) const;
  std::string Sentence(const Player& player, const std::string& english) const;

 private:
  std::map<std::string, std::map<std::string, std::string>> texts;  // by language, then by the English one
};
