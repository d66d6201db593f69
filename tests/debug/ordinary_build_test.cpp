#include <cstdio>
#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <iomanip>
#include <set>
#include <sstream>

#include "Paths.h"
#include "engine/files/UserFiles.h"

namespace {
std::string OutputOf(const std::string& command) {
  std::FILE* program = popen((command + " 2>&1").c_str(), "r");
  std::string output;
  char buffer[4096];
  while (const std::size_t count = std::fread(buffer, 1, sizeof buffer, program)) output.append(buffer, count);
  EXPECT_EQ(pclose(program), 0) << command << "\n" << output;
  return output;
}

// The sources and developers' tools that a build folder's program is linked from.
struct Program {
  std::set<std::string> tools;
  std::size_t sources = 0;
  bool hasWindows = false;

  explicit Program(const std::filesystem::path& build) {
    std::istringstream inputs(OutputOf("ninja -C '" + build.string() + "' -t inputs bin/zuzu"));
    for (std::string input; inputs >> std::quoted(input, '\'');) {
      hasWindows |= input.find("imgui") != input.npos;
      if (input.find("/units/") == input.npos) continue;
      std::ifstream unit(input);
      for (std::string line; std::getline(unit, line); ++sources) {
        const std::string name = line.substr(line.find('<') + 1);
        const std::string tool = "debug/";
        if (name.starts_with(tool) && name.find('/', tool.size()) != name.npos) tools.insert(name);
      }
    }
  }
};
}  // namespace

// The tools include `CommandHook::Dispatch`, so the program for players wouldn't link if other client code used a tool
// or sent a debug command.
TEST(OrdinaryBuild, IsLinkedWithoutTheToolsOfDevelopers) {
  const auto folder = UserFiles::Folder() / "release";
  OutputOf("cmake -S '" + sourceFolder.string() + "' -B '" + folder.string() + "' --preset release");
  const Program ordinary(folder), debug(buildFolder);
  EXPECT_GT(ordinary.sources, 1000u);
  EXPECT_TRUE(ordinary.tools.empty()) << *ordinary.tools.begin();
  EXPECT_FALSE(ordinary.hasWindows);
  EXPECT_TRUE(debug.tools.contains("debug/console/CommandHook.cpp>"));
  EXPECT_TRUE(debug.hasWindows);
}
