/*
 * Reads the program's resident memory from Linux and keeps one running total per kind, which the
 * shares adjust as they change.
 */
#include "engine/device/MemoryInUse.h"

#include <fstream>
#include <unistd.h>

static std::array<std::uint64_t, 3> inUse{};

std::uint64_t MemoryInUse() {
  std::uint64_t all = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> all >> resident;
  // The numbers in statm are pages: 300 resident ones of 4096 bytes give 1228800.
  return resident * std::uint64_t(sysconf(_SC_PAGE_SIZE));
}
std::uint64_t MemoryInUse(MemoryFor kind) { return inUse[std::size_t(kind)]; }

void MemoryShare::Set(std::size_t newBytes) {
  inUse[std::size_t(kind)] += newBytes - bytes;  // also right when it shrinks: unsigned numbers wrap
  bytes = newBytes;
}
