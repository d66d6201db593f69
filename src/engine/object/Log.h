#pragma once
#include <string>
#include <string_view>

#include "engine/object/Event.h"

enum class LogLevel { Debug, Info, Warning, Error, Exception };

struct LogLine {
  LogLevel level;
  std::string category;  // empty: general
  std::string text;
  std::string stack;  // of errors and exceptions only
};

// Writes a line to stderr and raises `OnLogLine`. Never log secrets.
void Log(LogLevel level, std::string_view text, std::string_view category = {});

// Raised for every line, also for those below the printed level.
Event<void(const LogLine&)>& OnLogLine();

void SetPrintedLogLevel(LogLevel least);
