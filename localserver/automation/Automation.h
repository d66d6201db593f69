#pragma once
#include <deque>
#include <filesystem>
#include <string>
#include <vector>

#include "common/Rules.h"
#include "control/Journal.h"

namespace localserver {

// Hands out scripts to developers' clients, serves the script files, and records how each run went.
class Automation {
 public:
  explicit Automation(const std::filesystem::path& data);

  bool Serves(const std::string& path) const;
  Reply Answer(const Request& request, CallRecord& record);  // throws Violation
  // Handles `/control/scripts`: queues a script, switches the list on or off, and returns the runs so far.
  Reply Control(const Fields& query);

 private:
  struct Order {
    std::string file;
    Fields variables;
  };
  struct ScriptRun {
    std::string file, status = "running";
    std::vector<std::string> lines;
  };

  Reply SendNextScript();
  ScriptRun* FindRun(const Fields& form);
  std::string ListRuns() const;

  const std::filesystem::path folder;
  std::vector<Order> list;  // handed out in rotation
  std::size_t next = 0;
  std::deque<Order> ordered;  // handed out before the list
  bool isOn = true;
  std::deque<ScriptRun> runs;  // the script id is the index + 1
};

}  // namespace localserver
