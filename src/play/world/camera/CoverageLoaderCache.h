#pragma once
#include <string>
#include <vector>

#include "engine/object/Object.h"

struct CoverageDef;
class CoverageLoader;

// The last few views, to show them again without a download. Removed views are disposed.
namespace CoverageLoaderCache {

inline constexpr std::size_t maxSize = 3;

CoverageLoader* Find(const CoverageDef& coverageDef);  // a miss leaves a breadcrumb
bool Contains(const CoverageDef& coverageDef);
bool Contains(const CoverageLoader* loader);  // exactly this object
std::vector<std::string> GetAllCoverageIds();

// Showing a view gives its textures to the camera. If the view is cached, this recreates them in the background.
void Prepare(const CoverageDef& coverageDef);

void Add(const Ref<CoverageLoader>& loader);  // a full cache evicts the view that was shown longest ago
void Remove(CoverageLoader* loader);
void Intersect(const std::vector<CoverageDef>& coverageDefs);  // removes all others, even the locked view
void Clear();

// At most one view can be locked, so that `Add` doesn't evict it.
void Lock(const CoverageDef& coverageDef);
void Unlock(const CoverageDef& coverageDef);

}  // namespace CoverageLoaderCache
