#pragma once
#include "engine/object/Transform.h"

class GameObject;
class Sprite;
class UiRoot;

// Converts positions from one UI root to another. "Auto" is the pixel-perfect root, "None" the fixed-size one.
namespace UIHelper {
Vector3 AutoToNoneTransform(const GameObject* autoObject, const GameObject* noneObject);  // in noneObject's space
Vector3 NoneToNoneTransform(const GameObject* source, const GameObject* target);
Vector3 ViewPortToNoneTransform(const Vector3& viewportPoint, const GameObject* target);

// Stretches a sprite as a line between two objects with the same parent.
void ConnectSprite(Sprite& sprite, const Transform& first, const Transform& second, bool useWidth,
                   float rotationOffset);
}  // namespace UIHelper

// Converts lengths on other roots to pixels, the units of the pixel-perfect root.
namespace UIRootHelper {
Vector2 FromAutoToNone(const Vector2& length);
Vector2 FromBaseWidthToNone(const Vector2& length);
Vector2 FromRootToPixelPerfect(const UiRoot* root, const Vector2& length);
}  // namespace UIRootHelper
