#include "ui/UIHelper.h"

#include "engine/ui/Sprite.h"
#include "ui/PanelFactory.h"

namespace UIHelper {
Vector3 AutoToNoneTransform(const GameObject* autoObject, const GameObject* noneObject) {
  const Vector3 place = autoObject->transform.Position();
  return ViewPortToNoneTransform(PanelFactory::Instance()->PixelPerfectCamera()->WorldToViewport(place), noneObject);
}
Vector3 NoneToNoneTransform(const GameObject* source, const GameObject* target) {
  return target->transform.InverseTransformPoint(source->transform.Position());
}
Vector3 ViewPortToNoneTransform(const Vector3& viewportPoint, const GameObject* target) {
  const Vector3 world = PanelFactory::Instance()->FixedSizeCamera()->ViewportToWorld(viewportPoint);
  return target->transform.InverseTransformPoint(world);
}

void ConnectSprite(Sprite& sprite, const Transform& first, const Transform& second, bool useWidth,
                   float rotationOffset) {
  const Vector2 way(first.Position() - second.Position());
  const float angle = glm::length(way) > 0.00001F ? glm::degrees(std::atan2(way.y, way.x)) : 0;
  sprite.gameObject->transform.SetLocalEulerAngles({0, 0, angle + rotationOffset});
  const int length = int(glm::distance(first.LocalPosition(), second.LocalPosition()));
  if (useWidth) {
    sprite.SetWidth(length);
  } else {
    sprite.SetHeight(length);
  }
}
}  // namespace UIHelper

namespace UIRootHelper {
Vector2 FromRootToPixelPerfect(const UiRoot* root, const Vector2& length) {
  return length / root->UnitsPerPixel();  // the root itself fits the screen only after this frame's updates
}
Vector2 FromAutoToNone(const Vector2& length) {
  return FromRootToPixelPerfect(PanelFactory::Instance()->GetFixedSizeRoot(), length);
}
Vector2 FromBaseWidthToNone(const Vector2& length) {
  return FromRootToPixelPerfect(PanelFactory::Instance()->GetFixedSizeBaseWidthRoot(), length);
}
}  // namespace UIRootHelper
