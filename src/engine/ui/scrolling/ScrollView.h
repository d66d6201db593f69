#pragma once
#include "engine/draw/Rect.h"
#include "engine/object/Event.h"

class CenterOnChild;
class ScrollBar;
class UiPanel;

// Moves the clipping panel on its object when it, or anything in it, is dragged.
class ScrollView final : public Component {
 public:
  static constexpr bool fromTemplate = true;

  enum class Movement { Horizontal, Vertical, Unrestricted, Custom };
  Movement movement = Movement::Vertical;
  Vector2 customMovement{0, 0};  // the shares of the finger's way that it follows; so it holds still
  enum class ShowBars { Always, OnlyIfNeeded, WhenDragging };
  ShowBars showBars = ShowBars::OnlyIfNeeded;
  Weak<ScrollBar> horizontalBar, verticalBar;
  bool restrictWithinPanel = true;  // pulled back when let go outside its bounds
  float dampenStrength = 9;         // of the spring that pulls it back

  enum class DragEffect { None, Momentum, MomentumAndSpring };  // once it is let go
  DragEffect dragEffect = DragEffect::MomentumAndSpring;
  float momentumAmount = 35;       // at this one it rolls on as fast as the finger went
  bool disableDragIfFits = false;  // when nothing of it is out of sight
  bool smoothDragStart = true;     // otherwise it jumps to where the finger is, once that has gone far enough
  bool iOSDragEmulation = true;    // outside its bounds it gives, the less the further it is

  Event<void()> onDragStarted, onDragFinished;

  bool CanMoveHorizontally() const;
  bool CanMoveVertically() const;
  bool HoldsStill() const { return Ways() == Vector2(0); }  // for players; only the program moves it

  // How far it is scrolled, 0 to 1 from the top left.
  Vector2 DragAmount();
  void SetDragAmount(float x, float y, bool updateScrollBars = true);
  void ResetPosition();
  bool IsInView(const GameObject* row) const;
  bool IsAtEnd();                      // nothing more to read below, or hardly anything
  void Reveal(GameObject* row);        // glides until it is seen; a list that snaps chooses it
  void Center(const GameObject* row);  // glides until it is in the middle, or as near to it as the list goes
  void MoveRelative(const Vector3& by);
  bool RestrictWithinBounds(bool instant, bool horizontally = true, bool vertically = true);  // false: nothing to do
  void UpdateScrollBars();
  void Connect(ScrollBar* bar);  // an upright one goes up and down

  const Vector3& Momentum() const { return momentum; }  // units a second
  void ClearMomentum() { momentum = Vector3(0); }
  Vector2 WayLeft() const;              // that it goes by itself
  CenterOnChild* FindSnapping() const;  // that lets it rest on a row
  bool IsDragging() const { return dragging; }
  Rect Bounds();  // of the content, in the panel's space
  void InvalidateBounds() { boundsVersion = 0; }

  UiPanel* Panel() const;

  // From the input: pixels, and notches of the wheel.
  void StartDrag();  // a finger stops what rolls or glides
  void Drag(const Vector2& by);
  void EndDrag();
  void Turn(float notches);

  void Enabled() override { ClearMomentum(); }  // it has been out of sight
  void LateUpdate() override;

 private:
  Vector2 Ways() const;  // how far it follows in each direction
  // What has to be added to stand within the bounds, once moved so far.
  Vector2 Overshoot(const Vector2& moved = {0, 0});
  void GlideTo(const Vector2& by, float strength);  // no further than its bounds
  void ShowScrollBars(bool moving);

  Vector3 momentum{0, 0, 0};
  Vector2 dragged{0, 0};  // in this frame, in units
  bool dragging = false;
  float unusedNotches = 0;  // of the wheel, in a list that goes row by row
  Rect bounds;
  std::uint32_t boundsVersion = 0;
};
