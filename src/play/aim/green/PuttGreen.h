#pragma once
#include <array>
#include <memory>

#include "engine/draw/Camera.h"
#include "engine/draw/MeshRenderer.h"
#include "play/aim/aimer/GridGeometry.h"
#include "play/aim/green/GreenViewBallController.h"

class Terrain;

// A block cut out of the green: its surface coloured by steepness, four walls of soil and a rim of grass, with balls
// that show which way it falls.
class PuttGreen final : public TemplateParts {
 public:
  std::shared_ptr<const Terrain> terrain;
  float staticFriction = 0;
  static float StaticFriction(float greenSpeed) { return std::max(1 - greenSpeed / 12, 0.0f); }

  // For `PuttViewCommand`: the camera follows `lookAtPoint`, which the pivot turns.
  Part<GameObject> lookAtPivot{this, "lookAtPivot"}, lookAtPoint{this, "lookAtPoint"};
  Part<Camera> skyBoxCamera{this, "skyBoxCamera"};
  Value<Ref<Material>> skyboxMaterial{this, "skyboxMaterial", nullptr};

  // Builds all meshes for an area in local x and z.
  void SetGridRect(const Rect& rect, float cellSize, const Vector2& offset);
  Color GetColor(float steepness) const;
  std::optional<float> SurfaceAt(const Vector3& point) const;  // its height in the world; absent beside the block

  void FadeIn();
  void FadeOut();
  void SetVisible(bool visible);

  void UpdateDropBalls();
  void CreateBall(const Vector3& position, const Vector3& force = {0, 0, 0});
  void CreateBalls(const Vector3& pin, const Vector3& player);  // a row across the line of the putt, pushed along it
  const std::vector<Ref<GreenViewBallController>>& Balls() const { return greenViewBalls; }
  Routine ResetBall();  // drops the balls again and again
  void ResetBalls();    // stops the balls at their starts
  void RestartBalls();
  void Clear();

  void Created() override;

 private:
  struct Edge {
    Vector3 pos, offset;
  };
  using Points = std::vector<Vector3>;

  Vector2 GridPoint(int ix, int iy) const;
  Vector3 ToWorld(const Vector2& place) const { return gameObject->transform.TransformPoint({place.x, 0, place.y}); }
  Color ShadeAt(const Vector3& point) const;
  void CreateMesh();
  void UpdateMesh();
  Points Border(int ix, int iy, int stepX, int stepY) const;
  void UpdateGroundMesh(std::size_t index, const Points& points, float lowestPoint);
  void UpdateOutlineMesh(const std::vector<Edge>& edges);
  void FadeTo(const Color& surfaceColor, const Color& soilColor);

  Part<MeshRenderer> surface{this, "surface"};
  Part<GameObject> greenViewBallPrefab{this, "greenViewBallPrefab"};
  Part<MeshRenderer> groundPrefab{this, "groundPrefab"}, grassPrefab{this, "grassPrefab"};
  Value<Ref<Texture>> heightGradient{this, "heightGradient", nullptr};  // steep at its left end, flat at its right
  Value<Color> groundColor{this, "groundColor", {}}, undergroundColor{this, "undergroundColor", {}};
  Value<float> uvMainTextureFactor{this, "uvMainTextureFactor", 0.25f};
  Value<float> uvDetailTextureFactor{this, "uvDetailTextureFactor", 10};
  Value<float> grassSizeOffset{this, "grassSizeOffset", 1};  // the width of the rim

  GridExtent extent;
  float gridSize = 1;
  Vector2 gridOffset{0};
  std::array<Ref<MeshRenderer>, 4> groundObjects;
  Ref<MeshRenderer> outLineObject;
  std::vector<Ref<GreenViewBallController>> greenViewBalls;
};
