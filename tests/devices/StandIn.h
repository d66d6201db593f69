#pragma once
#include <string>
#include <sys/types.h>

// Runs a program of standins/, and types into its terminal.
class StandIn {
 public:
  explicit StandIn(const std::string& program);  // "sensor", "monitor"
  ~StandIn();
  StandIn(const StandIn&) = delete;

  void Type(const std::string& line) const;
  int Port() const { return port; }

 private:
  pid_t process = -1;
  int terminal = -1, port = 0;
};
