#pragma once
#include <fstream>
#include <string>

// Of the only server that this process has started, in bytes: "VmRSS" is what it has now, "VmHWM" the most it ever had.
inline double ServersMemory(const std::string& figure) {
  std::string server, copy, word;
  std::ifstream("/proc/thread-self/children") >> server;
  std::ifstream("/proc/" + server + "/task/" + server + "/children") >> copy;  // which answers in its template's place
  if (!copy.empty()) server = copy;
  std::ifstream status("/proc/" + server + "/status");
  while (status >> word && word != figure + ":") continue;
  double kilobytes = 0;
  status >> kilobytes;
  return kilobytes * 1024;
}
