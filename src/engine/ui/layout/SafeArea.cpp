/*
 * Hands objects to the function that was set last; without one, nothing happens.
 */
#include "engine/ui/layout/SafeArea.h"

#include "engine/object/ProcessWide.h"

static ProcessWide<EdgeKeeper> current;

void SetEdgeKeeper(EdgeKeeper keeper) { *current = std::move(keeper); }
void KeepFromEdges(GameObject* object) {
  if (*current) (*current)(object);
}
