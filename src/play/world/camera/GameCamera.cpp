/*
 * Puts a pre-rendered picture with its depth behind the scene and makes the camera see the world
 * through the same lens. Activating a view stores its definition and textures, starts the pan,
 * places the backdrop, moves the camera and then tells the listeners. From then on `RenderUpdate`
 * takes the pan's window each frame and crops both the picture and the projection to it. The
 * static functions work on the current instance, and the skybox and advanced view functions skip
 * the camera's part if there is none.
 */
#include "play/world/camera/GameCamera.h"

#include "core/logging/DebugUtils.h"
#include "core/util/MatrixHelper.h"
#include "data/MediaProvider.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/object/Clock.h"
#include "engine/scene/Shapes.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/SkyboxController.h"
#include "services/ErrorTrackingManager.h"

static constexpr float backdropSafetyMargin = 8;  // feet between the picture and the far plane

void GameCamera::Created() {
  *instance = this;
  worldCamera = PartOf<Camera>(gameObject);
  pan = Ref<CameraPan>(PartOf<CameraPan>(gameObject));
  backdropImage->mesh = New<Mesh>(Shapes::ScreenQuad());
  backdropImage->castsShadows = backdropImage->receivesShadows = false;
  backdropImage->SetEnabled(false);  // There is nothing to show before the first view.
  backdropMaterial = backdropImage->materials.at(0);
}

void GameCamera::Destroyed() {
  ReleaseTextures();
  // Another camera may have registered itself before this one goes, and its entry must stay.
  if (*instance == this) *instance = nullptr;
}

bool GameCamera::ActivateCoverage(CoverageLoader* loader) try {
  ErrorTrackingManager::LeaveBreadcrumb("GameCamera.ActivateCoverage()");
  const Ref<CoverageLoader> kept(loader);  // Listeners of `onCoverageActivated` may change the cache.
  // Both textures are made before anything is shown. If either throws, the current view is still
  // complete and the result is false.
  loader->image.MakeTexture();
  loader->depth.MakeTexture();
  ActivateCoverageDef(loader->coverageDef, loader->image.TakeTexture(), loader->depth.TakeTexture());
  // `CoverageLoaderCache` evicts by this time, so it must be set on each showing.
  loader->lastActivated = Clock::Time();
  return true;
} catch (const CoverageLoaderException& error) {
  DebugUtils::LogHandledException(error, LogLevel::Info);
  return false;
}

// Takes over both textures: the camera releases them when the next view replaces them or when it
// is destroyed.
void GameCamera::ActivateCoverageDef(const CoverageDef& coverageDef, const Ref<Texture>& image,
                                     const Ref<Texture>& depth) {
  const std::string step = "GameCamera.ActivateCoverageDef[" + coverageDef.id + "] - ";
  ErrorTrackingManager::LeaveBreadcrumb(*gameObject, step + "Start");

  ShowTextures(image, depth);
  // The definition and `imageRect` must be set before `PlaceBackdrop`, which reads both.
  activeCoverageDef = coverageDef;
  imageProjectionMatrix = GetImageProjectionMatrix(coverageDef);
  // The pan uses the size in the definition, even if a picture of another resolution is shown.
  imageRect = Rect::FromSize({0, 0}, glm::max(coverageDef.ImageSize(), 1.0f));
  pan->Begin(imageRect.Size());
  PlaceBackdrop();
  gameObject->transform.SetLocalPosition(coverageDef.cameraPos.EnginePosition());
  gameObject->transform.SetLocalRotation(coverageDef.cameraPos.EngineRotation());

  // Raised last, so that listeners find the new definition, textures and camera position. The
  // projection follows in the next `RenderUpdate`.
  onCoverageActivated.Raise(this);
  ErrorTrackingManager::LeaveBreadcrumb(*gameObject, step + "Completed");
}

void GameCamera::ShowTextures(const Ref<Texture>& image, const Ref<Texture>& depth) {
  backdropImage->SetEnabled(true);
  backdropMaterial->SetTexture("_MainTex", image);
  backdropMaterial->SetTexture("_DepthTex", depth);
  Material::Shared().SetTexture("jex_BackdropImage", image);
  Material::Shared().SetTexture("jex_BackdropDepth", depth);
  // The materials already point to the new textures here, so they don't refer to released ones.
  ReleaseTextures();
  activeImageTexture = image;
  activeDepthTexture = depth;
}

// Doesn't clear the members. `ShowTextures` overwrites them right away, and `Destroyed` has no
// more use for them.
void GameCamera::ReleaseTextures() {
  if (activeImageTexture) activeImageTexture->Release();
  if (activeDepthTexture) activeDepthTexture->Release();
}

// Puts the picture close to the far plane, scaled so that each pixel lies where the lens projects it.
void GameCamera::PlaceBackdrop() {
  // The lens distance is in pixels, so the quotient is the size of one pixel at the backdrop. With
  // a far plane of 2008 the backdrop is 2000 feet away; a lens distance of 1000 then gives 2 feet
  // per pixel, and a picture 1920 pixels wide becomes 3840 feet wide.
  const float distance = worldCamera->farPlane - backdropSafetyMargin;
  const float feetPerPixel = distance / activeCoverageDef->cameraPos.distance;
  backdropRoot->transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
  // Shifts the picture so that the lens's centre, and not the middle of the picture, lies straight
  // ahead of the camera.
  backdropRoot->transform.SetLocalPosition({-feetPerPixel * CenterFromLowerLeft(), distance});
  backdropImage->gameObject->transform.SetLocalPosition({0, 0, 0});
  // The root's scale already turns pixels into feet, so the quad is simply as large as the picture
  // in pixels.
  backdropImage->gameObject->transform.SetLocalScale({imageRect.Size(), 1});
}

Vector2 GameCamera::CenterFromLowerLeft() const {
  const Vector2& center = activeCoverageDef->cameraPos.centerOfProjection;
  // The definition counts y from the top, while the backdrop and the pan's window count it from
  // the bottom.
  return {center.x, imageRect.Height() - center.y};
}

Vector2 GameCamera::GetPixelSize() const { return worldCamera->PixelSize(); }

void GameCamera::RenderUpdate() {
  if (!activeCoverageDef) return;
  // The followed point is passed on before the pan advances, so the window can react to it in the
  // same frame. `Advance` is skipped in the advanced view, but the window is still applied.
  if (const GameObject* followed = pan->Followed()) pan->Follow(WorldToImagePoint(followed->transform.Position()));
  if (panningEnabled) pan->Advance();
  ShowWindow(pan->Window());
}

// Crops the camera's projection to the visible part of the picture, so that objects and picture match.
void GameCamera::ShowWindow(const Rect& window) {
  // The first two numbers are the visible share of the picture, the last two its lower left
  // corner. A window of 500 by 250 at (250, 100) in a picture of 1000 by 500 gives (0.5, 0.5,
  // 0.25, 0.2).
  const Vector4 panZoom(window.Size() / imageRect.Size(), window.min / imageRect.Size());
  backdropMaterial->SetVector("_PanZoom", panZoom);
  Material::Shared().SetVector("jex_PanZoom", panZoom);

  // The same ratio as in `PlaceBackdrop`, but at the near plane. With a near plane of 1, a lens
  // distance of 1000 and the centre at (500, 250), the window from (250, 100) to (750, 350) gives
  // -0.25 to 0.25 across and -0.15 to 0.1 upwards. The two sides may differ, because the window
  // needn't lie around the lens's centre.
  const float feetPerPixel = worldCamera->nearPlane / activeCoverageDef->cameraPos.distance;
  const Vector2 low = (window.min - CenterFromLowerLeft()) * feetPerPixel;
  const Vector2 high = (window.max - CenterFromLowerLeft()) * feetPerPixel;
  worldCamera->SetProjection(MatrixHelper::PerspectiveOffCenterMatrix(low.x, high.x, low.y, high.y,
                                                                      worldCamera->nearPlane, worldCamera->farPlane));
}

Ref<Run> GameCamera::LoadCoverageDef(const CoverageDef& coverageDef) {
  return StartRoutine(DownloadAndActivate(coverageDef));
}

// The definition is passed by value because the routine continues after its caller has returned,
// when a reference could be dangling. The depth is requested only after the image has arrived, and
// an error in either leaves the current view as it is.
Routine GameCamera::DownloadAndActivate(CoverageDef coverageDef) {
  const auto loader = New<CoverageLoader>(coverageDef);
  loader->image.Start(MediaProvider::GetHDMediaUrl(coverageDef.url));
  co_await loader;
  if (!loader->Error().empty()) {
    DebugUtils::LogError("error loading coverage image: " + loader->Error());
    co_return;
  }
  loader->depth.Start(MediaProvider::GetHDMediaUrl(coverageDef.maskUrl));
  co_await loader;
  if (!loader->Error().empty()) {
    DebugUtils::LogError("error loading coverage depth: " + loader->Error());
    co_return;
  }
  if (loader->CanActivate()) ActivateCoverageDef(coverageDef, loader->image.TakeTexture(), loader->depth.TakeTexture());
}

Matrix4 GameCamera::GetImageProjectionMatrix(const CoverageDef& coverageDef) {
  const CoverageDef::CameraPos& lens = coverageDef.cameraPos;
  return MatrixHelper::GetImageProjectionMatrix(lens.centerOfProjection.x, lens.centerOfProjection.y, lens.distance);
}

Vector3 GameCamera::WorldToImagePoint(const Vector3& worldPos) const {
  // Uses the lens of the whole picture and not the cropped projection, so the result doesn't
  // depend on pan or zoom. The camera looks along its negative z axis, hence the changed sign of
  // the depth.
  const Vector4 seen = worldCamera->WorldToCamera() * Vector4(worldPos, 1);
  const Vector4 projected = imageProjectionMatrix * seen;
  return {Vector2(projected) / projected.w, -seen.z};
}

bool GameCamera::IsPointVisibleInImage(const Vector3& worldPos) const {
  const Vector3 point = WorldToImagePoint(worldPos);
  // A point behind the camera can also be projected into the rectangle, so the depth must be
  // checked too.
  return point.z > 0 && imageRect.Contains(Vector2(point));
}

Ref<GameObject> GameCamera::CreateBackdropOverlay(const Material* material) {
  const GameCamera& camera = *Used(Instance());
  const auto overlay = GameObject::Create("overlay", camera.backdropRoot);
  // Takes the size of the view shown now. A later view of another size doesn't resize the overlay.
  overlay->transform.SetLocalScale({camera.imageRect.Size(), 1});
  const auto renderer = overlay->Add<MeshRenderer>();
  renderer->mesh = New<Mesh>(Shapes::ScreenQuad());
  renderer->castsShadows = renderer->receivesShadows = false;
  // The queue is changed on a copy, so the caller's material keeps its own.
  renderer->materials = {material->Copy()};
  renderer->materials[0]->SetQueue(camera.backdropMaterial->Queue() + 1);
  return overlay;
}

static SkyboxController* FindSkyboxController() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  return objects ? static_cast<SkyboxController*>(objects->skyboxController) : nullptr;
}

void GameCamera::SetSkybox(const Ref<Material>& material) {
  if (SkyboxController* sky = FindSkyboxController()) sky->SetSkybox(material);
  if (const GameCamera* camera = Instance()) {
    // Deactivates the object and not just the renderer. `ShowTextures` enables the renderer for
    // each new view, which would otherwise bring the picture back in front of the sky.
    camera->backdropImage->gameObject->SetActive(false);
    camera->worldCamera->clear = Camera::Clear::DepthOnly;
  }
}

void GameCamera::RemoveSkybox() {
  if (const GameCamera* camera = Instance()) {
    camera->backdropImage->gameObject->SetActive(true);
    camera->worldCamera->clear = Camera::Clear::Color;
  }
  if (SkyboxController* sky = FindSkyboxController()) sky->ClearSkybox();
}

void GameCamera::EnableAdvancedView(bool enable) {
  if (GameCamera* camera = Instance()) {
    // The flag changes before the event, so listeners already find the pan stopped or running
    // again.
    camera->panningEnabled = !enable;
    camera->onAdvancedViewActivated.Raise(enable);
  }
}

void CameraBackground::Started() {
  if (auto* camera = gameObject->Find<Camera>()) camera->clear = flagToSetOnStart;
}
