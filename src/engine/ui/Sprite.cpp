#include "engine/ui/Sprite.h"

void Sprite::SetName(std::string to) {
  if (to == name) return;
  name = std::move(to);
  MarkChanged();
}
void Sprite::SetAtlas(std::string to) { atlas = std::move(to); }
void Sprite::SetDrawing(Kind to) { kind = to; }
void Sprite::SetFillAmount(float to) {
  fillAmount = std::clamp(to, 0.0f, 1.0f);
  MarkChanged();
}
void Sprite::SetFillDirection(Fill to, bool isReversed) {
  fill = to;
  reversed = isReversed;
}
Vector2 Sprite::ContentSize(float /*atWidth*/) { return {0, 0}; }
