#pragma once
#include <cstdint>

// Heap statistics. Freed blocks stay with the process until `GiveBack` returns them to the system.
namespace GivenBackMemory {
void GiveBack();
int Count();               // number of calls to `GiveBack`
std::uint64_t HeapSize();  // including freed blocks
std::uint64_t HeapUsedSize();
}  // namespace GivenBackMemory
