#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <string>

#include "World.h"

// Keeps what players have earned, bought, set and begun from one start to the next.
//
// The file is a sequence of calls. Each has the parts of the world that it has changed, as they were afterwards, so the
// last of each part counts. A call of which only a part was written never happened. Now and then, and at each start,
// the file is written anew, and the one before is kept: it has what can't be read of a damaged one.
class WorldFile {
 public:
  // Lays what the file holds over the sample data. A damaged one is kept, with a message.
  WorldFile(std::filesystem::path file, World& world);
  ~WorldFile();
  WorldFile(const WorldFile&) = delete;

  bool HasRoom();  // for what another call changes
  bool Save();     // adds what the call has changed, if anything

 private:
  void Load();
  bool Rewrite();
  bool Replace(const std::filesystem::path& draft);
  bool Flush(int target);

  void Keep(const std::string& key, const pugi::xml_node& content);  // none: the part is gone
  void KeepPlayer(const Player& player, bool isAll);
  void KeepCareer(const Player& player);
  void KeepWorld(bool isAll);
  void ForgetMissing(const std::string& prefix, const std::function<bool(const std::string&)>& isThere);

  const std::filesystem::path file, before;
  std::filesystem::path secondName;  // under which the file stays when another takes its place; none: it doesn't
  World& world;
  int descriptor = -1;                         // the file is open for adding to it
  pugi::xml_document changes;                  // the call that is still to be written
  std::map<std::string, std::uint64_t> saved;  // a fingerprint of each part in the file
  std::size_t size = 0, sizeWhenNew = 0;
  bool hasFailed = false;
};
