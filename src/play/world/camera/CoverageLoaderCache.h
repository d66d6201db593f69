#pragma once
#include <string>
#include <vector>

#include "engine/object/Object.h"

struct CoverageDef;
class CoverageLoader;

// The few views that can be shown again without a download. What leaves it is disposed.
namespace CoverageLoaderCache {

inline constexpr std::size_t maxSize = 3;

CoverageLoader* Find(const CoverageDef& coverageDef);  // a miss leaves a breadcrumb
bool Contains(const CoverageDef& coverageDef);
bool Contains(const CoverageLoader* loader);  // that very one
std::vector<std::string> GetAllCoverageIds();

// The textures of a view that was shown went to the camera. This has workers make new ones, if the view is cached.
void Prepare(const CoverageDef& coverageDef);

void Add(const Ref<CoverageLoader>& loader);  // when it is full, in place of the one that was shown longest ago
void Remove(CoverageLoader* loader);
void Intersect(const std::vector<CoverageDef>& coverageDefs);  // keeps only these, whatever is locked
void Clear();

// One view can be kept from making room for others.
void Lock(const CoverageDef& coverageDef);
void Unlock(const CoverageDef& coverageDef);

}  // namespace CoverageLoaderCache
