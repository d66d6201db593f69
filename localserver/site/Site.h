#pragma once
#include <map>

#include "Media.h"
#include "world/World.h"

namespace localserver {

// The web site that the game's links lead to. Its addresses begin with the reader's language: "/de/help". The pages
// stand in English in FOLDER/pages, and FOLDER/server/pages.xml has their texts in the other languages.
class Site {
 public:
  Site(World& world, const Media& media) : world(world), media(media), texts(world.data / "server/pages.xml") {}
  static bool Serves(const std::string& path);
  Reply Answer(const Request& request);

 private:
  // The browser session of a player who has come from the game.
  struct Visit {
    Player* player = nullptr;
    std::int64_t until = 0;
    int wrongPasswords = 0;
  };
  // Values that replace "{name}" in a page; already escaped for HTML.
  using Values = std::map<std::string, std::string>;

  Reply SignIn(const std::string& language, const Request& request);
  Visit* FindVisit(const Request& request);
  Reply Page(const std::string& language, const std::string& name, const Values& values = {}) const;
  Reply AccountPage(const std::string& language, const std::string& name, const Request& request);
  std::string ChangePassword(Visit& visit, const Fields& form);
  std::string ChangeAddress(Visit& visit, const Fields& form);
  Reply Forum(const std::string& language, const std::string& path, const Request& request);
  Reply Rules(const std::string& language, const std::string& tournamentId) const;

  World& world;
  const Media& media;
  const Translation texts;
  std::map<std::string, Visit> visits;  // by the digest of their cookie
};

}  // namespace localserver
