#pragma once
#include <cstdint>

// The heap, as the system sees it. Blocks that were freed stay with the program until it gives them back.
namespace GivenBackMemory {
void GiveBack();
int Count();               // how often that was done
std::uint64_t HeapSize();  // with what is free
std::uint64_t HeapUsedSize();
}  // namespace GivenBackMemory
