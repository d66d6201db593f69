#pragma once
#include <deque>
#include <filesystem>
#include <string>
#include <vector>

#include "common/Rules.h"
#include "control/Journal.h"

// Hands scripts to the clients of developers, serves their files, and keeps how each run went.
class Automation {
 public:
  explicit Automation(const std::filesystem::path& data);

  bool Serves(const std::string& path) const;
  Reply Answer(const Request& request, CallRecord& record);  // throws Violation
  // What `/control/scripts` asks for: another script to hand out next, none at all, or only what has run.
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

  Reply HandOut();
  ScriptRun* FindRun(const Fields& form);
  std::string ListRuns() const;

  const std::filesystem::path folder;
  std::vector<Order> list;  // in turn, again and again
  std::size_t next = 0;
  std::deque<Order> ordered;  // before the list
  bool isOn = true;
  std::deque<ScriptRun> runs;  // by their ids, which begin at 1
};
