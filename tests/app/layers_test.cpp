// Checks which layer of the program may include which.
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

TEST(Layers, NoFileIncludesAHigherLayer) {
  const std::string start = "#include \"";
  const auto root = sourceFolder / "src";
  int includes = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(root)) {
    if (!IsAmong(entry.path().extension(), {".h", ".cpp"})) continue;
    const std::string file = entry.path().lexically_relative(root);
    if (file.ends_with("Precompiled.h")) continue;  // belongs to no layer
    std::ifstream text(entry.path());
    for (std::string line; std::getline(text, line);) {
      if (!line.starts_with(start)) continue;
      const std::string header = line.substr(start.size(), line.find('"', start.size()) - start.size());
      EXPECT_TRUE(MayInclude(file, header)) << file << " includes " << header;
      ++includes;
    }
  }
  EXPECT_GT(includes, 0);
}
}  // namespace
