#pragma once
#include <array>
#include <memory>

#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

class UiCanvas;
class UiPanel;

// The point of a widget that lies at its object's position, and the centre of its rotation and scaling.
enum class Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
Vector2 PivotFraction(Pivot pivot);  // from the lower left corner, 0 to 1

enum class Side { Left, Right, Bottom, Top };

// Places one edge at a fraction of the target's width or height, plus whole units. Null target: the parent.
struct Anchor {
  Weak<GameObject> target;
  float relative = 0;
  int absolute = 0;
};

// The length of a side that isn't set by anchors.
struct Length {
  enum class Kind { Fit, Fixed, Fill } kind = Kind::Fit;  // Fill: what the siblings leave, shared by weight
  float value = 1;
};

// How the layout pass places a widget. Widgets made by code have none: they stay where they are put.
struct Placing {
  struct Length width, height;  // `struct`, because a function has the same name
  Vector2 at{-1, -1};           // alignment in the available room, 0 to 1; -1: the parent decides
  Vector2 offset{0, 0};
  float left = 0, right = 0, bottom = 0, top = 0;  // padding
  Vector2 least{0, 0}, most{1e9f, 1e9f};
  bool hidesMore = false;  // its content may be larger than it is
  bool floats = false;     // takes no place in a row, column or grid, and lies over it
  bool byCode = false;     // code has set the position; the layout sets only the size
};

// A box on the screen: the base of everything that is drawn in a panel, and by itself a group that shows nothing.
// Positions are those of its object; sizes are final after the frame's layout pass.
class Widget : public Component {
 public:
  const ::Color& Color() const { return color; }
  void SetColor(const ::Color& to);
  float Alpha() const { return color.a; }  // also applies to all widgets below
  void SetAlpha(float to);

  int Width() const { return width; }
  int Height() const { return height; }
  void SetWidth(int units);
  void SetHeight(int units);
  void SetSize(int newWidth, int newHeight);
  void SetNativeSize();  // the size of its content

  ::Pivot Pivot() const { return pivot; }
  void SetPivot(::Pivot to);           // the widget stays where it is
  int Depth() const { return depth; }  // larger ones lie in front, within their panel
  void SetDepth(int to);

  void SetAnchor(Side side, const Anchor& anchor);
  const Anchor* FindAnchor(Side side) const { return anchors[int(side)].get(); }
  void SetAnchorOffset(Side side, int absolute);  // keeps the anchor's target and fraction

  // Lower left, upper left, upper right, lower right.
  std::array<Vector3, 4> LocalCorners() const;
  std::array<Vector3, 4> WorldCorners() const;
  Rect LocalRect() const;  // relative to the pivot
  // Returns the bounds of the active widgets of a subtree, in the space of `in`.
  static Rect BoundsOf(const GameObject* object, const GameObject* in);

  UiPanel* Panel() const;  // the panel that draws the widget
  float AlphaOnScreen() const;

  void MarkChanged();  // requests a redraw
  void MarkLayout();   // requests a new layout, also for widgets that depend on it

  // The size of the widget's own content at a given width; 0: unlimited width.
  virtual Vector2 ContentSize(float /*atWidth*/) { return {0, 0}; }
  virtual bool GivesWay() const { return true; }  // gets narrower when a row is too full

  Placing* FindPlacing() const { return placing.get(); }
  Placing& MakePlacing();                                        // the layout pass then places the widget
  Vector2 Place() const { return place; }                        // where the last layout pass put it
  void MoveFromPlace(const Vector2& by);                         // offset from `Place()`, kept when the layout changes
  std::uint32_t LayoutVersion() const { return layoutVersion; }  // grows when anything below it was laid out

  // Draws into the panel's canvas, in the widget's space. The canvas applies the alpha.
  virtual void Draw(UiCanvas& /*canvas*/) {}
  bool masks = false;        // clips its children to its own area
  Vector2 drawnAside{0, 0};  // offset for drawing, also of its children, as for a pressed button

  void ChildrenChanged() override;
  void Enabled() override;
  void Disabled() override;

 protected:
  ::Color Tint() const { return color.WithAlpha(1); }

 private:
  friend class Layout;
  ::Color color;
  int width = 100, height = 100, depth = 0;
  ::Pivot pivot = ::Pivot::Center;
  std::array<std::unique_ptr<Anchor>, 4> anchors;

  std::unique_ptr<Placing> placing;
  Vector2 place{0, 0}, aside{0, 0};
  Vector2 measured{0, 0};
  float measuredFor = -1;  // the width that `measured` holds for; -1: not measured
  bool placed = false;     // by a layout pass
  bool arranged = false;   // what lies below is in its place
  std::uint32_t layoutVersion = 0;
};
