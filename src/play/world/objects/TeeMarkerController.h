#pragma once
#include "play/world/objects/TeeMarkerAssetBundle.h"

class GameCamera;
struct CoverageDef;

// Draws the two tee markers on views that show a tee, with pictures that match the sun's direction.
class TeeMarkerController final : public Component {
 public:
  enum class Position { Left, Right };
  static constexpr int shadowSector = 7;

  std::string AssetId() const { return teeMarkerAssetBundle ? teeMarkerAssetBundle->id : ""; }
  void SetAssetBundle(std::unique_ptr<TeeMarkerAssetBundle> bundle);

  // Returns which of the lit pictures (1 to 6) fits the sun's direction in degrees and the camera's yaw in radians.
  static int SunSector(int sunDirection, float cameraTurn);

  void Started() override;
  void Destroyed() override { SetAssetBundle(nullptr); }

 private:
  void OnCoverageActivated(GameCamera* camera);
  void ShowMarker(Position position, Ref<GameObject>& marker, const GameCamera& camera);
  std::optional<TeeMarkerAsset> FindPicture(Position position, const CoverageDef& view) const;
  void DestroyMarkers();

  std::unique_ptr<TeeMarkerAssetBundle> teeMarkerAssetBundle;
  Ref<GameObject> leftMarker, rightMarker;
};
