#pragma once
#include <memory>
#include <optional>

#include "engine/draw/Rect.h"
#include "engine/object/Component.h"

class Camera;
class Material;
class MeshRenderer;
class RenderTarget;
class UiCanvas;
struct UiShapes;

// Shows the panel on its object in the world, where the object's scale sets the length of a unit. Widgets are drawn at
// the size that the camera sees, so they are as sharp as on the screen if the object is turned like the camera. A mesh
// shows the result, and the camera's ray hits the panel's colliders.
class WorldPanel final : public Component {
 public:
  WorldPanel(Camera* camera, Ref<Material> material);  // the widgets become the material's `_MainTex`

  std::optional<Vector3> PointUnder(const Vector2& pixel) const;  // in the panel's plane
  static void PaintAll();                                         // call after the layout and before the world is drawn

 private:
  void Created() override;
  void Enabled() override;
  void Disabled() override;

  void Paint();
  void PaintWidgets(UiCanvas& canvas, float pixelsPerUnit);
  void PlaceMesh(const Vector2& origin, float pixelsPerUnit);

  const Weak<Camera> camera;
  const Ref<Material> material;
  Ref<MeshRenderer> renderer;
  Ref<RenderTarget> picture;
  Rect pictureArea;  // in pixels from the panel's origin
  std::shared_ptr<const UiShapes> painted;
};
