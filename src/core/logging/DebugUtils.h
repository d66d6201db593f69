#pragma once
#include <exception>
#include <source_location>
#include <string>
#include <string_view>

#include "engine/object/Log.h"

// The client's log: plain lines, and lines of categories that can be switched on and off by the debug command "log".
namespace DebugUtils {
enum LogType : unsigned {
  NONE = 0,
  COMMANDS = 1,
  RAVORER_REQUESTS = 2,
  ZAZURAZ_REQUESTS = 4,
  CALLROUTER_REQUESTS = 8,
  UI = 16,
  ADS = 32,
  LOADTIME = 64,
  AUTOMATION_REQUESTS = 128,
  ALL = 255
};

void Init();  // listens to the debug commands

void Log(std::string_view message);
void Log(std::string_view message, unsigned types);  // only when one of the categories is switched on
void LogWarning(std::string_view message);
void LogError(std::string_view message);
void LogHandledException(const std::exception& exception, LogLevel level);  // only in builds with debug tools

// "Class.Method", to stand before a log line.
std::string GetCallingMethodName(const std::source_location& caller = std::source_location::current());
}  // namespace DebugUtils
