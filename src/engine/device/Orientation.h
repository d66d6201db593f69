#pragma once

// Whether the handset lies face down. Only tests change this.
namespace Orientation {
bool LiesFaceDown();
void SetFaceDown(bool isFaceDown);
}  // namespace Orientation
