/*
 * Keeps the surfaces in one process-wide map, keyed by id.
 */
#include "play/world/SurfaceDefRepository.h"

#include <map>
#include <stdexcept>

#include "engine/object/ProcessWide.h"

namespace SurfaceDefRepository {
static ProcessWide<std::map<std::string, SurfaceDef, std::less<>>> all;

void Clear() { all->clear(); }
void Add(SurfaceDef def) {
  // Copied first, because `def` is moved from before the message may need the id.
  const std::string id = def.id;
  if (!all->emplace(id, std::move(def)).second) throw std::invalid_argument("a second surface " + id);
}
// Stops at the first duplicate; surfaces added before it stay.
void Add(const std::vector<SurfaceDef>& defs) {
  for (const SurfaceDef& def : defs) Add(def);
}
const SurfaceDef* Find(std::string_view id) {
  const auto found = all->find(id);
  return found == all->end() ? nullptr : &found->second;
}
}  // namespace SurfaceDefRepository
