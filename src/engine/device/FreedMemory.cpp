#include "engine/device/FreedMemory.h"

#include <malloc.h>

void ReturnFreedMemory() {
  constexpr int large = 128 << 10;  // Named, it stays: otherwise it grows with every such block that is freed.
  mallopt(M_MMAP_THRESHOLD, large);
  mallopt(M_TRIM_THRESHOLD, large);
  mallopt(M_ARENA_MAX, 2);
}
