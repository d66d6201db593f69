/*
 * Chooses, loads and replaces the club that the menus' figure holds. At first LoadClub fetches the
 * asset and GiveTo hands it over; later ReloadClub compares the player's choice with the current
 * club and starts a replacement if they differ. The load command provides the asset, so it is kept
 * as long as the club is in use.
 */
#include "avatar/menu/AvatarMenuClub.h"

#include "avatar/AvatarLogic.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "core/logging/DebugUtils.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/models/LoadClubsCommand.h"
#include "state/player/PlayerLogic.h"

static constexpr const char* defaultClubId = "Jex_08_01_Driver10.5";

std::shared_ptr<const ClubDef> AvatarMenuClub::ChooseClub(const Player* player) {
  std::shared_ptr<const ClubDef> choice;
  for (const ClubItem& item : player ? std::span(player->clubItems) : std::span<const ClubItem>()) {
    // Without a player the loop runs over an empty span, and the default club is used.
    const auto def = item.isEquipped ? EquipmentDefRepository::Find<ClubDef>(item.id) : nullptr;
    if (!def || def->clubClass == "P" || def->clubClass == "Putter") continue;
    // Later items overwrite earlier ones until a driver ends the search: an equipped wood, putter
    // and iron, in this order, leave the iron.
    choice = def;
    if (def->clubClass == "Driver") break;
  }
  return choice ? choice : EquipmentDefRepository::Find<ClubDef>(defaultClubId);
}

Routine AvatarMenuClub::LoadClub(Ref<BaseCommand> owner) {
  if (loadClubCommand) loadClubCommand->Destroy();
  loadClubCommand = LoadClubsCommand::Create(owner);
  // Set before the load ends, so that ReloadClub compares with the club on its way and doesn't
  // start the same load again.
  clubDef = ChooseClub(PlayerLogic::CurrentPlayer().get());
  if (!clubDef) {
    DebugUtils::LogError("AvatarManager: Unable to find default club item to display");
    co_return;
  }
  loadClubCommand->Add(*clubDef);
  co_await loadClubCommand->RunAndWait();
}

void AvatarMenuClub::GiveTo(AvatarMenuController& figure) {
  clubAsset = clubDef ? loadClubCommand->GetClubAsset(clubDef) : nullptr;
  figure.Init(clubDef.get(), clubAsset);
}

void AvatarMenuClub::ReloadClub(Ref<BaseCommand> owner) {
  const auto choice = ChooseClub(PlayerLogic::CurrentPlayer().get());
  if (!choice || (clubDef && clubDef->id == choice->id)) return;
  // Two replacements at once would both write `clubAsset`, so the older one is stopped.
  if (replacingClub) replacingClub->Stop();
  replacingClub = StartRoutine(ReplaceClub(owner));
}

Routine AvatarMenuClub::ReplaceClub(Ref<BaseCommand> owner) {
  // The old club goes before the new one is loaded; until then the hands are empty.
  if (ClubAsset* old = std::exchange(clubAsset, {})) {
    old->gameObject->SetActive(false);
    old->gameObject->Destroy();
  }
  co_await LoadClub(owner);
  // Fetched only after the wait, since the figure may have been destroyed or replaced meanwhile.
  AvatarMenuController* figure = *AvatarManager::avatarController;
  const bool isCutShort = !loadClubCommand || loadClubCommand->GetState() == BaseCommand::State::Destroyed;
  if (isCutShort || !figure) co_return;
  clubAsset = loadClubCommand->GetClubAsset(clubDef);
  figure->SetClub(clubDef.get(), clubAsset);
  figure->SetAvatarLayer(AvatarLogic::avatarLayer);
  // SetClub leaves the club hidden, so the last requested visibility is applied again.
  ShowClub(isClubShown);
  renderOnResume = true;
  // A screen that already shows the figure won't be resumed, so the figure is rendered now.
  const AvatarDisplayCommand* display = *AvatarDisplayCommand::instance;
  if (display && display->IsShowing()) ShouldRenderOnResume();
}

void AvatarMenuClub::ShouldRenderOnResume() {
  // Clearing the flag as it is read makes one replacement cause one render.
  if (std::exchange(renderOnResume, false)) AvatarManager::RenderAvatar();
}

void AvatarMenuClub::ShowClub(bool show) {
  // Remembered even while there is no club, for ReplaceClub to apply.
  isClubShown = show;
  if (clubAsset) clubAsset->gameObject->SetActive(show);
}

void AvatarMenuClub::Drop() {
  // The routine is stopped before its command is destroyed, so it can't resume from the cancelled
  // load.
  if (const auto run = std::exchange(replacingClub, {})) run->Stop();
  if (const auto command = std::exchange(loadClubCommand, {})) command->Destroy();
  clubAsset = nullptr;
  isClubShown = false;
}
