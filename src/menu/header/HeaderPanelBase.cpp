#include "menu/header/HeaderPanelBase.h"

#include "core/strings/ZuzuStrings.h"
#include "devices/SwingDeviceManager.h"
#include "engine/data/Conversion.h"
#include "engine/ui/touch/Collider.h"
#include "player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

void HeaderPanelBase::OnPlayerUpdate(const Player& player) {
  coins->SetText(ToText(player.coins, "N0"));
  credits->SetText(ToText(player.credits, "N0"));
  const bool isInClub = player.csCountryClubId > 0;
  passes->SetText(isInClub ? ToText(player.passCount) : ZuzuStrings::JoinAClub());
  PartOf<Collider>(timerAndPassesCell)->SetEnabled(!isInClub);
  if (!isInClub) ShowPassTimer({});
}
void HeaderPanelBase::Fill(const NavHandle& /*handle*/, PlayerDataFlags shown) {
  const SwingDeviceType device = SwingDeviceManager::swingDeviceMode();
  phiZuzu->SetActive(device == SwingDeviceType::Phigolf);
  skyTrak->SetActive(device == SwingDeviceType::SkyTrak);
  softCurrencyCell->SetActive(Shows(shown, PlayerDataFlags::SoftCurrency));
  hardCurrencyCell->SetActive(Shows(shown, PlayerDataFlags::HardCurrency));
  timerAndPassesCell->SetActive(Shows(shown, PlayerDataFlags::TimerAndPasses));
  if (const auto player = PlayerLogic::CurrentPlayer()) OnPlayerUpdate(*player);
}
void HeaderPanelBase::ShowPassTimer(const std::optional<DateTime>& newPassTime) {
  ccRegenTimer->gameObject->SetActive(newPassTime.has_value());
  if (newPassTime) ccRegenTimer->InitAndStartTimer(*newPassTime);
}

Routine HeaderPanelBase::InAnimation(bool isLeftOnly) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, isLeftOnly ? leftIn : fullIn,
                                                    PlayTween::Direction::Forward, true);
}
Routine HeaderPanelBase::OutAnimation(bool isLeftOnly) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, isLeftOnly ? leftOut : fullOut,
                                                    PlayTween::Direction::Forward, true);
}
