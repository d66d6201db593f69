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

// The player's figure in the menus, from the template "RenderObjects/AvatarMenu". Only its own camera shows the scene,
// and renders on demand.
class AvatarMenuController final : public AvatarController {
 public:
  using State = AvatarAnimationController::State;

  Ref<AvatarTurning> turning;
  Ref<AvatarMenuCamera> camera;

  void Init(const ClubDef* clubDef, ClubAsset* club);     // both may be null
  void SetClub(const ClubDef* clubDef, ClubAsset* club);  // hidden at first
  void UpdateHandedness(bool left);
  void RefreshMainCamera() { StartRoutine(Refresh()); }  // renders the figure at the end of this frame

  // Poses
  void SetForHomeMenu();
  void PlayState(State state);
  void SetToMenuIdle() { SetProfileState(State::Idle_Menu); }
  void SetProfileState(State state);
  void UpdateProfileState(bool isProfile);  // true: with a random pose and backdrop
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

  // From the template
  PartList<GameObject> profileBackdrops{this, "profileBackroundTextures", Optional};
  PartList<Light> profileImageEffects{this, "profileImageEffects", Optional};
  Part<MeshRenderer> profileBackgroundImage{this, "profileBackgroundImageObject"};
  Value<std::string> maleProfileStates{this, "maleProfileStates", ""};
  Value<std::string> femaleProfileStates{this, "femaleProfileStates", ""};
};
