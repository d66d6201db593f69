#pragma once
#include <memory>
#include <vector>

#include "engine/ui/Widget.h"

class PanelDrawing;
struct ShownPanel;

// Draws the widgets below it, up to the next panel. A disabled panel shows nothing; at alpha 0 it takes no input.
class UiPanel final : public Component {
 public:
  UiPanel();
  ~UiPanel() override;

  float Alpha() const { return alpha; }
  void SetAlpha(float to);
  float AlphaOnScreen() const;                      // multiplied by the alpha of everything above
  double ShownSince() const { return shownSince; }  // when it was last at alpha 0
  int Depth() const { return depth; }
  void SetDepth(int to) { depth = to; }  // larger ones lie in front

  void MarkChanged() { ++version; }  // rebuilds all its shapes at the next drawing
  void Refresh();                    // updates the layout now instead of at the end of the frame

  // The visible part: everything, or a rectangle of the panel's space that moves with the scroll offset.
  bool Clips() const { return clips; }
  void SetClipping(bool on) { clips = on; }
  Vector4 ClipRegion() const;  // the centre and the size; those of the widget unless they were set
  void SetClipRegion(const Vector4& centerAndSize) {
    clips = true;
    clipRegion = centerAndSize;
  }
  const Vector2& ClipOffset() const { return clipOffset; }
  void SetClipOffset(const Vector2& to) { clipOffset = to; }
  const Vector2& ClipSoftness() const { return clipSoftness; }
  void SetClipSoftness(const Vector2& to) { clipSoftness = to; }
  Vector4 FinalClipRegion() const;  // with the offset; the whole root when it doesn't clip
  Vector2 ViewSize() const;

  static UiPanel* Of(const GameObject* object);  // the panel that draws the object
  static const std::vector<UiPanel*>& All();
  static void ReleaseHidden();  // frees the shapes of hidden panels, which are rebuilt when shown
  ShownPanel Show(const GameObject& root, float pixelsPerUnit);  // rebuilds the shapes if necessary

  void Created() override;
  void Destroyed() override;

 private:
  float alpha = 1;
  double shownSince = 0;
  int depth = 0;
  std::uint32_t version = 1;
  bool clips = false;
  std::optional<Vector4> clipRegion;
  Vector2 clipOffset{0, 0}, clipSoftness{0, 0};
  std::unique_ptr<PanelDrawing> drawing;
};
