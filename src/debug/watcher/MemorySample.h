#pragma once
#include <cstdint>

#include "debug/watcher/ObjectCensus.h"

// Memory use and object counts at one moment
struct MemorySample {
  MemorySample();
  std::string ToText(const std::string& label = {}) const;

  std::uint64_t totalMemory, heapSize, heapUsedSize, dirtyMemorySize;
  int collectionCount;  // how often freed memory was given back on demand
  int imageLoaderActiveBytes, imageLoaderPurgeableBytes, imageLoaderTotalBytes;
  ObjectCensus::Counts objectCounts;
};
