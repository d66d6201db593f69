#pragma once
#include <fstream>
#include <string>

// Memory of the only server that this process has started, in bytes. "VmRSS": now, "VmHWM": the most so far.
inline double ServersMemory(const std::string& figure) {
  std::string server, copy, word;
  std::ifstream("/proc/thread-self/children") >> server;
  // A template server forks, and the copy answers.
  std::ifstream("/proc/" + server + "/task/" + server + "/children") >> copy;
  if (!copy.empty()) server = copy;
  std::ifstream status("/proc/" + server + "/status");
  while (status >> word && word != figure + ":") continue;
  double kilobytes = 0;
  status >> kilobytes;
  return kilobytes * 1024;
}
