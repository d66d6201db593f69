/*
 * Gives freed heap memory back through glibc, counts how often this was done and reports heap
 * sizes.
 */
#include "debug/watcher/GivenBackMemory.h"

#include <malloc.h>

#include "engine/object/ProcessWide.h"

namespace GivenBackMemory {
static ProcessWide<int> count;

void GiveBack() {
  malloc_trim(0);
  ++*count;
}
int Count() { return *count; }
// Blocks that malloc maps separately aren't part of arena or uordblks, so hblkhd is added to both
// sizes.
std::uint64_t HeapSize() { return mallinfo2().arena + mallinfo2().hblkhd; }
std::uint64_t HeapUsedSize() { return mallinfo2().uordblks + mallinfo2().hblkhd; }
}  // namespace GivenBackMemory
