#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/Event.h"

class CenterOnChild;
class ScrollBar;
class UiPanel;

// Scrolls the clipping panel on the same object when the panel, or anything in it, is dragged.
class ScrollView final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  enum class Movement { Horizontal, Vertical, Unrestricted, Custom };
  Movement movement = Movement::Vertical;
  Vector2 customMovement{0, 0};  // share of the finger's movement that the view follows, by axis
  enum class ShowBars { Always, OnlyIfNeeded, WhenDragging };
  ShowBars showBars = ShowBars::OnlyIfNeeded;
  Weak<ScrollBar> horizontalBar, verticalBar;
  bool restrictWithinPanel = true;  // pulled back when let go outside its bounds
  float dampenStrength = 9;         // of the spring that pulls it back

  enum class DragEffect { None, Momentum, MomentumAndSpring };  // after the finger is lifted
  DragEffect dragEffect = DragEffect::MomentumAndSpring;
  float momentumAmount = 35;       // 35: rolls on at the finger's speed
  bool disableDragIfFits = false;  // if everything is visible
  bool smoothDragStart = true;     // false: jumps to the finger once the drag begins
  bool iOSDragEmulation = true;    // beyond its bounds the view resists, the more the further it is dragged

  Event<void()> onDragStarted, onDragFinished;

  bool CanMoveHorizontally() const;
  bool CanMoveVertically() const;
  bool HoldsStill() const { return Ways() == Vector2(0); }  // players can't scroll it, only code can

  // How far it is scrolled, 0 to 1 from the top left.
  Vector2 DragAmount();
  void SetDragAmount(float x, float y, bool updateScrollBars = true);
  void ResetPosition();
  bool IsInView(const GameObject* row) const;
  bool IsAtEnd();                      // nothing more to read below, or hardly anything
  void Reveal(GameObject* row);        // scrolls until the row is visible; a list that snaps centres it
  void Center(const GameObject* row);  // scrolls the row to the middle, or as close as the bounds allow
  void MoveRelative(const Vector3& by);
  bool RestrictWithinBounds(bool instant, bool horizontally = true, bool vertically = true);  // false: nothing to do
  void UpdateScrollBars();
  void Connect(ScrollBar* bar);  // vertical or horizontal, by the bar's shape

  const Vector3& Momentum() const { return momentum; }  // units a second
  void ClearMomentum() { momentum = Vector3(0); }
  Vector2 WayLeft() const;              // distance still to roll or glide
  CenterOnChild* FindSnapping() const;  // null if the list doesn't snap to its rows
  bool IsDragging() const { return dragging; }
  Rect Bounds();  // of the content, in the panel's space
  void InvalidateBounds() { boundsVersion = 0; }

  UiPanel* Panel() const;

  // Called by the input with pixels, or notches of the wheel.
  void StartDrag();  // stops any rolling or gliding
  void Drag(const Vector2& by);
  void EndDrag();
  void Turn(float notches);

  void Enabled() override { ClearMomentum(); }  // it may have been hidden while rolling
  void LateUpdate() override;

 private:
  Vector2 Ways() const;  // share of the finger's movement, by axis
  // Returns the correction to stay within the bounds after a move by `moved`.
  Vector2 Overshoot(const Vector2& moved = {0, 0});
  void GlideTo(const Vector2& by, float strength);  // no further than its bounds
  void ShowScrollBars(bool moving);

  Vector3 momentum{0, 0, 0};
  Vector2 dragged{0, 0};  // in this frame, in units
  bool dragging = false;
  float unusedNotches = 0;  // fractions of a notch, for lists that snap
  Rect bounds;
  std::uint32_t boundsVersion = 0;
};
