#pragma once
#include "engine/object/GameObject.h"

class AvatarController;

// Turns around the vertical axis through the pivot. The angle is in degrees.
void TurnAbout(Transform& turned, const Vector3& pivot, float angle);

// Turns the menus' figure about the point between its ankles, where its shadow lies. In degrees.
class AvatarTurning final : public Component {
 public:
  void Begin();                // call it for each new rig
  bool IsInitialized() const;  // the figure can be turned
  void Rotate(float angle);
  void ResetRotation();
  void ResetPosition();
  void ResetTransform();
  void UpdateShadow();

 private:
  void Created() override;
  void Update() override { UpdateShadow(); }
  void FindPivots();

  Weak<AvatarController> figure;
  Weak<GameObject> rotationTransform, rotationLeftPivot, rotationRightPivot;
  Quaternion defaultRotation{1, 0, 0, 0};
  Ref<GameObject> shadowObject;
};
