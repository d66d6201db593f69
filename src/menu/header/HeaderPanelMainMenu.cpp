/*
 * Fills the big header with the profile, the buffs and the goals, in addition to the data of the
 * base class. Fill() applies a handle and reaches OnPlayerUpdate() through the base class if there
 * is a player. Buffs can also change between two fills: their entry reports it by an event, and
 * OnBuffsChanged() decides with the stored showsBuffs whether the entry may appear. In device
 * mode, buffs and goals stay hidden.
 */
#include "menu/header/HeaderPanelMainMenu.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "menu/header/HeaderPanel.h"
#include "play/hud/BuffRotationEntry.h"
#include "play/texts/PanelLogicPlay.h"
#include "progression/goals/GoalsConfig.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelLogic.h"

HeaderPanelMainMenu::HeaderPanelMainMenu() = default;

void HeaderPanelMainMenu::Created() { buffEntry->OnChanged.Add(this, &HeaderPanelMainMenu::OnBuffsChanged); }

void HeaderPanelMainMenu::OnPlayerUpdate(const Player& player) {
  HeaderPanelBase::OnPlayerUpdate(player);
  playerName->SetText(player.username);
  levelSlider->SetValue(PanelLogic::ExperienceProgress());
  UpdatePlayerProfilePic(player);
  buffEntry->Init();
}
void HeaderPanelMainMenu::Fill(const NavHandle& handle, PlayerDataFlags shown) {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  const auto player = PlayerLogic::CurrentPlayer();
  // Set before the base class fills, because that runs OnPlayerUpdate() and with it
  // buffEntry->Init(). If the entry reports a change there, OnBuffsChanged() must already see the
  // value for this handle.
  showsBuffs = !isDeviceMode && Shows(shown, PlayerDataFlags::Buffs);
  HeaderPanelBase::Fill(handle, shown);
  profileCell->SetActive(Shows(shown, PlayerDataFlags::Profile));
  nameAndTierCell->SetActive(Shows(shown, PlayerDataFlags::Profile));
  // The player can be null here, so that is tested before the membership.
  nationsFlagCell->SetActive(player && player->isVipClubMember && Shows(shown, PlayerDataFlags::NationsFlag));
  apparelButton->SetActive(handle.apparelStore);
  buffEntry->gameObject->SetActive(showsBuffs && buffEntry->HasEntries());
  ShowGoals(handle);
  // Must follow ShowGoals(), which decides whether this entry is active.
  if (fteRewardsEntry->gameObject->IsActive()) fteRewardsEntry->AnimateGoalsHint();
}
void HeaderPanelMainMenu::ShowGoals(const NavHandle& handle) {
  const bool hasGoals = !GoalsConfig::Instance().goalMilestones.empty(), isFte = GoalsConfig::Instance().isFte;
  const bool isShown = handle.weeklyRewards && hasGoals && !SwingDeviceManager::IsDeviceMode();
  weeklyRewardsEntry->gameObject->SetActive(isShown && !isFte);
  fteRewardsEntry->gameObject->SetActive(isShown && isFte);
  // Only the entry that fits the player is initialized, even if the handle or device mode hides
  // it.
  if (isFte) {
    fteRewardsEntry->Init(false);
  } else {
    weeklyRewardsEntry->Init(false);
  }
}
GameObject* HeaderPanelMainMenu::GoalsReference() const {
  return GoalsConfig::Instance().isFte ? fteRewardsEntry->gameObject : weeklyRewardsEntry->gameObject;
}

void HeaderPanelMainMenu::SetProfileBlip(int count) {
  profileBlipCount->SetText(ToText(count));
  profileBlipSection->SetActive(count > 0);
}
void HeaderPanelMainMenu::OnBuffsChanged() {
  buffEntry->gameObject->SetActive(showsBuffs && buffEntry->HasEntries());
  // Buttons of new buffs may not have existed when the listener searched the header, so they are
  // added here.
  for (Button* buff : buffEntry->gameObject->FindAllInChildren<Button>(GameObject::Search::All)) {
    gameObject->FindInParents<HeaderPanel>()->Listen(buff->gameObject);
  }
}
void HeaderPanelMainMenu::UpdatePlayerProfilePic(const Player& player) {
  // Player updates that leave the picture alone end here. The URL is stored before loading starts,
  // so an update in the meantime doesn't request the same picture twice.
  if (player.DisplayImageUrl() == displayURL) return;
  displayURL = player.DisplayImageUrl();
  ImageLoader::Load(this, displayURL, profileImage, ImageLoader::SetActive);
}
