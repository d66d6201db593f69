// Checks which layer of the program may include which.
#include <deque>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

#include "Paths.h"

namespace {
std::string LayerOf(const std::string& path) { return path.substr(0, path.find('/')); }

bool IsAmong(const std::string& layer, std::initializer_list<const char*> layers) {
  return std::ranges::find(layers, layer) != layers.end();
}

bool MayInclude(const std::string& file, const std::string& header) {
  const std::string from = LayerOf(file), to = LayerOf(header);
  // commands and the parts of the UI
  const bool isScreen = std::ranges::any_of(std::array{"Command.h", "Panel.h", "Entry.h"},
                                            [&](const char* kind) { return header.ends_with(kind); });
  if (from == "state" && isScreen) return false;
  if (from == to || to == "engine") return true;
  if (from == "engine" || to == "app") return false;
  if (IsAmong(to, {"core", "ui", "services"})) return true;
  if (IsAmong(from, {"core", "ui"})) return false;
  return !IsAmong(from, {"net", "data", "state"}) || IsAmong(to, {"net", "data", "state"}) || !isScreen;
}

struct Include {
  std::string file, header;  // paths in `src/`
};

std::vector<Include> AllIncludes() {
  const std::string start = "#include \"";
  const auto root = sourceFolder / "src";
  std::vector<Include> all;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(root)) {
    if (!IsAmong(entry.path().extension(), {".h", ".cpp"})) continue;
    const std::string file = entry.path().lexically_relative(root);
    if (file.ends_with("Precompiled.h")) continue;  // belongs to no layer
    std::ifstream text(entry.path());
    for (std::string line; std::getline(text, line);) {
      if (!line.starts_with(start)) continue;
      all.push_back({file, line.substr(start.size(), line.find('"', start.size()) - start.size())});
    }
  }
  return all;
}

TEST(Layers, NoFileIncludesAHigherLayer) {
  const auto includes = AllIncludes();
  EXPECT_FALSE(includes.empty());
  for (const auto& [file, header] : includes) EXPECT_TRUE(MayInclude(file, header)) << file << " includes " << header;
}

// Follows the includes from some folders, and returns the shortest way to a forbidden file, or an empty text. A file
// that includes a header also needs the source of that header, so the two count as one file.
template <class Rule>
std::string FindWay(std::initializer_list<const char*> folders, const Rule& isForbidden) {
  const auto withoutEnding = [](const std::string& path) { return path.substr(0, path.rfind('.')); };
  std::multimap<std::string, std::string> needs;
  for (const auto& [file, header] : AllIncludes()) needs.emplace(withoutEnding(file), withoutEnding(header));

  std::map<std::string, std::string> ways;
  std::deque<std::string> open;
  const auto add = [&](const std::string& file, const std::string& way) {
    if (ways.emplace(file, way + file).second) open.push_back(file);
  };
  for (const auto& [file, needed] : needs) {
    if (std::ranges::any_of(folders, [&](const char* folder) { return file.starts_with(folder); })) add(file, "");
  }
  EXPECT_FALSE(open.empty());
  for (; !open.empty(); open.pop_front()) {
    const std::string file = open.front();
    if (isForbidden(file)) return ways[file];
    const auto [first, last] = needs.equal_range(file);
    for (auto next = first; next != last; ++next) add(next->second, ways[file] + " > ");
  }
  return "";
}

// Otherwise everything that sends a request or reads the player's data needs the whole program.
TEST(Layers, LowerLayersLeadToNoPanelOfAFeature) {
  EXPECT_EQ(FindWay({"state/", "net/", "data/"},
                    [](const std::string& file) {
                      const bool isPanel = file.ends_with("Panel") || file.ends_with("Entry");
                      return isPanel && !IsAmong(LayerOf(file), {"engine", "ui", "net", "data"});
                    }),
            "");
}

TEST(Layers, SceneLeadsToNoMenu) {
  EXPECT_EQ(FindWay({"play/world/objects/"}, [](const std::string& file) { return file.starts_with("menu/"); }), "");
}
}  // namespace
