#pragma once
#include "avatar/editor/FigureTurner.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/wardrobe/ApparelCategory.h"
#include "engine/draw/Material.h"

// The menus' avatar beside the wardrobe, framed and posed for the apparel on show. The player can turn it.
class ApparelPreview final : public TemplateParts {
 public:
  using CameraPosition = AvatarCamera::CameraPosition;
  using State = AvatarAnimationController::State;

  static State PoseFor(CameraPosition camera, bool isMale);
  static void RemoveOverlay();

  void UpdateCamera(CameraPosition position);  // does nothing if already there
  void TransitionCamera(CameraPosition position);
  void UpdateAvatarState();

  // Dims the figure and highlights the apparel of one category. Null highlights all apparel except default pieces.
  void ShadeAvatar(const ApparelCategory* category);
  void UnShadeAvatar();

  static void ShiftAvatarIn();  // to make room for the card
  static void ShiftAvatarOut();

 private:
  void Created() override;
  void Update() override;
  void Disabled() override;
  void Destroyed() override;
  Routine SetState(State state);
  void ShadeForOverview() const;
  void ShadeAllBut(WearableSlot lit) const;
  void EnableRotationDragging(bool enable);

  Part<FigureTurner> turner{this, "turner"};
  Value<Ref<Material>> highlightMaterial{this, "avatarHighlightMaterial", nullptr};
  Value<Ref<Material>> shadeMaterial{this, "avatarShadeMaterial", nullptr};
  Value<float> shadedAlpha{this, "shadedAlpha", 0.5f};

  CameraPosition currentCamera = CameraPosition::Apparel;
  Ref<Run> setStateRoutine;
};
