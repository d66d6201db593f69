/*
 * Checks that settings survive from one run of the program to the next. Each World stands for one
 * run, and the file "settings" carries the values between them; it is written on Save() or when
 * the application quits, not on each change. The damage test swaps that file between two worlds
 * and looks at what the next one could still read. ReviewSettings use a file of their own, "RTA".
 */
#include <gmock/gmock.h>

#include "engine/device/Application.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"

using testing::HasSubstr;

TEST(Settings, SaveAndLoadEveryTypeExactly) {
  // Contains the separator, a real line break, a backslash before an n and a character of two
  // bytes, so storing it must escape in a way that can be undone exactly.
  const std::string text = "a=b\\n\n\\ \xC3\xA9 %";
  {
    World world;
    Settings::SetInt("int", -2147483648);
    Settings::SetFloat("float", 0.1f);
    Settings::SetText("text", text);
    Settings::SetText("key =\\\n of its own", "");
    Settings::SetInt("gone", 1);
    Settings::Remove("gone");
    EXPECT_FALSE(UserFiles::Exists("settings"));
    Application::NotifyQuitting();  // saves
  }
  World world;
  EXPECT_EQ(Settings::Int("int"), -2147483648);
  EXPECT_EQ(Settings::Float("float"), 0.1f);
  EXPECT_EQ(Settings::Text("text"), text);
  EXPECT_TRUE(Settings::Has("key =\\\n of its own"));
  EXPECT_FALSE(Settings::Has("gone"));
  EXPECT_EQ(Settings::Int("text", 5), 5);  // stored as another type
  EXPECT_EQ(Settings::Text("int", "usual"), "usual");
  EXPECT_EQ(Settings::Float("missing", 0.5f), 0.5f);
  const auto status = std::filesystem::status(UserFiles::Folder() / "settings");
  EXPECT_EQ(status.permissions(), std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
}

TEST(Settings, KeepWhatCanBeReadOfADamagedFile) {
  std::string whole;
  {
    World world;
    Settings::SetInt("a", 1);
    Settings::SetText("b", "two");
    Settings::Save();
    whole = *UserFiles::Read("settings");
  }
  // Puts the content in place of the file and reads it in a new world. Everything but the
  // undamaged file must be reported as damaged.
  const auto open = [&](const std::string& content) {
    UserFiles::Write("settings", content);
    World world;
    std::string logged;
    // Must be added before the values are read, or the report would be missed.
    OnLogLine().Add(world.Root(), [&](const LogLine& line) { logged = line.text; });
    const std::pair values(Settings::Int("a", 9), Settings::Text("b"));
    EXPECT_EQ(content != whole, logged.find("damaged") != std::string::npos) << content;
    return values;
  };
  EXPECT_EQ(open(whole), std::pair(1, std::string("two")));
  // With the lines "int a=1", "text b=two" and "end", secondLine is 8 and lastLine is 19. A line
  // counts only with its line break: cut to 7 characters, the file gives the fallback 9 for "a".
  const std::size_t secondLine = whole.find('\n') + 1, lastLine = whole.find('\n', secondLine) + 1;
  for (std::size_t length = 0; length < whole.size(); ++length) {
    const std::string cut = whole.substr(0, length);
    EXPECT_EQ(open(cut), std::pair(length < secondLine ? 9 : 1, std::string(length < lastLine ? "" : "two"))) << cut;
    // The damaged content is kept in a second file, byte for byte.
    EXPECT_EQ(UserFiles::Read("settings.damaged"), cut);
  }
  // Not a number, too large for an int, an unknown type, no separator, and an empty line. Each
  // spoils only itself, and "b" is still read.
  for (const char* bad : {"int a=x", "int a=99999999999", "what a=1", "a", ""}) {
    EXPECT_EQ(open(bad + std::string("\ntext b=two\nend\n")), std::pair(9, std::string("two"))) << bad;
  }
  World world;  // the file was rewritten without the bad line
  EXPECT_EQ(Settings::Text("b"), "two");
  EXPECT_EQ(UserFiles::Read("settings"), "text b=two\nend\n");
}

TEST(Settings, ReviewPromptSettingsAreSavedAtOnce) {
  {
    World world;
    ReviewSettings::SetLong("RTALastTimeAsked", 1'700'000'000'000);
    ReviewSettings::SetBool("RTADontShowAgain", true);
    // Read back in the same world, with neither Save() nor quitting before it.
    EXPECT_THAT(*UserFiles::Read("RTA"), HasSubstr("1700000000000"));
  }
  World world;
  EXPECT_EQ(ReviewSettings::Long("RTALastTimeAsked"), 1'700'000'000'000);
  EXPECT_TRUE(ReviewSettings::Bool("RTADontShowAgain"));
  EXPECT_FALSE(ReviewSettings::Has("RTALaunchCount"));
}
