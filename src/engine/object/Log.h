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

// One line to the standard error stream and to everybody who listens. Never carries a secret.
void Log(LogLevel level, std::string_view text, std::string_view category = {});

// Raised for every line, also for those below the printed level.
Event<void(const LogLine&)>& OnLogLine();

// What is printed; everything is still raised.
void SetPrintedLogLevel(LogLevel least);
