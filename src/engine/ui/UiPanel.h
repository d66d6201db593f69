#pragma once
#include "engine/ui/Widget.h"

// Draws the widgets below it, up to the next panel. At alpha 0 it takes no input.
class UiPanel final : public Component {
 public:
  float Alpha() const { return alpha; }
  void SetAlpha(float to);
  float AlphaOnScreen() const;         // with the panels and widgets above
  int Depth() const { return depth; }  // larger ones lie in front
  void SetDepth(int to);

  void MarkChanged();  // everything in it is drawn anew
  void Refresh();      // laid out and built now, not at the end of the frame

  // What can be seen: all of it, or a rectangle of the panel's space, moved by the scroll offset.
  bool Clips() const { return clips; }
  void SetClipRegion(const Vector4& centerAndSize);
  void SetClipping(bool on);
  const Vector4& ClipRegion() const { return clipRegion; }
  const Vector2& ClipOffset() const { return clipOffset; }
  void SetClipOffset(const Vector2& to);
  const Vector2& ClipSoftness() const { return clipSoftness; }
  void SetClipSoftness(const Vector2& to);
  Vector4 FinalClipRegion() const;  // with the offset; the whole root when it doesn't clip
  Vector2 ViewSize() const;

  static UiPanel* Of(const GameObject* object);  // that draws it

 private:
  float alpha = 1;
  int depth = 0;
  std::uint32_t version = 1;
  bool clips = false;
  Vector4 clipRegion{0, 0, 0, 0};
  Vector2 clipOffset{0, 0}, clipSoftness{0, 0};
};
