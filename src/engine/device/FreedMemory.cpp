#include "engine/device/FreedMemory.h"

#include <malloc.h>

void ReturnFreedMemory() {
  // Setting the threshold keeps it fixed: by default it grows whenever a larger block is freed.
  constexpr int large = 128 << 10;
  mallopt(M_MMAP_THRESHOLD, large);
  mallopt(M_TRIM_THRESHOLD, large);
  mallopt(M_ARENA_MAX, 2);
}
