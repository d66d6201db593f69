#pragma once
#include <memory>

#include "avatar/AvatarCamera.h"
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

class AvatarMenuClub;
class AvatarMenuController;
class AvatarSkeletonAsset;
class BaseCommand;
class LoadAvatarCommand;
struct Player;
struct PlayerAvatarAsset;

// Owns the figure of the menus and its club, and reloads the figure when the player's look changes. A new load replaces
// one that is still running.
class AvatarManager final : public Component {
 public:
  static inline ProcessWide<Weak<AvatarManager>> instance;
  static inline ProcessWide<Weak<AvatarMenuController>> avatarController;  // null while there is no figure
  static inline ProcessWide<Event<void(bool)>> OnAvatarLoaded;  // true: a reload begins; false: the figure is ready

  static inline ProcessWide<AvatarCamera::CameraPosition> currentCameraPosition;  // last requested by a screen

  static AvatarManager* Create(bool loadClub);  // returns an existing one unchanged
  static void Destroy();                        // destroys the figure, not the manager
  static bool IsInitializing();
  static bool IsInitialized();

  // Both return when the figure is ready or can't be loaded. If a newer load replaces this one, they wait for that one.
  Routine LoadAvatar(std::shared_ptr<const Player> player, Ref<BaseCommand> owner, bool buildAvatars);
  Routine LoadAvatar(std::shared_ptr<const PlayerAvatarAsset> asset, Ref<BaseCommand> owner, bool buildAvatars);
  void ReloadAvatar(const Player& player);
  Routine YieldReloadAvatar(std::shared_ptr<const Player> player);
  void UpdateLocalPlayerModel();
  static void UpdateAvatarModel();  // after a choice of face, skin or hair
  static void ShowHat(bool show);   // hidden while the player chooses hair
  void SetAvatarPrefabOverride(std::string path) { avatarPrefabOverride = std::move(path); }

  Ref<AvatarMenuClub> club;
  void ReloadClub();
  AvatarSkeletonAsset* Figure() const;  // null while there is none

  static void SetForHomeMenu();
  static void SetCameraPosition(AvatarCamera::CameraPosition position) { *currentCameraPosition = position; }
  static void RenderAvatar();
  void EnableCameraRendering(bool enable);
  static void HideMenuAvatar();
  static void ShowMenuAvatar();

 private:
  void StartLoading(std::shared_ptr<const PlayerAvatarAsset> asset, BaseCommand* owner, bool buildAvatars);
  Routine Initialize(bool buildAvatars);
  void SetUpMenuAvatar();
  void DestroyAvatar();
  bool IsLoading() const;

  bool loadClub = false, isHatShown = true;
  std::string avatarPrefabOverride;
  Weak<BaseCommand> ownerCommand;
  std::shared_ptr<const PlayerAvatarAsset> playerAsset;
  Ref<Run> loading;
  Ref<LoadAvatarCommand> loadAvatarCommand;
  Weak<AvatarSkeletonAsset> avatarSkeletonAsset;
};
