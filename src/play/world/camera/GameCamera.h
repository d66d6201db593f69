#pragma once
#include <optional>

#include "engine/draw/Camera.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/world/CoverageDef.h"

class CoverageLoader;
class Material;
class MeshRenderer;
class Texture;

// Shows one painted view of the hole behind the things that move, and gives the world's camera the place and the lens
// with which that view was painted. The screen is a window onto the picture that can be moved and zoomed.
class GameCamera final : public TemplateParts {
 public:
  static GameCamera* Instance() { return *instance; }  // absent outside a game

  Weak<Camera> worldCamera;
  std::optional<CoverageDef> activeCoverageDef;
  Event<void(GameCamera*)> onCoverageActivated;
  Event<void(bool enabled)> onAdvancedViewActivated;

  // Showing a view
  bool ActivateCoverage(CoverageLoader* loader);  // false, and nothing changes, when its files can't be used
  void ActivateCoverageDef(const CoverageDef& coverageDef, const Ref<Texture>& image, const Ref<Texture>& depth);
  Ref<Run> LoadCoverageDef(const CoverageDef& coverageDef);  // downloads and shows it, past the cache

  // A pan is (x, y, zoom): how many pixels of the screen its lower left corner lies from the picture's, and the pixels
  // of the screen for each of the picture.
  enum class Move { Cut, Blend };
  void LookAt(GameObject* target, Move move);  // keeps it in the middle from now on
  void SetPanTarget(const Vector3& pan, Move move);
  void SetDefaultPanValues(bool cutToPan);
  Vector3 GetDefaultPanValues() const;
  Vector3 ClampPanValues(const Vector3& pan) const;
  const Vector3& PanCurrentValues() const { return panCurrentValues; }
  float MinPanScale() const { return minPanScale; }  // the smallest zoom at which the picture covers the screen

  // The zoom on a followed object, as a multiple of the smallest: when it is near, and when it is far away.
  Value<float> panZoomMinScale{this, "panZoomMinScale", 1}, panZoomMaxScale{this, "panZoomMaxScale", 1};

  void RenderUpdate();  // once a frame, after everything has moved
  void UpdatePanAfterResize(const Vector2& oldSize, const Vector2& newSize);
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
  void Update() override;

  Routine DownloadAndActivate(CoverageDef coverageDef);
  void ShowTextures(const Ref<Texture>& image, const Ref<Texture>& depth);
  void ReleaseTextures();
  void PlaceBackdrop();
  Vector2 CenterFromLowerLeft() const;  // where the lens points, in pixels of the picture
  float ScaleToCover(const Vector2& screenSize) const;
  void UpdatePanTargetValues(const Vector3& worldPos);
  void UpdatePan(const Vector3& pan);

  Part<GameObject> backdropRoot{this, "backdropRoot"};
  Part<MeshRenderer> backdropImage{this, "backdropImage"};
  Value<float> panSmoothTime{this, "panSmoothTime", 0.25f};
  Value<float> panZoomMinDistance{this, "panZoomMinDistance", 60}, panZoomMaxDistance{this, "panZoomMaxDistance", 600};

  Ref<Material> backdropMaterial;
  Ref<Texture> activeImageTexture, activeDepthTexture;
  Matrix4 imageProjectionMatrix{1};
  Rect imageRect;

  Weak<GameObject> panTarget;
  Vector2 panTargetScreenPos{0, 0};
  Vector3 panCurrentValues{0, 0, 1}, panTargetValues{0, 0, 1};
  float minPanScale = 1, panDefaultZoomMinScale = 1, panDefaultZoomMaxScale = 1;
  bool panCut = true, panningEnabled = true;

  static inline ProcessWide<Weak<GameCamera>> instance;
};

// Decides what the camera on its object clears.
class CameraBackground final : public Component {
 public:
  Camera::Clear flagToSetOnStart = Camera::Clear::Color;

 private:
  void Started() override;
};
