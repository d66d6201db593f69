#pragma once
#include <array>
#include <string>
#include <vector>

#include "data/CoverageIncludeDef.h"
#include "engine/ui/templates/TemplateParts.h"

class DashedLine;
class MinimapCameraIcon;
class TextureWidget;
class Widget;
struct CoverageDef;

// The painted map of a hole or its green, with a marker for each thing that stands there.
class MinimapPicture final : public TemplateParts {
 public:
  using MiniMapAsset = CoverageIncludeDef::MiniMapAsset;
  enum class Mode { None, Fairway, Green, VelMora };  // VelMora: camera buttons, but no map
  static Mode GetMapMode();
  static Texture* GetTextureForMode(Mode mode);

  Part<GameObject> map{this, "map"};  // the clicked object when the map is tapped

  void UpdateMode(Mode to);
  Mode ShownMode() const { return mode; }
  bool Shows(Mode wanted) const;
  const MiniMapAsset* UpdateMap();  // shows the mode's map and returns its layout; null if the mode has no map

  // The markers
  void CreateMarkers();
  bool HasMarkers() const { return bool(objectsR); }
  void UpdateObjectPositions();
  void UpdateAvatarPositions();
  Ref<MinimapCameraIcon> CreateCameraIcon(const CoverageDef& view, const std::string& name, int number) const;
  Vector3 AvatarMapPosition() const;
  Vector3 PinMapPosition() const;
  void UpdateAimPanelPosFTE(const Vector3& position) { fteAimPanelPos = position; }

  std::array<Vector3, 4> WorldCorners() const;
  bool IsOnMap(const Vector3& world) const;

 private:
  struct MapAvatarSprite {
    std::string userId;
    Ref<Widget> sprite;
  };

  void LateUpdate() override;
  int LateUpdateOrder() const override { return 110; }  // after the world's objects have moved
  void SetGamePosition(Widget& marker, const Vector3& position) const;
  void UpdateAimLine() const;

  Part<TextureWidget> mapTexture{this, "mapTexture"};
  Part<GameObject> objects{this, "objects"}, cameraMapParent{this, "cameraMapParent"};
  Part<Widget> pinPrefab{this, "pinPrefab"}, ballPrefab{this, "ballPrefab"};
  Part<Widget> aimPrefab{this, "aimPrefab"}, avatarPrefab{this, "avatarPrefab"};
  Part<MinimapCameraIcon> cameraPrefab{this, "cameraPrefab"};

  // Markers are children of `objectsT`, with positions in feet; its parents move, scale and turn them onto the map.
  Ref<GameObject> objectsR, objectsS, objectsT, camerasS;
  Ref<Widget> mapPin, mapBall, mapAim;
  Ref<DashedLine> aimLine;
  std::vector<MapAvatarSprite> avatarSprites;
  Vector3 fteAimPanelPos{20000, 0, 20000};

  Mode mode = Mode::None;
  MiniMapAsset mapAsset;
  float feetPerPixel = 1;
  Quaternion inverseObjectRotation{1, 0, 0, 0};  // keeps markers upright on a map that is turned
};
