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

// Shows one painted view of the hole behind the things that move, and gives the world's camera the place and the lens
// with which that view was painted. The screen is a window onto the picture, which `pan` moves and zooms.
class GameCamera final : public TemplateParts {
 public:
  static GameCamera* Instance() { return *instance; }  // absent outside a game

  Weak<Camera> worldCamera;
  Ref<CameraPan> pan;
  std::optional<CoverageDef> activeCoverageDef;
  Event<void(GameCamera*)> onCoverageActivated;
  Event<void(bool enabled)> onAdvancedViewActivated;

  // Showing a view
  bool ActivateCoverage(CoverageLoader* loader);  // false, and nothing changes, when its files can't be used
  void ActivateCoverageDef(const CoverageDef& coverageDef, const Ref<Texture>& image, const Ref<Texture>& depth);
  Ref<Run> LoadCoverageDef(const CoverageDef& coverageDef);  // downloads and shows it, past the cache

  void RenderUpdate();  // once a frame, after everything has moved
  Vector2 GetPixelSize() const;

  // Pixels of the picture from its top left corner, and the feet in front of the camera.
  Vector3 WorldToImagePoint(const Vector3& worldPos) const;
  bool IsPointVisibleInImage(const Vector3& worldPos) const;
  static Matrix4 GetImageProjectionMatrix(const CoverageDef& coverageDef);

  GameObject* BackdropRoot() const { return backdropRoot; }  // in it, a unit is a pixel of the picture
  const Ref<Texture>& ActiveImage() const { return activeImageTexture; }
  // An object with a MeshRenderer that lies exactly over the picture, and is drawn right after it. It draws with a copy
  // of the material.
  static Ref<GameObject> CreateBackdropOverlay(const Material* material);
  static void SetSkybox(const Ref<Material>& material);  // in place of the picture
  static void RemoveSkybox();
  static void EnableAdvancedView(bool enable);  // while it is on, somebody else moves the world's camera

 private:
  void Created() override;
  void Destroyed() override;

  Routine DownloadAndActivate(CoverageDef coverageDef);
  void ShowTextures(const Ref<Texture>& image, const Ref<Texture>& depth);
  void ReleaseTextures();
  void PlaceBackdrop();
  Vector2 CenterFromLowerLeft() const;  // where the lens points, in pixels of the picture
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
