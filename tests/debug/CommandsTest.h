#pragma once
#include "core/commands/CommandHook.h"
#include "engine/object/Log.h"
#include "ui/ScreenTest.h"

// Sends debug commands to the client, and returns the client's log.
struct CommandsTest : ScreenTest {
  std::vector<std::string> log;

  CommandsTest() {
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      if (line.level != LogLevel::Debug) log.push_back(line.text);
    });
  }
  std::vector<std::string> Say(const char* command) {
    log.clear();
    CommandHook::Dispatch(command);
    return std::exchange(log, {});
  }
};
