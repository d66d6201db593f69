#pragma once
#include "engine/draw/PixelAreas.h"
#include "engine/draw/UiCanvas.h"
#include "engine/draw/UiShapes.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"

// A panel as it stands on the screen.
struct ShownPanel {
  UiCanvas* canvas = nullptr;
  std::shared_ptr<const UiShapes> shapes;  // that the canvas held at that time
  float pixelsPerUnit = 1;                 // of the shapes
  int glyphVersion = 0;                    // of the atlas that their letters lie in
  Matrix4 toRoot{1};
  float alpha = 1;
  std::optional<UiCanvas::Clip> clip;
  bool operator==(const ShownPanel&) const = default;
};

// The shapes of one panel, and whether they still show what its widgets are.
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
  Rect built;  // what lies outside wasn't drawn
  std::uint32_t builtVersion = 0;
};

// All panels, those with a larger depth in front; of the same depth, the newer screen.
std::vector<UiPanel*> PanelsFromBackToFront();

// What the panels show on the screen.
class PanelsPicture final {
 public:
  // Looks anew, and adds where the screen shows something else than before.
  void Update(PixelAreas& changed);
  void Draw() const;

 private:
  struct Seen {
    ShownPanel panel;
    std::vector<ShownValues> values;  // that each of its batches is drawn with
    Rect area;                        // in pixels of the screen
  };
  static void AddChanges(const Seen& before, const Seen& now, PixelAreas& changed);

  std::vector<Seen> panels;
};
