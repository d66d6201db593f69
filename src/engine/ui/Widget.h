#pragma once
#include <array>
#include <memory>

#include "engine/draw/Color.h"
#include "engine/draw/Rect.h"
#include "engine/object/GameObject.h"

class UiCanvas;
class UiPanel;

// The point of a widget that stands at its object's position, and about which it turns and grows.
enum class Pivot { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight };
Vector2 PivotFraction(Pivot pivot);  // from the lower left corner, 0 to 1

enum class Side { Left, Right, Bottom, Top };

// One edge held at a share of a target's width or height, plus whole units. Without a target: of the parent.
struct Anchor {
  Weak<GameObject> target;
  float relative = 0;
  int absolute = 0;
};

// How long a side is where no anchors decide.
struct Length {
  enum class Kind { Fit, Fixed, Fill } kind = Kind::Fit;  // Fill: what the siblings leave, shared by weight
  float value = 1;
};

// How the layout pass places a widget. Widgets made by code have none: they stay where they are put.
struct Placing {
  struct Length width, height;  // there is a function of that name, too
  Vector2 at{-1, -1};           // this share of the widget stands at the same share of its room; -1: as the parent says
  Vector2 offset{0, 0};
  float left = 0, right = 0, bottom = 0, top = 0;  // kept free inside
  Vector2 least{0, 0}, most{1e9f, 1e9f};
  bool hidesMore = false;  // its content may be larger than it is
  bool floats = false;     // takes no place in a row, column or grid, and lies over it
  bool byCode = false;     // code has put it somewhere: only its size is ours
};

// A box on the screen: the base of everything that is drawn in a panel, and by itself a group that shows nothing.
// Positions are those of its object; sizes are final after the frame's layout pass.
class Widget : public Component {
 public:
  const ::Color& Color() const { return color; }
  void SetColor(const ::Color& to);
  float Alpha() const { return color.a; }  // also applies to all that lies below the object
  void SetAlpha(float to);

  int Width() const { return width; }
  int Height() const { return height; }
  void SetWidth(int units);
  void SetHeight(int units);
  void SetSize(int newWidth, int newHeight);
  void SetNativeSize();  // that of its content

  ::Pivot Pivot() const { return pivot; }
  void SetPivot(::Pivot to);           // the widget stays where it is
  int Depth() const { return depth; }  // larger ones lie in front, within their panel
  void SetDepth(int to);

  void SetAnchor(Side side, const Anchor& anchor);
  const Anchor* FindAnchor(Side side) const { return anchors[int(side)].get(); }
  void SetAnchorOffset(Side side, int absolute);  // the rest stays as the template has it

  // Lower left, upper left, upper right, lower right.
  std::array<Vector3, 4> LocalCorners() const;
  std::array<Vector3, 4> WorldCorners() const;
  Rect LocalRect() const;  // about the pivot
  // What the active widgets of a whole subtree cover, in the space of `in`.
  static Rect BoundsOf(const GameObject* object, const GameObject* in);

  UiPanel* Panel() const;  // that draws it
  float AlphaOnScreen() const;

  void MarkChanged();  // to be drawn anew
  void MarkLayout();   // to be laid out anew, with what depends on it

  // The size of its own content, for a given width; 0: as wide as it likes.
  virtual Vector2 ContentSize(float /*atWidth*/) { return {0, 0}; }
  virtual bool GivesWay() const { return true; }  // gets narrower when a row is too full

  Placing* FindPlacing() const { return placing.get(); }
  Placing& MakePlacing();                                        // and have the layout pass use it
  Vector2 Place() const { return place; }                        // where the last layout pass put it
  void MoveFromPlace(const Vector2& by);                         // to be seen elsewhere, also when the layout changes
  std::uint32_t LayoutVersion() const { return layoutVersion; }  // grows when anything below it was laid out

  // Into the canvas of its panel, in its own space. The canvas sees to the alpha.
  virtual void Draw(UiCanvas& /*canvas*/) {}
  bool masks = false;        // hides what lies below it and outside it
  Vector2 drawnAside{0, 0};  // with all below it, as a button does that is down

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
