#pragma once
#include <memory>
#include <optional>

#include "engine/draw/Rect.h"
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

class Terrain;
class TerrainMesh;

// The shadows of the figure and the pin. The sun casts them on two meshes that follow the painted ground.
class SunShadows final : public Component {
 public:
  Ref<TerrainMesh> avatarGround, pinGround;  // set before the first hole

  void SetupHole(const std::shared_ptr<const Terrain>& terrain, const Vector3& alongSun, const Vector3& cup,
                 bool isTeeFloating);
  void PlaceAvatar(const Vector3& place);
  void SetupShot();  // call when figure and pin are in place
  void Hide(bool hide);
  void Refresh();  // call when the visible objects have changed

  // Returns how far from the camera shadows reach. Pass infinity for an object that isn't in the picture or has no
  // shadow.
  static float Reach(float toAvatar, float toPin);

 private:
  void Created() override;
  void MergeExtents();

  std::optional<Rect> ownExtents;     // original extents of the figure's ground
  std::optional<Rect> mergedExtents;  // joined with the pin's ground; empty if the two don't overlap
};
