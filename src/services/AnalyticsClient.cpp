/*
 * Writes the calls as timed lines of text, so that the analytics of a run can be read in order.
 * They all go through `Write`, which drops the line while `isOptedOut` is set.
 */
#include "services/AnalyticsClient.h"

#include "engine/data/DateTime.h"
#include "engine/files/UserFiles.h"
#include "engine/object/ProcessWide.h"

namespace AnalyticsClient {
static constexpr const char* file = "analytics.txt";
static ProcessWide<bool> isOptedOut;

static void Write(std::string line) {
  // `c` is unsigned because the bytes of non-ASCII letters can be negative as plain chars, and
  // would then become spaces.
  std::ranges::replace_if(
      line, [](unsigned char c) { return c < ' '; }, ' ');  // so that a name can't add a line of its own
  if (!*isOptedOut) UserFiles::Append(file, ToText(DateTime::UtcNow(), "HH:mm:ss") + " " + line + "\n");
}

void Start(const std::string& /*apiKey*/) {
  UserFiles::Remove(file);
  Write("started on " + ToText(DateTime::UtcNow(), "yyyy-MM-dd") + ", times in UTC");
}
void SetOffline(bool offline) { Write(offline ? "offline" : "online"); }
void SetOptOut(bool optOut) {
  // Must come before the flag is set, or `Write` would drop the line.
  if (optOut) Write("opted out");
  *isOptedOut = optOut;
}
void SetUserId(const std::optional<std::string>& id) { Write("user " + id.value_or("none")); }
void RegenerateDeviceId() { Write("new device"); }
void SetUserProperty(const std::string& name, const std::string& value) { Write("user " + name + "=" + value); }
void LogEvent(const std::string& name, const Properties& properties) {
  std::string line = name;
  for (const auto& [key, value] : properties) line += " " + key + "=" + value;
  Write(line);
}
}  // namespace AnalyticsClient
