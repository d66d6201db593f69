#pragma once
#include <functional>
#include <span>
#include <vector>

#include "engine/draw/MeshRenderer.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/aim/aimer/GridGeometry.h"

class TweenMaterialColor;

// A dot that runs downhill between two corners of a grid, again and again.
struct AimGridPip {
  struct Pace {
    float speed = 0;                                           // fraction of the line per second, for each foot of fall
    float smallSlopeThreshold = 0, smallSlopeSpeedFactor = 1;  // for falls up to the threshold, in feet
  };

  std::size_t index1 = 0, index2 = 0;
  float t = 0.5f;

  Vector3 UpdatePip(std::span<const Vector3> vertices, const Pace& pace, float seconds);  // returns the new position
};

// Lines over the ground, coloured by their height, with dots that run downhill on them.
class AimGrid : public TemplateParts {
 public:
  enum class PipDirection { LeftRight, UpDown };
  using HeightFunc = std::function<float(const Vector3& world)>;

  HeightFunc heightFunc;
  float heightRange = 0;
  Weak<GameObject> relativeObject;  // colours show the height above this object; null: above the grid's own object
  AimGridPip::Pace pipPace;
  bool isPuttingGrid = false;  // otherwise the dots are slower in larger cells

  // The area is in the object's space, with its y along z. The lines lie on the ground after the next `UpdateMesh`.
  void SetGridRect(const Rect& area, float cellSize, const Vector2& offset);
  virtual void UpdateMesh();
  Color GetColor(float heightDifference) const;
  const GridExtent& Extent() const { return extent; }

  float Alpha() const { return alpha; }
  void SetAlpha(float to);  // at 0 it is switched off
  void SetVisible(bool visible);
  void BrightenGrid(bool bright);

  PipDirection CurrentPipDirection() const { return pipDirection; }
  void SetPipDirection(PipDirection direction);
  bool PipsVisible() const { return pipsVisible && alpha > 0; }
  void SetPipsVisible(bool visible);
  void MovePipsToCenter();
  const std::vector<AimGridPip>& Pips() const { return gridPips; }

 protected:
  virtual MeshData::Part CreateShape() const;  // lines or triangles between the corners
  std::uint32_t CornerAt(int ix, int iy) const { return std::uint32_t(extent.GetVertexIndex(ix, iy)); }

  Ref<MeshRenderer> lines;
  GridExtent extent;

 private:
  void Created() override;
  void LateUpdate() override;
  void CreateMesh();
  void CreatePips();

  Part<MeshRenderer> pipRoot{this, "pipRoot"};  // All dots are one mesh, for there can be a thousand.
  Value<Ref<Texture>> heightGradient{this, "heightGradient", nullptr};
  Value<Color> dimColor{this, "dimColor", colors::White}, brightColor{this, "brightColor", colors::White};
  Ref<TweenMaterialColor> colorTween;

  float gridSize = 0, alpha = 1;
  Vector2 gridOffset{0, 0};
  PipDirection pipDirection = PipDirection::LeftRight;
  bool pipsVisible = true;
  std::vector<AimGridPip> gridPips;
};

// A grid with filled cells. The texture coordinates count the cells. Nothing in the game uses it yet.
class AimGridWindows final : public AimGrid {
 public:
  void UpdateMesh() override;

 private:
  MeshData::Part CreateShape() const override;
};
