#include <gmock/gmock.h>

#include "debug/CommandsTest.h"
#include "debug/watcher/DebugWatcher.h"
#include "engine/draw/Texture.h"
#include "engine/files/UserFiles.h"
#include "options/display/LowMemoryWarning.h"

namespace {
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;

struct Watcher : CommandsTest {
  Watcher() { DebugWatcher::Init(); }
  static std::string File() { return UserFiles::Read("DebugLogs/DebugWatcher.log").value_or(""); }
};

TEST_F(Watcher, CommandsWorkOnlyWhileTheWatcherIsOn) {
  EXPECT_THAT(Say("debug gc"), ElementsAre(StartsWith("debug [cocrash|")));
  EXPECT_THAT(Say("debug watcher"), ElementsAre("debug watcher [on|off]"));
  EXPECT_THAT(Say("Debug Watcher ON"), ElementsAre(StartsWith("DebugWatcher is logging to "), "Created DebugWatcher."));
  EXPECT_THAT(Say("debug watcher on"), ElementsAre("DebugWatcher is already on."));
  EXPECT_EQ(Say("debug gc").size(), 3u);
  EXPECT_THAT(Say("debug watcher off"), ElementsAre("Destroyed DebugWatcher."));
  EXPECT_THAT(Say("debug watcher off"), ElementsAre("DebugWatcher is already off."));
  EXPECT_THAT(File(), AllOf(HasSubstr("Memory in use after: "), testing::EndsWith("Destroyed DebugWatcher.\n")));
}

TEST_F(Watcher, ReportsChangesInTexturesAndObjectCounts) {
  Say("debug watcher on");
  Say("debug dump tex");
  EXPECT_THAT(Say("debug dump tex"), ElementsAre("No textures created or destroyed."));
  auto texture = New<Texture>(Picture(4, 2));
  texture->name = "flag";
  EXPECT_THAT(Say("debug dump tex"), ElementsAre("Created textures:\nflag [4 x 2]\n"));
  EXPECT_THAT(Say("debug dump objects Texture"), ElementsAre(HasSubstr("Texture: flag [4 x 2, RGBA32]\n")));
  EXPECT_THAT(Say("debug dump objects Golfer"), ElementsAre("Unable to find type: Golfer"));
  texture = nullptr;
  EXPECT_THAT(Say("debug dump tex"), ElementsAre("Destroyed textures:\nflag [4 x 2]\n"));

  Say("debug save counts");
  const auto added = GameObject::Create("Added")->Add<LowMemoryWarning>();
  EXPECT_THAT(Say("debug dump counts"),
              ElementsAre(AllOf(HasSubstr(" LowMemoryWarning: 1 [1]\n"), HasSubstr(" PanelFactory: 1 [0]\n"))));
  EXPECT_THAT(Say("debug dump mem it's"),
              ElementsAre(AllOf(StartsWith("{'label': 'its','totalMemory': "),
                                HasSubstr("'imageLoader': { 'activeBytes': 0, "), testing::EndsWith("}}"))));
}

TEST_F(Watcher, LogsMemoryAtTheRequestedInterval) {
  Say("debug watcher on");
  const auto samples = [] {
    const std::string file = File();
    int count = 0;
    for (auto at = file.find("'label': 'auto'"); at != file.npos; at = file.find("'label': 'auto'", at + 1)) ++count;
    return count;
  };
  for (const char* wrong : {"debug log mem soon", "debug log mem -5"}) {
    EXPECT_THAT(Say(wrong), ElementsAre(StartsWith("Invalid memory log interval: "), "debug log mem [OFF|# SECONDS]"));
  }
  EXPECT_THAT(Say("debug log mem 2"), ElementsAre("Started logging memory samples every 2 seconds"));
  EXPECT_THAT(Say("debug log mem 2"), ElementsAre());
  const int first = samples();
  Step(45);
  EXPECT_EQ(samples(), first + 2);
  EXPECT_THAT(Say("debug log mem off"), ElementsAre("Stopped logging memory samples."));
  Step(45);
  EXPECT_EQ(samples(), first + 2);
}

TEST_F(Watcher, ErrorsOnPurposeAreReportedAndTheGameGoesOn) {
  Say("debug watcher on");
  Say("debug exception");
  EXPECT_EQ(world.Errors(), 1);
  Say("debug crash");
  EXPECT_EQ(world.Errors(), 2);
  Say("debug cocrash");
  Step(25);
  EXPECT_EQ(world.Errors(), 3);
  EXPECT_EQ(Say("debug dump ram").size(), 1u);
}
}  // namespace
