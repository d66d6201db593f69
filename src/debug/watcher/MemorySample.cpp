/*
 * Captures memory figures and object counts on construction and writes them as one line of
 * JSON-like text with single quotes.
 */
#include "debug/watcher/MemorySample.h"

#include "core/util/JexUtilities.h"
#include "data/images/ImageLoader.h"
#include "debug/watcher/GivenBackMemory.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/device/MemoryInUse.h"

// Members are initialized in the order of their declaration. The object counts come last, so the
// memory taken by the census itself isn't in the figures before them.
MemorySample::MemorySample()
    : totalMemory(MemoryInUse()),
      heapSize(GivenBackMemory::HeapSize()),
      heapUsedSize(GivenBackMemory::HeapUsedSize()),
      dirtyMemorySize(JexUtilities::GetDirtyMemorySize()),
      collectionCount(GivenBackMemory::Count()),
      imageLoaderActiveBytes(ImageLoader::ActiveBytes()),
      imageLoaderPurgeableBytes(ImageLoader::PurgeableBytes()),
      imageLoaderTotalBytes(ImageLoader::TotalBytes()),
      objectCounts(ObjectCensus::Count()) {}

std::string MemorySample::ToText(const std::string& label) const {
  std::string text = "{";
  // Single quotes are removed because they would end the quoted value early: "player's turn"
  // becomes "players turn". An empty label leaves out the whole field.
  if (!label.empty()) text += Format("'label': '{0}',", {ReplaceAll(label, "'", "")});
  text += Format("'totalMemory': {0},'collectionCounts': [{1}],'ios.dirtyMemorySize': {2},",
                 {totalMemory, collectionCount, dirtyMemorySize});
  text += Format("'heapSize': {0},'heapUsedSize': {1},", {heapSize, heapUsedSize});
  text += Format("'imageLoader': {{ 'activeBytes': {0}, 'purgeableBytes': {1}, 'totalBytes': {2} }},",
                 {imageLoaderActiveBytes, imageLoaderPurgeableBytes, imageLoaderTotalBytes});
  std::vector<std::string> counts;
  for (const auto& [type, count] : objectCounts) counts.push_back(Format("'{0}': {1}", {type, count}));
  // This text doesn't pass through Format, so its two closing braces are literal: one ends the
  // counts, the other the whole sample.
  return text + "'objectCounts': {" + Join(counts, ",") + "}}";
}
