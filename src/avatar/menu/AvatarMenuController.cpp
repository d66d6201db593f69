/*
 * Connects the menus' figure to the player's options and runs its poses, club and rendering. Init
 * subscribes to changes, puts the club in the hands and prepares turning, camera offsets and
 * texture, so it comes before any rendering. A change of look is written to the player's model and
 * passed to AvatarManager, while a change of hand is applied directly to the figure and its
 * camera.
 */
#include "avatar/menu/AvatarMenuController.h"

#include "avatar/AvatarLogic.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarTurning.h"
#include "core/logging/DebugUtils.h"
#include "engine/animation/Animator.h"
#include "engine/data/Random.h"
#include "engine/draw/Material.h"
#include "engine/object/Waits.h"
#include "engine/ui/templates/Attributes.h"
#include "shop/equipment/models/ClubAsset.h"
#include "state/options/AvatarModelChange.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

namespace {
struct ProfileBackdrop final : TemplateParts {
  Value<Ref<Texture>> texture{this, "texture", nullptr};
};

// The list must not be empty, since there would be no element to return; callers check this first.
template <class List>
const auto& DrawByLot(const List& list) {
  return list[std::size_t(Random::Range(0, std::int32_t(list.size())))];
}
}  // namespace

void AvatarMenuController::Created() {
  // Turning is added before the camera part is fetched, because AvatarMenuCamera looks for it on
  // its own object when created.
  turning = gameObject->Add<AvatarTurning>();
  camera = Ref<AvatarMenuCamera>(PartOf<AvatarMenuCamera>(gameObject));
  EnableProfileComponents(false);
}

void AvatarMenuController::Init(const ClubDef* clubDef, ClubAsset* club) {
  // Removing before adding keeps a single subscription when Init runs again; otherwise each change
  // would be handled twice.
  OptionsLogic::OnAvatarModelChange->RemoveAll(this);
  OptionsLogic::OnAvatarModelChange->Add(this, &AvatarMenuController::OnAvatarModelChanged);
  OptionsLogic::OnAvatarHandednessChange->RemoveAll(this);
  OptionsLogic::OnAvatarHandednessChange->Add(this, &AvatarMenuController::UpdateHandedness);
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.RemoveAll(this);
    player->onPlayerUpdate.Add(this, &AvatarMenuController::OnPlayerUpdate);
  }
  SetClub(clubDef, club);

  turning->Begin();
  // Applies the current hand once, as the event only reports later changes. This also fills the
  // camera's offsets for the first time.
  UpdateHandedness(OptionsLogic::GetAvatartHandednessLeft());
  turning->UpdateShadow();  // from now on the figure can be turned and posed
  camera->CreateTexture();
}

void AvatarMenuController::SetClub(const ClubDef* clubDef, ClubAsset* club) {
  // Without a definition the present club and swing stay as they are. A definition without an
  // asset still sets the swing type.
  if (!clubDef) return;
  AddClubAsset(club);
  if (!animController) return;
  animController->SetSwingType(GetAvatarSwingAnimationType(clubDef, SwingType::Full), false);
}

void AvatarMenuController::UpdateHandedness(bool left) {
  AvatarController::UpdateHandedness(left);
  // The offset of the Full view depends on the hand, so the camera's offsets are chosen again.
  camera->UpdateMenuCameras(left);
}

void AvatarMenuController::OnAvatarModelChanged(const AvatarCustomizationConfig::OptionValue& value,
                                                AvatarCustomizationConfig::BodyPart part) {
  using enum AvatarCustomizationConfig::BodyPart;
  // The model is changed before the manager is told, so that the update finds the new codes.
  // Without a player only the update is requested.
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    PlayerModel& model = player->playerModel;
    if (part == Face) model.faceCode = value.id;
    if (part == Skin) model.skinToneCode = value.id;
    if (part == Hair) model.hairStyleCode = value.id;
    if (part == HairColor) model.hairColorCode = value.id;
  }
  AvatarManager::UpdateAvatarModel();
}
void AvatarMenuController::OnPlayerUpdate(Player&) {
  // The manager owns the club, so the request goes through it and is dropped when there is none.
  if (AvatarManager* manager = *AvatarManager::instance) manager->ReloadClub();
}

Routine AvatarMenuController::Refresh() {
  turning->UpdateShadow();
  // The camera and the separate wearables are on only until the end of this frame. The explicit
  // render then draws the final state, and both are switched off again.
  camera->EnableCameras(true);
  ShowWearables(true);
  co_await EndOfFrame();
  camera->avatarCamera->Render();
  camera->EnableCameras(false);
  ShowWearables(false);
}

// ---- Poses
void AvatarMenuController::SetForHomeMenu() {
  PlayState(State::Idle_Menu);
  turning->ResetTransform();
  // Jumps to the Full view and turns the figure to that view's angle for the player's hand, so the
  // pose and reset come first.
  camera->UpdateCamera(AvatarCamera::CameraPosition::Full, 1, true);
}
void AvatarMenuController::PlayState(State state) {
  if (animController) animController->Play(state, 0);
}
void AvatarMenuController::SetProfileState(State state) {
  if (animController) animController->EnterState(state, 0);
}

void AvatarMenuController::UpdateProfileState(bool isProfile) {
  // Profile pictures use the right-handed animation for every player; leaving the profile brings
  // back the player's own hand.
  if (animController) animController->UpdateHandedness(!isProfile && OptionsLogic::GetAvatartHandednessLeft());
  if (isProfile) {
    const auto poses = SplitWords(OptionsLogic::GetAvatarMale() ? *maleProfileStates : *femaleProfileStates);
    if (poses.empty() || profileBackdrops.empty())
      DebugUtils::LogWarning("The profile picture lacks poses or backdrops");
    // A name in the template that matches no state gives State::None. Leaving the profile doesn't
    // undo the pose, so callers choose the next one, as with SetToMenuIdle.
    if (!poses.empty()) SetProfileState(FindEnum<State>(DrawByLot(poses)).value_or(State::None));
    // Without backdrops, or without a material to put one on, the background keeps its present
    // look.
    if (!profileBackdrops.empty() && !profileBackgroundImage->materials.empty()) {
      const auto* backdrop = PartOf<ProfileBackdrop>(DrawByLot(profileBackdrops));
      profileBackgroundImage->materials.front()->SetTexture("_MainTex", backdrop->texture);
    }
  }
  // Runs in both directions: the extra lights come on for the profile and go off after it.
  EnableProfileComponents(isProfile);
}
void AvatarMenuController::EnableProfileComponents(bool enable) {
  for (const auto& effect : profileImageEffects) effect->SetEnabled(enable);
}

// Screens wait for this, so a figure without animations counts as complete.
bool AvatarMenuController::IsCurrentStateComplete() const {
  return !animController || !animController->avatarAnimator || animController->IsCurrentStateComplete();
}
void AvatarMenuController::StopAnimation() {
  if (animController && animController->avatarAnimator) animController->avatarAnimator->Stop();
}
void AvatarMenuController::DisableAnimationLogic() {
  // No method of this class clears the flag again.
  if (animController) animController->ignoreAnimationLogic = true;
}

// Only affects templates that keep wearables beside the rig. Wearables on the rig must stay visible, since each refresh
// ends with `ShowWearables(false)`.
void AvatarMenuController::ShowWearables(bool show) {
  if (GameObject* wearables = skeletonRoot->FindChild("SkinnedWearables")) wearables->SetActive(show);
}
