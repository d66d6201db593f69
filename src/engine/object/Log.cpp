/*
 * Builds one line, prints it if its level is high enough, then hands it to the listeners. A line
 * logged by a listener is still printed but not raised.
 */
#include "engine/object/Log.h"

#include <cstdio>

#include "engine/object/ProcessWide.h"

static ProcessWide<Event<void(const LogLine&)>> listeners;
static LogLevel leastPrinted = LogLevel::Info;

Event<void(const LogLine&)>& OnLogLine() { return *listeners; }
void SetPrintedLogLevel(LogLevel least) { leastPrinted = least; }

void Log(LogLevel level, std::string_view text, std::string_view category) {
  // Indexed by level, so the order must follow `LogLevel`.
  static constexpr const char* names[] = {"debug", "info", "warning", "error", "exception"};
  // The stack must be taken now, while the guards are in place.
  const LogLine line{level, std::string(category), std::string(text),
                     level >= LogLevel::Error ? Guard::Stack() : std::string()};
  if (level >= leastPrinted) {
    std::fprintf(stderr, "%s%s%s: %s\n", names[int(level)], category.empty() ? "" : " ", line.category.c_str(),
                 line.text.c_str());
  }
  static bool raising = false;  // prevents recursion if a listener logs
  if (raising) return;
  raising = true;
  listeners->Raise(line);
  raising = false;
}
