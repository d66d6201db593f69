/*
 * Mirrors the latest breadcrumbs in a file while the game runs, so that they outlive a crash. The
 * file is also the mark of a crash: the destructor of `Reporter` removes it at a normal end, and a
 * `Reporter` that finds one at its start turns it into the crash report. The free functions pass
 * their calls to the one shared `Reporter`, which `Init` creates.
 */
#include "services/CrashlyticsJex.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/config/EnvironmentConfig.h"
#include "engine/data/DateTime.h"
#include "engine/files/UserFiles.h"
#include "engine/object/ProcessWide.h"

namespace CrashlyticsJex {
namespace {
constexpr std::size_t longestTrail = 200;
constexpr const char *trailFile = "crash-trail.txt", *crashFile = "crash-report.txt",
                     *errorFile = "error-report.txt";  // separate, so that an error doesn't replace a crash

class Reporter {
 public:
  Reporter() {
    // Only a client that crashed leaves its trail behind.
    if (const auto left = UserFiles::Read(trailFile)) WriteReport(crashFile, "The game ended unexpectedly.", *left);
    // Must follow the check above, because it replaces the old trail with this run's.
    Save();
  }
  ~Reporter() {
    // While an exception unwinds the stack, the file stays, so that the next start reports a
    // crash.
    if (!std::uncaught_exceptions()) UserFiles::Remove(trailFile);
  }

  void Add(std::string_view line) {
    trail.emplace_back(line);
    // Lines are appended until 399 are held. The 400th cuts the trail to the latest 200 and
    // rewrites the file, so the rewrite is needed only once in 200 lines.
    if (trail.size() < 2 * longestTrail) {
      UserFiles::Append(trailFile, trail.back() + "\n");
    } else {
      trail.erase(trail.begin(), trail.end() - longestTrail);
      Save();
    }
  }
  // The keys stand above the trail in the file, so a change can't be appended and the file is
  // rewritten.
  void SetKey(const char* key, std::string_view value) {
    keys[key] = value;
    Save();
  }
  void Report(const std::string& what) const { WriteReport(errorFile, what, Text()); }

 private:
  static void WriteReport(const char* file, const std::string& what, const std::string& text) {
    UserFiles::Write(file, what + "\n\n" + text);
  }
  std::string Text() const {
    std::string text = "Zuzu " + EnvironmentConfig::Instance().GetVersionNumber() + ", started " + started + " UTC\n";
    for (const auto& [key, value] : keys) text += key + ": " + value + "\n";
    text += "\n";
    for (const std::string& line : trail) text += line + "\n";
    return text;
  }
  void Save() const {
    UserFiles::Remove(trailFile);
    UserFiles::Append(trailFile, Text());
  }

  // Initialized before the constructor's body, which already needs it in `Save`.
  const std::string started = ToText(DateTime::UtcNow(), "yyyy-MM-dd HH:mm:ss");
  std::vector<std::string> trail;
  std::map<std::string, std::string> keys;
};
ProcessWide<std::shared_ptr<Reporter>> reporter;

void SetKey(const char* key, std::string_view value) {
  if (*reporter) (*reporter)->SetKey(key, value);
}
}  // namespace

void Init() {
  // A second `Reporter` would take the trail of the running game for that of a crash.
  if (!*reporter) *reporter = std::make_shared<Reporter>();
}
bool IsInitialized() { return *reporter != nullptr; }

void Log(std::string_view message) {
  if (*reporter) (*reporter)->Add(message);
}
void LogError(std::string_view message) { Log("ERROR: " + std::string(message)); }
void LogException(const std::exception& exception) {
  if (*reporter) (*reporter)->Report(exception.what());
}

void SetUserIdentifier(std::string_view userId) { SetKey("user", userId); }
void SetUserName(std::string_view username) { SetKey("username", username); }
void SetUserEmail(std::string_view email) { SetKey("email", email); }
}  // namespace CrashlyticsJex
