/*
 * Checks files in the user's folder and the lookup of resources against real files on disk. Both
 * tests work below UserFiles::Folder(): the first goes through UserFiles alone, while the second
 * fills two folders by hand and registers them one after the other, so that the content found
 * tells which folder it came from.
 */
#include <fstream>
#include <gmock/gmock.h>

#include "engine/files/Resources.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

namespace fs = std::filesystem;
using testing::ElementsAre;

TEST(UserFiles, AreReplacedWholeAndStayInTheirFolder) {
  EXPECT_EQ(UserFiles::Read("pictures/a.png"), std::nullopt);
  // The content has a zero byte in it, so its length is passed along. The shorter second write
  // must leave nothing of it behind.
  EXPECT_TRUE(UserFiles::Write("pictures/a.png", std::string("1\0\n", 3)));
  EXPECT_TRUE(UserFiles::Write("pictures/a.png", "2"));
  EXPECT_EQ(UserFiles::Read("pictures/a.png"), "2");
  EXPECT_EQ(fs::status(UserFiles::Folder() / "pictures").permissions(), fs::perms::owner_all);
  UserFiles::Remove("pictures/a.png");
  // Removing a file that is already gone must do no harm.
  UserFiles::Remove("pictures/a.png");
  EXPECT_FALSE(UserFiles::Exists("pictures/a.png"));

  // These names climb out of the folder, are absolute, name no file or contain a zero byte. Only
  // the explicit length 3 keeps that byte, since a plain literal would end at it.
  for (const std::string& name : {std::string("../out"), std::string("a/../../out"), std::string("/tmp/out"),
                                  std::string(), std::string("."), std::string("a/"), std::string("a\0b", 3)}) {
    EXPECT_FALSE(UserFiles::Write(name, "x")) << name;
    EXPECT_EQ(UserFiles::Read(name), std::nullopt) << name;
  }
  UserFiles::Write("file", "kept");
  // "file" is a file and can't serve as a folder, so the write must fail and leave its content
  // alone.
  EXPECT_FALSE(UserFiles::Write("file/below", "x"));
  EXPECT_EQ(UserFiles::Read("file"), "kept");
}

TEST(Resources, AreFoundByPathAndKind) {
  World world;
  const auto first = UserFiles::Folder() / "first", second = UserFiles::Folder() / "second";
  const auto write = [](const fs::path& path, const char* content) {
    fs::create_directories(path.parent_path());
    std::ofstream(path) << content;
  };
  write(first / "Config/rules.xml", "first");
  write(first / "Config/rules.png", "picture");
  write(first / "Config/v1.2.txt", "dotted");
  write(second / "Config/rules.xml", "second");
  write(second / "Config/more.txt", "more");
  for (const char* ending : {"~", ".glsl~", ".glsl", ".vert~"})
    write(second / (std::string("Shaders/new") + ending), ending);
  Resources::AddFolder(first);
  EXPECT_EQ(Resources::FindText("Config/rules"), "first");
  Resources::AddFolder(second);
  // The folder added last wins for the same path and kind, while what only the first folder has is
  // still found.
  EXPECT_EQ(Resources::FindText("Config/rules"), "second");
  EXPECT_EQ(Resources::FindBytes("Config/rules", Resources::Kind::Picture), "picture");
  // Only the last ending is dropped, so the dot in "v1.2" belongs to the name.
  EXPECT_EQ(Resources::FindText("Config/v1.2"), "dotted");
  EXPECT_EQ(Resources::FindBytes("Shaders/new"), ".glsl") << "an editor's backup files should be ignored";
  EXPECT_THAT(Resources::List("Config", Resources::Kind::Picture), ElementsAre("Config/rules"));
  EXPECT_THAT(Resources::List("Config", Resources::Kind::Text), testing::IsSupersetOf({"Config/more", "Config/rules"}));
  EXPECT_NE(Resources::FindText("VersionNumber"), std::nullopt);  // packaged

  std::vector<std::string> lines;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) { lines.push_back(line.text); });
  for (const char* path : {"config/rules", "Config/none", "Config/none", "../first/Config/rules", "", "Config/"}) {
    EXPECT_EQ(Resources::FindText(path), std::nullopt) << path;
  }
  // Six failed lookups give five lines, because the repeated "Config/none" is logged once.
  EXPECT_EQ(lines.size(), 5u);
  EXPECT_EQ(lines[1], "There is no resource \"Config/none\".");
}
