#pragma once
#include <string_view>
#include <vector>

#include "play/world/SurfaceDef.h"

// The kinds of ground, by their ids. Filled whenever the application's definitions have been loaded.
namespace SurfaceDefRepository {
void Clear();
void Add(SurfaceDef def);  // throws when there is one of that id
void Add(const std::vector<SurfaceDef>& defs);
const SurfaceDef* Find(std::string_view id);
}  // namespace SurfaceDefRepository
