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

// Lets the panel on its object stand in the world, where one of its units is as long as the object's scale says. Its
// widgets are painted as large as the camera sees them, so they are as sharp as those on the screen while the object is
// turned as the camera is. A mesh shows the result, and its colliders are hit by the camera's ray.
class WorldPanel final : public Component {
 public:
  WorldPanel(Camera* camera, Ref<Material> material);  // the material gets the widgets as its `_MainTex`

  std::optional<Vector3> PointUnder(const Vector2& pixel) const;  // in the panel's plane
  static void PaintAll();                                         // after the layout, and before the world is drawn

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
