#pragma once
#include <memory>
#include <optional>

#include "engine/draw/Rect.h"
#include "engine/object/Component.h"
#include "engine/object/Transform.h"

class Terrain;
class TerrainMesh;

// The shadows of the figure and the pin, on the world root's object. The sun casts them on two pieces of ground that
// follow the painted one.
class SunShadows final : public Component {
 public:
  Ref<TerrainMesh> avatarGround, pinGround;  // given before the first hole

  void SetupHole(const std::shared_ptr<const Terrain>& terrain, const Vector3& alongSun, const Vector3& cup,
                 bool isTeeFloating);
  void PlaceAvatar(const Vector3& place);
  void SetupShot();  // once figure and pin stand where they belong
  void Hide(bool hide);
  void Refresh();  // what is seen has changed

  // How far from the camera shadows reach. What isn't in the picture or has no shadow is infinitely far away.
  static float Reach(float toAvatar, float toPin);

 private:
  void Created() override;
  void MergeExtents();

  std::optional<Rect> ownExtents;     // of the figure's ground, as its template has it
  std::optional<Rect> mergedExtents;  // with the pin's, where the two overlap
};
