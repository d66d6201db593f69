#include "services/CrashlyticsJex.h"

#include <deque>

#include "engine/data/DateTime.h"
#include "engine/files/UserFiles.h"
#include "engine/object/ProcessWide.h"

namespace CrashlyticsJex {
static constexpr std::size_t longestTrail = 200;
static constexpr const char* reportFile = "crash-report.txt";

namespace {
struct Reporter {
  bool isInitialized = false;
  std::deque<std::string> trail;
  std::string userId, username;
};
ProcessWide<Reporter> reporter;
}  // namespace

void Init() { reporter->isInitialized = true; }

void Log(std::string_view message) {
  if (!reporter->isInitialized) return;
  reporter->trail.emplace_back(message);
  if (reporter->trail.size() > longestTrail) reporter->trail.pop_front();
}
void LogError(std::string_view message) { Log("ERROR: " + std::string(message)); }

void LogException(const std::exception& exception) {
  if (!reporter->isInitialized) return;
  std::string report = ToText(DateTime::UtcNow(), "yyyy-MM-dd HH:mm:ss") + " UTC\nplayer " + reporter->username + " (" +
                       reporter->userId + ")\n" + exception.what() + "\n\n";
  for (const std::string& line : reporter->trail) report += line + "\n";
  UserFiles::Write(reportFile, report);
}

void SetUserIdentifier(std::string_view userId) {
  if (reporter->isInitialized) reporter->userId = userId;
}
void SetUserName(std::string_view username) {
  if (reporter->isInitialized) reporter->username = username;
}
}  // namespace CrashlyticsJex
