#pragma once
#include "engine/draw/PixelAreas.h"
#include "engine/draw/UiCanvas.h"
#include "engine/draw/UiShapes.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"

// How a panel is shown on the screen.
struct ShownPanel {
  UiCanvas* canvas = nullptr;
  std::shared_ptr<const UiShapes> shapes;  // the canvas's shapes at that time
  float pixelsPerUnit = 1;
  int glyphVersion = 0;  // version of the glyph atlas
  Matrix4 toRoot{1};
  float alpha = 1;
  std::optional<UiCanvas::Clip> clip;
  bool operator==(const ShownPanel&) const = default;
};

// Keeps the shapes of one panel, and rebuilds them when its widgets have changed.
class PanelDrawing {
 public:
  ShownPanel Show(UiPanel& panel, const GameObject& root, float pixelsPerUnit, std::uint32_t version);

 private:
  struct Item {
    Widget* widget;
    Matrix4 toPanel;
    float alpha;
    int mask, order;
  };
  struct Mask {
    Item of;
    int outer;
  };
  struct Stand {  // where an object stood when it was drawn
    Weak<GameObject> object;
    Vector3 position, scale;
    Quaternion rotation;
  };

  bool IsCurrent(const Rect& view, float pixelsPerUnit, std::uint32_t version) const;
  void Build(const UiPanel& panel, float pixelsPerUnit);
  void Collect(GameObject& object, const Matrix4& toPanel, float alpha, int mask);
  void SetMask(int from, int to);

  UiCanvas canvas;
  std::vector<Item> items;
  std::vector<Mask> masks;
  std::vector<Stand> stands;
  Rect built;  // only widgets in this area were drawn
  std::uint32_t builtVersion = 0;
};

// All enabled panels. Larger depths are in front; at the same depth, newer screens are.
std::vector<UiPanel*> PanelsFromBackToFront();

// The picture of all panels on the screen.
class PanelsPicture final {
 public:
  // Adds the areas of the screen that have changed since the last call.
  void Update(PixelAreas& changed);
  void Draw() const;

 private:
  struct Seen {
    ShownPanel panel;
    std::vector<ShownValues> values;  // one for each batch of its shapes
    Rect area;                        // in pixels of the screen
  };
  static void AddChanges(const Seen& before, const Seen& now, PixelAreas& changed);

  std::vector<Seen> panels;
};
