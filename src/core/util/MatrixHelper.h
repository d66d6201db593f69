#pragma once
#include "engine/object/Transform.h"

namespace MatrixHelper {
Matrix4 PerspectiveOffCenterMatrix(float left, float right, float bottom, float top, float near, float far);
// Projection of a pinhole camera whose axis meets the image at (cx, cy), without depth.
Matrix4 GetImageProjectionMatrix(float cx, float cy, float distance);
}  // namespace MatrixHelper
