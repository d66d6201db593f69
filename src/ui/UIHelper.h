#pragma once
#include "engine/object/Transform.h"

class GameObject;
class Sprite;
class UiRoot;

// Places on one root as they are on another. "Auto" is the pixel-perfect root, "None" the fixed-size one.
namespace UIHelper {
Vector3 AutoToNoneTransform(const GameObject* autoObject, const GameObject* noneObject);  // in the second one's space
Vector3 NoneToNoneTransform(const GameObject* source, const GameObject* target);
Vector3 ViewPortToNoneTransform(const Vector3& viewportPoint, const GameObject* target);

// Lays a line between two objects of one parent.
void ConnectSprite(Sprite& sprite, const Transform& first, const Transform& second, bool useWidth,
                   float rotationOffset);
}  // namespace UIHelper

// Lengths of the other roots in pixels, that is, in units of the pixel-perfect root.
namespace UIRootHelper {
Vector2 FromAutoToNone(const Vector2& length);
Vector2 FromBaseWidthToNone(const Vector2& length);
Vector2 FromRootToPixelPerfect(const UiRoot* root, const Vector2& length);
}  // namespace UIRootHelper
