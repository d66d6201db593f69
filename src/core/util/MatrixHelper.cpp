/*
 * Builds projection matrices from rows as one writes them on paper; glm takes columns, so FromRows
 * transposes.
 */
#include "core/util/MatrixHelper.h"

namespace MatrixHelper {
static Matrix4 FromRows(const Vector4& a, const Vector4& b, const Vector4& c, const Vector4& d) {
  return glm::transpose(Matrix4(a, b, c, d));
}
Matrix4 PerspectiveOffCenterMatrix(float left, float right, float bottom, float top, float near, float far) {
  return FromRows({2 * near / (right - left), 0, (left + right) / (right - left), 0},
                  {0, 2 * near / (top - bottom), (bottom + top) / (top - bottom), 0},
                  {0, 0, -(near + far) / (far - near), -(2 * far * near) / (far - near)}, {0, 0, -1, 0});
}
Matrix4 GetImageProjectionMatrix(float cx, float cy, float distance) {
  // After the division by w = -z, x is cx + distance * x / -z: with distance 100 and cx 50, the
  // point (1, 0, -2) lands at 100. The minus in the second row makes y count downwards in the
  // image.
  return FromRows({distance, 0, -cx, 0}, {0, -distance, -cy, 0}, {0, 0, 0, 0}, {0, 0, -1, 0});
}
}  // namespace MatrixHelper
