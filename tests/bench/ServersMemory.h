#pragma once
#include <fstream>
#include <string>

// Of the only process that this one has started, in bytes: "VmRSS" is what it has now, "VmHWM" the most it ever had.
inline double ServersMemory(const std::string& figure) {
  std::string server, word;
  std::ifstream("/proc/thread-self/children") >> server;
  std::ifstream status("/proc/" + server + "/status");
  while (status >> word && word != figure + ":") continue;
  double kilobytes = 0;
  status >> kilobytes;
  return kilobytes * 1024;
}
