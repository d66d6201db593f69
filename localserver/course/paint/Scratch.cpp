/*
 * Keeps returned memory blocks in one pool, sorted by size and guarded by a mutex, so that a later
 * request can take one over instead of allocating.
 */
#include "course/paint/Scratch.h"

namespace localserver {

SpareMemory::Block SpareMemory::Take(std::size_t size) {
  {
    const std::lock_guard lock(mutex);
    // A spare may be up to twice as large as asked: 1000 bytes are served by a block of 1000 to
    // 2000. It keeps its real size, so that it returns under the right key.
    if (const auto fitting = spares.lower_bound(size); fitting != spares.end() && fitting->first <= 2 * size) {
      Block block{fitting->first, std::move(fitting->second.bytes)};
      spares.erase(fitting);
      return block;
    }
  }
  // Allocates after the lock is released, so that other threads need not wait. The bytes are
  // uninitialised.
  return {size, std::make_unique_for_overwrite<std::byte[]>(size)};
}

void SpareMemory::GiveBack(Block block) {
  const std::lock_guard lock(mutex);
  // The hint puts the block before others of equal size, so the latest returned is taken first and
  // the older ones can age until they are freed.
  spares.emplace_hint(spares.lower_bound(block.size), block.size,
                      Spare{std::move(block.bytes), std::chrono::steady_clock::now()});
}

void SpareMemory::ForgetUnused() {
  constexpr std::chrono::seconds kPause{3};
  const auto now = std::chrono::steady_clock::now();
  const std::lock_guard lock(mutex);
  std::erase_if(spares, [&](const auto& spare) { return now - spare.second.since > kPause; });
}

}  // namespace localserver
