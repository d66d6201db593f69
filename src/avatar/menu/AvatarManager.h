#pragma once
#include <memory>

#include "avatar/AvatarCamera.h"
#include "core/terms/WearableSlot.h"
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

class AvatarMenuController;
class AvatarSkeletonAsset;
class BaseCommand;
class ClubAsset;
class LoadAvatarCommand;
class LoadClubsCommand;
class Material;
class MeshRenderer;
class Picture;
struct ClubDef;
struct Player;
struct PlayerAvatarAsset;

// Owns the figure of the menus: loads it with its club, loads it anew when the player's look changes, and makes the
// profile picture of it. Of several loads at once the newest wins.
class AvatarManager final : public Component {
 public:
  static inline ProcessWide<Weak<AvatarManager>> instance;
  static inline ProcessWide<Weak<AvatarMenuController>> avatarController;  // absent while there is no figure
  static inline ProcessWide<Event<void(bool)>> OnAvatarLoaded;  // true: a reload begins; false: the figure is ready

  static inline ProcessWide<AvatarCamera::CameraPosition> currentCameraPosition;  // what a screen last asked for

  static AvatarManager* Create(bool loadClub);  // one that exists stays as it is
  static void Destroy();                        // the figure; the manager stays
  static bool IsInitializing();
  static bool IsInitialized();

  // Both end when there is a figure or none can be had, also when a newer load takes the place of this one.
  Routine LoadAvatar(std::shared_ptr<const Player> player, Ref<BaseCommand> owner, bool buildAvatars);
  Routine LoadAvatar(std::shared_ptr<const PlayerAvatarAsset> asset, Ref<BaseCommand> owner, bool buildAvatars);
  void ReloadAvatar(const Player& player);
  Routine YieldReloadAvatar(std::shared_ptr<const Player> player);
  void UpdateLocalPlayerModel();
  static void UpdateAvatarModel();  // after a choice of face, skin or hair
  static void ShowHat(bool show);   // hair can only be chosen without one
  void SetAvatarPrefabOverride(std::string path) { avatarPrefabOverride = std::move(path); }

  // The first driver that the player has equipped, else their last club that is no putter, else the default one.
  static std::shared_ptr<const ClubDef> ChooseClub(const Player* player);
  void ReloadClub();  // only when another one is to be shown
  void ShowClub(bool show);

  static void SetForHomeMenu();
  static void SetCameraPosition(AvatarCamera::CameraPosition position) { *currentCameraPosition = position; }
  static void RenderAvatar();
  void ShouldRenderOnResume();
  void EnableCameraRendering(bool enable);
  static void HideMenuAvatar();
  static void ShowMenuAvatar();

  // A material that is drawn over what the figure wears, to point at it.
  struct Decoration {
    Ref<Material> material;
    std::string name;
    bool removeDuplicates = false;
    Ref<Material> filteredMaterial;           // in its place on meshes with one of these textures
    std::vector<std::string> filterTextures;  // parts of their names
  };
  void SetMaterial(WearableSlot slot, const Decoration& decoration);
  void SetMaterial(const std::vector<MeshRenderer*>& renderers, const Decoration& decoration);
  void RemoveMaterial(std::string_view name);
  std::vector<MeshRenderer*> GetHandRenderers(bool isLeftHand) const;

  static Routine PromptToUploadPhoto();
  static Routine UploadAvatarProfile(bool applyMovementChange);
  static Routine MakeFirstPortrait();  // for a player who has no picture, without a word

 private:
  void StartLoading(std::shared_ptr<const PlayerAvatarAsset> asset, BaseCommand* owner, bool buildAvatars);
  Routine Initialize(bool buildAvatars);
  Routine LoadClub();
  Routine ReplaceClub();
  void SetUpMenuAvatar();
  void DestroyAvatar();
  bool IsLoading() const;
  static RoutineOf<Picture> MakePortrait(bool applyMovementChange);  // empty without a figure
  enum class Progress { Shown, Hidden };
  static Routine UploadPicture(Picture picture, Progress progress);

  bool loadClub = false, isClubShown = false, isHatShown = true, renderOnResume = false;
  std::string avatarPrefabOverride;
  Weak<BaseCommand> ownerCommand;
  std::shared_ptr<const PlayerAvatarAsset> playerAsset;
  std::shared_ptr<const ClubDef> clubDef;
  Ref<Run> loading, replacingClub;
  Ref<LoadAvatarCommand> loadAvatarCommand;
  Ref<LoadClubsCommand> loadClubCommand;
  Weak<AvatarSkeletonAsset> avatarSkeletonAsset;
  Weak<ClubAsset> clubAsset;
};
