#pragma once
#include <optional>

#include "engine/draw/Camera.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/world/CoverageDef.h"

class CameraPan;
class CoverageLoader;
class Material;
class MeshRenderer;
class Texture;

// Shows one pre-rendered view of the hole behind the moving objects, and gives the world's camera the position and lens
// of that view. The screen shows a part of the picture, which `pan` moves and zooms.
class GameCamera final : public TemplateParts {
 public:
  static GameCamera* Instance() { return *instance; }  // null outside a game

  Weak<Camera> worldCamera;
  Ref<CameraPan> pan;
  std::optional<CoverageDef> activeCoverageDef;
  Event<void(GameCamera*)> onCoverageActivated;
  Event<void(bool enabled)> onAdvancedViewActivated;

  // Showing a view
  bool ActivateCoverage(CoverageLoader* loader);  // false, and nothing changes, when its files can't be used
  void ActivateCoverageDef(const CoverageDef& coverageDef, const Ref<Texture>& image, const Ref<Texture>& depth);
  Ref<Run> LoadCoverageDef(const CoverageDef& coverageDef);  // downloads and shows the view without the cache

  void RenderUpdate();  // once a frame, after everything has moved
  Vector2 GetPixelSize() const;

  // x and y are pixels from the picture's top left corner, z is the distance in front of the camera in feet.
  Vector3 WorldToImagePoint(const Vector3& worldPos) const;
  bool IsPointVisibleInImage(const Vector3& worldPos) const;
  static Matrix4 GetImageProjectionMatrix(const CoverageDef& coverageDef);

  GameObject* BackdropRoot() const { return backdropRoot; }  // its local unit is a pixel of the picture
  const Ref<Texture>& ActiveImage() const { return activeImageTexture; }
  // Creates an object with a MeshRenderer that exactly covers the picture and is drawn right after it, with a copy of
  // `material`.
  static Ref<GameObject> CreateBackdropOverlay(const Material* material);
  static void SetSkybox(const Ref<Material>& material);  // instead of the picture
  static void RemoveSkybox();
  static void EnableAdvancedView(bool enable);  // while enabled, the advanced view moves the world's camera

 private:
  void Created() override;
  void Destroyed() override;

  Routine DownloadAndActivate(CoverageDef coverageDef);
  void ShowTextures(const Ref<Texture>& image, const Ref<Texture>& depth);
  void ReleaseTextures();
  void PlaceBackdrop();
  Vector2 CenterFromLowerLeft() const;  // the lens's centre, in pixels of the picture
  void ShowWindow(const Rect& window);

  Part<GameObject> backdropRoot{this, "backdropRoot"};
  Part<MeshRenderer> backdropImage{this, "backdropImage"};

  Ref<Material> backdropMaterial;
  Ref<Texture> activeImageTexture, activeDepthTexture;
  Matrix4 imageProjectionMatrix{1};
  Rect imageRect;
  bool panningEnabled = true;

  static inline ProcessWide<Weak<GameCamera>> instance;
};

// Decides what the camera on its object clears. Nothing in the game uses it yet.
class CameraBackground final : public Component {
 public:
  Camera::Clear flagToSetOnStart = Camera::Clear::Color;

 private:
  void Started() override;
};
