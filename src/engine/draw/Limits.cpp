#include "engine/draw/Limits.h"

#include <epoxy/gl.h>

#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"

static std::optional<Rect> limits;
static const RenderTarget* limited = nullptr;  // the target that `limits` applies to

static Rect WholeTarget() {
  const RenderTarget& target = Graphics::Now().Target();
  return {{0, 0}, {target.Width(), target.Height()}};
}

namespace Limits {
void Set(const std::optional<Rect>& part) {
  limits = part;
  limited = &Graphics::Now().Target();
  Use();
}
Rect Now() { return limits && limited == &Graphics::Now().Target() ? *limits : WholeTarget(); }

void Cut(const Rect& area) {
  if (area == WholeTarget()) return glDisable(GL_SCISSOR_TEST);  // much faster to clear
  glEnable(GL_SCISSOR_TEST);
  glScissor(int(area.min.x), int(area.min.y), int(area.Width()), int(area.Height()));
}
void Use() { Cut(Now()); }
}  // namespace Limits
