#pragma once
#include <memory>

#include "avatar/AvatarCustomizationConfig.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/model/AvatarController.h"
#include "engine/draw/Light.h"
#include "engine/draw/MeshRenderer.h"

class AvatarMenuCamera;
class AvatarTurning;
struct ClubDef;
struct Player;

// The player's figure outside the course, from the template "RenderObjects/AvatarMenu". Nobody sees its little scene:
// its camera draws it on demand.
class AvatarMenuController final : public AvatarController {
 public:
  using State = AvatarAnimationController::State;

  Ref<AvatarTurning> turning;
  Ref<AvatarMenuCamera> camera;

  void Init(const ClubDef* clubDef, ClubAsset* club);     // both may be absent
  void SetClub(const ClubDef* clubDef, ClubAsset* club);  // hidden until somebody shows it
  void UpdateHandedness(bool left);
  void RefreshMainCamera() { StartRoutine(Refresh()); }  // draws it at the end of this frame

  // Poses
  void SetForHomeMenu();
  void PlayState(State state);
  void SetToMenuIdle() { SetProfileState(State::Idle_Menu); }
  void SetProfileState(State state);
  void UpdateProfileState(bool isProfile);  // with a pose and a backdrop drawn by lot
  void EnableProfileComponents(bool enable);
  bool IsCurrentStateComplete() const;
  void StopAnimation();
  void DisableAnimationLogic();
  void ShowWearables(bool show);

 private:
  void Created() override;

  void OnAvatarModelChanged(const AvatarCustomizationConfig::OptionValue& value,
                            AvatarCustomizationConfig::BodyPart part);
  void OnPlayerUpdate(Player& player);

  Routine Refresh();

  // The template's
  PartList<GameObject> profileBackdrops{this, "profileBackroundTextures", Optional};
  PartList<Light> profileImageEffects{this, "profileImageEffects", Optional};
  Part<MeshRenderer> profileBackgroundImage{this, "profileBackgroundImageObject"};
  Value<std::string> maleProfileStates{this, "maleProfileStates", ""};
  Value<std::string> femaleProfileStates{this, "femaleProfileStates", ""};
};
