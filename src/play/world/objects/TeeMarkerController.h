#pragma once
#include "play/world/objects/TeeMarkerAssetBundle.h"

class GameCamera;
struct CoverageDef;

// Puts the pictures of the two tee markers onto the views that show a tee, lit as that view sees the sun.
class TeeMarkerController final : public Component {
 public:
  enum class Position { Left, Right };
  static constexpr int shadowSector = 7;

  std::string AssetId() const { return teeMarkerAssetBundle ? teeMarkerAssetBundle->id : ""; }
  void SetAssetBundle(std::unique_ptr<TeeMarkerAssetBundle> bundle);

  // Which of the six lit pictures, from 1, fits a sun (degrees) and a view's turn about the vertical (radians).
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
