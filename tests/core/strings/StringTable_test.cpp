/*
 * Exercises lookup, overriding and expansion of localized texts on small XML tables that the
 * fixture writes into a folder of its own. A lookup goes through the downloaded texts, the
 * language's main file, the files it lists and the base language, and ends by returning the key
 * itself. A change of language drops the downloaded texts, while a refresh keeps them.
 */
#include "core/strings/StringTable.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

#include "core/strings/StringTableConfig.h"
#include "engine/data/XmlFields.h"
#include "engine/files/Resources.h"
#include "engine/files/UserFiles.h"
#include "engine/object/World.h"

namespace {
// String files of the test's own, found before the packaged ones.
struct StringTables : testing::Test {
  World world;
  const std::filesystem::path folder = UserFiles::Folder() / "string-tables";

  StringTables() {
    // The first of two equal ids counts here, so who is main. In the raw literal, \n and \t are a
    // backslash and a letter; the table has to turn them into a line break and a tab.
    Write("xx", "strings", R"(<stringTableConfig baseLanguageCode="yy"><files><file>more</file><file>most</file></files>
      <strings><string id="who">main</string><string id="who">again</string>
      <string id="lines">a\nb\tc</string></strings></stringTableConfig>)");
    Write("xx", "more", R"(<stringTableConfig><strings><string id="who">more</string>
      <string id="second">more</string></strings></stringTableConfig>)");
    Write("xx", "most",
          R"(<stringTableConfig><strings><string id="second">most</string></strings></stringTableConfig>)");
    // This base table names a further base and a file that the fixture does not write, and loading
    // must get past both. Its text for base has to win over the one in yy/more.
    Write("yy", "strings", R"(<stringTableConfig baseLanguageCode="zz"><files><file>absent</file></files>
      <strings><string id="who">base</string><string id="base">base</string></strings></stringTableConfig>)");
    Write("yy", "more", R"(<stringTableConfig><strings><string id="base">late</string></strings></stringTableConfig>)");
    Write("yy", "most", "<stringTableConfig/>");
    Write("zz", "strings", "<stringTableConfig/>");
    Resources::AddFolder(folder);
  }

  void Write(const std::string& code, const std::string& name, const std::string& text) const {
    const auto path = folder / "Config/StringTables" / code;
    std::filesystem::create_directories(path);
    std::ofstream(path / (name + ".xml")) << text;
  }
  static void Download(const std::string& strings) {
    StringTable::LoadExternal(
        ParseXml<StringTableConfig>("<stringTableConfig><strings>" + strings + "</strings></stringTableConfig>"));
  }
};
}  // namespace

TEST_F(StringTables, UseTheBaseLanguageForMissingTexts) {
  int updates = 0;
  StringTable::OnStringTableUpdated().Add(world.Root(), [&] { ++updates; });
  StringTable::SetLanguageByCode("xx");
  // Choosing the current language again still notifies: two calls, two updates.
  StringTable::SetLanguageByCode("xx");
  EXPECT_EQ(updates, 2);
  const std::pair<const char*, const char*> texts[] = {
      {"who", "main"}, {"second", "more"}, {"base", "base"}, {"lines", "a\nb\tc"}, {"no such key", "no such key"}};
  for (const auto& [key, text] : texts) EXPECT_EQ(StringTable::GetString(key), text);

  // A failed switch throws and must leave the former language and its texts in place.
  EXPECT_THROW(StringTable::SetLanguageByCode("absent"), std::runtime_error);
  EXPECT_EQ(StringTable::LanguageCode(), "xx");
  EXPECT_EQ(StringTable::GetString("who"), "main");
}

TEST_F(StringTables, DownloadedTextsCountFirstUntilTheLanguageChanges) {
  StringTable::SetLanguageByCode("xx");
  // An empty downloaded text still counts and hides main. Of two equal ids the last wins, the
  // reverse of the rule for the files.
  Download(R"(<string id="who"/><string id="new">1</string><string id="new">2</string>)");
  EXPECT_EQ(StringTable::GetString("who"), "");
  EXPECT_EQ(StringTable::GetString("new"), "2");
  // HasStringKey does not count downloaded texts, so it can deny a key that GetString resolves.
  EXPECT_FALSE(StringTable::HasStringKey("new"));
  StringTable::RefreshStrings();
  EXPECT_EQ(StringTable::GetString("new"), "2");
  StringTable::SetLanguageByCode("zz");
  EXPECT_EQ(StringTable::GetString("new"), "new");
}

TEST_F(StringTables, ExpandReferencesAndValues) {
  Download(R"(<string id="x">1${y}</string><string id="y">2</string><string id="v">v=#{v}, ${y}</string>
    <string id="loop">${loop}!</string><string id="grow">${grow}${grow}</string><string id="format">{1} of {0}{2}</string>)");
  // Expansion repeats on its own result: a${x}b becomes a1${y}b, then a12b, and ${a${y}} becomes
  // ${a2}, an unknown key that yields a2. A reference left open or broken by a line end stays as
  // written.
  const std::pair<const char*, const char*> texts[] = {
      {"a${x}b", "a12b"}, {"Score: ${noSuchKey}", "Score: noSuchKey"},
      {"a${x", "a${x"},   {"a${\n}${y}", "a${\n}2"},
      {"${a${y}}", "a2"}, {"#{y}", "#{y}"},
  };
  for (const auto& [text, expanded] : texts) EXPECT_EQ(StringTable::Expand(text), expanded);
  EXPECT_EQ(StringTable::GetExpandedString("v", {{"v", "x"}}), "v=x, 2");
  EXPECT_EQ(StringTable::GetExpandedString("v", {}), "v=v, 2");

  // Each insertion of the text adds one mark, and expansion gives up after 33, leaving the
  // reference in place.
  EXPECT_EQ(StringTable::GetExpandedString("loop"), "${loop}" + std::string(33, '!'));
  // This text doubles each round, so 33 rounds would mean over eight billion references; a limit
  // on rounds alone would not keep it small.
  EXPECT_LT(StringTable::GetExpandedString("grow").size(), 1'000'000u);

  // A placeholder without an argument, here {2}, is kept.
  EXPECT_EQ(StringTable::GetFormattedString("format", "a", "b"), "b of a{2}");
  EXPECT_EQ(StringTable::GetFormattedString("format", std::vector<std::string>()), "{1} of {0}{2}");
}
