/*
 * Writes the player's data into the cells that both headers have and plays their animations.
 * Fill() first sets which cells are visible and then calls the virtual OnPlayerUpdate(), so a
 * derived header refreshes its own fields as well. OnPlayerUpdate() can also run alone, as it
 * doesn't touch the visibility of the currency, level and tier cells.
 */
#include "menu/header/HeaderPanelBase.h"

#include "core/strings/ZuzuStrings.h"
#include "core/terms/JexMembershipStatus.h"
#include "devices/PhigolfBatteryRoot.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/touch/Collider.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void HeaderPanelBase::OnPlayerUpdate(const Player& player) {
  coins->SetText(ToText(player.coins, "N0"));
  credits->SetText(ToText(player.credits, "N0"));
  level->SetText(ToText(player.level));
  tier->SetText(ToUpper(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame)));
  const auto membership = PlayerLogic::CurrentMembershipStatus();
  plusMembership->SetActive(membership == JexMembershipStatus::Plus);
  premierMembership->SetActive(membership == JexMembershipStatus::Premier);
  // An id of 0 counts as no club: the label then invites the player to join, and the cell's
  // collider is on. In a club, the label is a plain number and the collider is off.
  const bool isInClub = player.csCountryClubId > 0;
  passes->SetText(isInClub ? ToText(player.passCount) : ZuzuStrings::JoinAClub());
  PartOf<Collider>(timerAndPassesCell)->SetEnabled(!isInClub);
}
void HeaderPanelBase::Fill(const NavHandle& /*handle*/, PlayerDataFlags shown) {
  const SwingDeviceType device = SwingDeviceManager::swingDeviceMode();
  // True only if the battery's presence doesn't fit the device. Phigolf without a battery creates
  // one, another device with a battery removes it, and a repeated Fill() with the same device
  // keeps what is there.
  if ((device == SwingDeviceType::Phigolf) != bool(battery)) {
    if (battery) battery->gameObject->Destroy();
    battery = device == SwingDeviceType::Phigolf ? PhigolfBatteryRoot::Create(phiZuzu) : nullptr;
  }
  phiZuzu->SetActive(device == SwingDeviceType::Phigolf);
  skyTrak->SetActive(device == SwingDeviceType::SkyTrak);
  softCurrencyCell->SetActive(Shows(shown, PlayerDataFlags::SoftCurrency));
  hardCurrencyCell->SetActive(Shows(shown, PlayerDataFlags::HardCurrency));
  timerAndPassesCell->SetActive(Shows(shown, PlayerDataFlags::TimerAndPasses));
  levelCell->SetActive(Shows(shown, PlayerDataFlags::Level));
  tierCell->SetActive(Shows(shown, PlayerDataFlags::Tier));
  // Without a player, the labels keep their earlier texts.
  if (const auto player = PlayerLogic::CurrentPlayer()) OnPlayerUpdate(*player);
}
void HeaderPanelBase::ShowPassTimer(const std::optional<DateTime>& newPassTime) {
  ccRegenTimer->gameObject->SetActive(newPassTime.has_value());
  if (newPassTime) ccRegenTimer->InitAndStartTimer(*newPassTime);
}

Routine HeaderPanelBase::InAnimation(bool isLeftOnly) {
  // The number picks a group of tweens on playTween: 30 moves the left part only, 10 the whole
  // header.
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, isLeftOnly ? leftIn : fullIn,
                                                    PlayTween::Direction::Forward, true);
}
Routine HeaderPanelBase::OutAnimation(bool isLeftOnly) {
  // Played forward too, because the negative numbers are groups of their own and not the In groups
  // reversed.
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, isLeftOnly ? leftOut : fullOut,
                                                    PlayTween::Direction::Forward, true);
}
