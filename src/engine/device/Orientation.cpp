/*
 * Keeps one process-wide flag that the setter writes and the getter reads back.
 */
#include "engine/device/Orientation.h"

#include "engine/object/ProcessWide.h"

namespace Orientation {
static ProcessWide<bool> liesFaceDown;

bool LiesFaceDown() { return *liesFaceDown; }
void SetFaceDown(bool isFaceDown) { *liesFaceDown = isFaceDown; }
}  // namespace Orientation
