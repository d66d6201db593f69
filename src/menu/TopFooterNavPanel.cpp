/*
 * Shows the footer's buttons, labels and animations, while the command that owns the panel decides
 * about clicks and dots. Created() sets the buttons up once, and InitButtons() must run again
 * whenever the device mode changes. The quit label also follows updates of the string table.
 */
#include "menu/TopFooterNavPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/ClickListener.h"
#include "ui/device/DeviceLogic.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateFooterPanel, TopFooterNavPanel, "TopHome/TopFooterNavPanel", BaseWidth)

void TopFooterNavPanel::Created() {
  // New strings can arrive after the panel was built, for example with another language, and the
  // label would otherwise keep its old text.
  StringTable::OnStringTableUpdated().Add(this, &TopFooterNavPanel::SetQuitLabel);
  InitButtons();
}

// Friends and options aren't touched, so they stay as they are in both modes. Example: a Steam
// build without a swing device shows shop, clubs, bonus and quit, but not the free credits.
void TopFooterNavPanel::InitButtons() {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  for (Button* button : {&*buttonZazUraz, &*buttonCountryClubs, &*buttonDailyBonus}) {
    button->gameObject->SetActive(!isDeviceMode);
  }
  buttonFreeCredits->gameObject->SetActive(!isDeviceMode && !DeviceLogic::IsSteamBuild());
  buttonQuitApp->gameObject->SetActive(!DeviceLogic::IsMobileBuild());
  SetQuitLabel();
}
// Other languages show only the icon.
void TopFooterNavPanel::SetQuitLabel() {
  const bool isDefault = LocalizationLogic::IsDefaultLanguageSelected();
  quitLabel->SetText(isDefault ? StringTable::GetExpandedString("FooterNavPanel.Exit") : "");
}

void TopFooterNavPanel::SetFriendsLabel(int invites) {
  friends->SetText(invites > 0 ? StringTable::GetString("Generic.Invites") + " (" + std::to_string(invites) + ")"
                               : StringTable::GetString("Generic.Friends"));
  friends->SetColor(invites > 0 ? ColorLogic::Red : colors::White);
}

// Includes buttons that are hidden at the moment, so InitButtons() can show them later without a
// new listener.
Ref<ClickListener> TopFooterNavPanel::CreateClickListener() const {
  return ListenTo(buttonZazUraz, buttonCountryClubs, buttonFriends, buttonDailyBonus, buttonFreeCredits, buttonOptions,
                  buttonQuitApp);
}
Routine TopFooterNavPanel::InAnimation() {
  gameObject->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 10, PlayTween::Direction::Forward, true);
}
Routine TopFooterNavPanel::OutAnimation() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, -10, PlayTween::Direction::Forward, true);
  // Comes after the wait, so that the animation is visible to its end. If the routine is stopped
  // early, the panel stays active.
  gameObject->SetActive(false);
}
