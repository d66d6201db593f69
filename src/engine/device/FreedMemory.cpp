#include "engine/device/FreedMemory.h"

#include <malloc.h>

void ReturnFreedMemory() {
  constexpr int large = 512 << 10;  // Named, it stays: otherwise it grows with every such block that is freed.
  mallopt(M_MMAP_THRESHOLD, large);
  mallopt(M_TRIM_THRESHOLD, 8 * large);
  mallopt(M_ARENA_MAX, 2);
}
