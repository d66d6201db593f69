#pragma once
#include <cstdint>
#include <filesystem>
#include <functional>
#include <map>
#include <string>

#include "World.h"

namespace localserver {

// Saves the world, so that players keep their progress when the server restarts.
//
// The file is a sequence of calls. Each has the new state of the parts of the world that it changed, so the last
// version of a part counts. Incomplete calls are ignored. The file is rewritten at each start and when it has grown too
// long. The previous file is kept to repair a damaged one.
class WorldFile {
 public:
  // Loads the file over the sample data. A damaged file is kept under another name, with a message.
  WorldFile(std::filesystem::path file, World& world);
  ~WorldFile();
  WorldFile(const WorldFile&) = delete;

  bool HasRoom();  // on the disk, for another call
  bool Save();     // adds what the call has changed, if anything

 private:
  void Load();
  bool Rewrite();
  bool Replace(const std::filesystem::path& draft);
  bool Flush(int target);

  void Keep(const std::string& key, const pugi::xml_node& content);  // empty: the part is removed
  void KeepPlayer(const Player& player, bool isAll);
  void KeepCareer(const Player& player);
  void KeepWorld(bool isAll);
  void ForgetMissing(const std::string& prefix, const std::function<bool(const std::string&)>& isThere);

  const std::filesystem::path file, before;
  std::filesystem::path secondName;  // `Replace` keeps the old file under this name; empty: doesn't keep it
  World& world;
  int descriptor = -1;                         // of the file, open for appending
  pugi::xml_document changes;                  // not written yet
  std::map<std::string, std::uint64_t> saved;  // a fingerprint of each part in the file
  std::size_t size = 0, sizeWhenNew = 0;
  bool hasFailed = false;
};

}  // namespace localserver
