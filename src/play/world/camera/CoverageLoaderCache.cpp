/*
 * Keeps a small process-wide list of coverage loaders, looked up by the id of their definition,
 * plus the id of one locked view. `Add` keeps ids unique and makes room before it appends, and
 * `EvictOldest` picks the victim by the time that the game camera stamps on a loader when it shows
 * it. Evicting, removing and intersecting dispose a loader as it leaves the list, so a caller that
 * still holds a `Ref` then has a disposed loader.
 */
#include "play/world/camera/CoverageLoaderCache.h"

#include <algorithm>
#include <optional>

#include "core/logging/DebugUtils.h"
#include "engine/object/ProcessWide.h"
#include "play/world/camera/CoverageLoader.h"
#include "services/ErrorTrackingManager.h"

namespace CoverageLoaderCache {
namespace {
using Loaders = std::vector<Ref<CoverageLoader>>;
ProcessWide<Loaders> coverageLoaders;
// The lock is an id and not a loader, so it still holds after `Add` replaces the loader of that
// view.
ProcessWide<std::optional<std::string>> lockId;

void Trace(const std::string& text) { ErrorTrackingManager::LeaveBreadcrumb("CoverageLoaderCache: " + text); }

Loaders::iterator FindById(const std::string& id) {
  return std::ranges::find(*coverageLoaders, id, [](const auto& loader) { return loader->coverageDef.id; });
}

void Evict(Loaders::iterator entry) {
  (*entry)->Dispose();
  coverageLoaders->erase(entry);
}

// Needs a full cache: with at least two loaders there is still a victim after the locked one is
// skipped. With loaders shown at 10, 20 and 30 and the first one locked, the one from 20 goes.
// Sorting reorders the list itself, so iterators taken before this call no longer point to the
// same loader.
void EvictOldest() {
  std::ranges::sort(*coverageLoaders, {}, [](const auto& loader) { return loader->lastActivated; });
  auto victim = coverageLoaders->begin();
  if ((*victim)->coverageDef.id == *lockId) ++victim;
  Trace("Pursing: " + (*victim)->coverageDef.id);
  Evict(victim);
}
}  // namespace

CoverageLoader* Find(const CoverageDef& coverageDef) {
  if (const auto found = FindById(coverageDef.id); found != coverageLoaders->end()) return *found;
  ErrorTrackingManager::LeaveBreadcrumb("CoverageLoaderCache - unable to find coverage:" + coverageDef.id);
  return nullptr;
}

bool Contains(const CoverageDef& coverageDef) { return Find(coverageDef) != nullptr; }

bool Contains(const CoverageLoader* loader) {
  return std::ranges::any_of(*coverageLoaders, [loader](const CoverageLoader* cached) { return cached == loader; });
}

std::vector<std::string> GetAllCoverageIds() {
  std::vector<std::string> ids;
  for (const auto& loader : *coverageLoaders) ids.push_back(loader->coverageDef.id);
  return ids;
}

void Prepare(const CoverageDef& coverageDef) {
  // Uses `FindById` and not `Find`, so a miss does nothing and leaves no breadcrumb.
  if (const auto found = FindById(coverageDef.id); found != coverageLoaders->end()) (*found)->StartLoading();
}

void Add(const Ref<CoverageLoader>& loader) {
  if (Contains(loader)) return;
  const std::string& id = loader->coverageDef.id;
  // A new loader with a known id takes the place of the old one. That frees a slot, so no other
  // view has to go even if the cache is full.
  if (const auto same = FindById(id); same != coverageLoaders->end()) {
    Trace("Disposing: " + id);
    Evict(same);
  } else if (coverageLoaders->size() >= maxSize) {
    EvictOldest();
  }
  Trace("Adding: " + id);
  coverageLoaders->push_back(loader);
}

void Remove(CoverageLoader* loader) {
  Trace(loader ? "Remove: " + loader->coverageDef.id : "Remove");
  // The identity check comes first. A loader that was already replaced by another with the same id
  // must not evict its successor.
  if (loader && Contains(loader)) Evict(FindById(loader->coverageDef.id));
}

void Intersect(const std::vector<CoverageDef>& coverageDefs) {
  // `erase_if` calls the predicate once for each loader, so disposing in it happens exactly once.
  std::erase_if(*coverageLoaders, [&](const Ref<CoverageLoader>& loader) {
    const bool isWanted = std::ranges::find(coverageDefs, loader->coverageDef) != coverageDefs.end();
    if (!isWanted) loader->Dispose();
    return !isWanted;
  });
}

void Clear() {
  Trace("Cleared");
  // An empty list wants nothing, so this disposes every loader. `Intersect` leaves the lock alone,
  // so it is reset separately.
  Intersect({});
  lockId->reset();
}

void Lock(const CoverageDef& coverageDef) {
  if (FindById(coverageDef.id) == coverageLoaders->end()) {
    DebugUtils::LogError("Tried to lock nonexistent coverage loader: " + coverageDef.id);
  }
  *lockId = coverageDef.id;
}

void Unlock(const CoverageDef& coverageDef) {
  // Only the matching id opens the lock. With "a" locked, unlocking "b" logs a warning and "a"
  // stays locked; with no lock, nothing happens.
  if (*lockId == coverageDef.id) {
    lockId->reset();
  } else if (*lockId) {
    DebugUtils::LogWarning("Mismatched ids in unlock: lock=" + **lockId + " unlock=" + coverageDef.id);
  }
}

}  // namespace CoverageLoaderCache
