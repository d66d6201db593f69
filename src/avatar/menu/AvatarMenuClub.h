#pragma once
#include <memory>

#include "engine/object/Component.h"

class AvatarMenuController;
class BaseCommand;
class ClubAsset;
class LoadClubsCommand;
struct ClubDef;
struct Player;

// The club in the hands of the menus' figure: the one that the player would take to the tee.
class AvatarMenuClub final : public Component {
 public:
  // The first driver that the player has equipped, else their last club that is no putter, else the default one.
  static std::shared_ptr<const ClubDef> ChooseClub(const Player* player);

  Routine LoadClub(Ref<BaseCommand> owner);
  void GiveTo(AvatarMenuController& figure);
  void ReloadClub(Ref<BaseCommand> owner);  // only if the chosen club has changed
  void ShowClub(bool show);
  void ShouldRenderOnResume();  // renders the figure if the club was replaced while hidden
  void Drop();

 private:
  Routine ReplaceClub(Ref<BaseCommand> owner);

  std::shared_ptr<const ClubDef> clubDef;
  Ref<LoadClubsCommand> loadClubCommand;
  Weak<ClubAsset> clubAsset;
  Ref<Run> replacingClub;
  bool isClubShown = false, renderOnResume = false;
};
