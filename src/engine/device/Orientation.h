#pragma once

// How the handset is held. One that stands on a desk never lies on its face, unless a test says otherwise.
namespace Orientation {
bool LiesFaceDown();
void SetFaceDown(bool isFaceDown);
}  // namespace Orientation
