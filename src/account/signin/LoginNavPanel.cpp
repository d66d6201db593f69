/*
 * Shows the version number and, once ActivateFooter() has started RunFooter(), opens the terms or
 * the privacy policy at each press.
 */
#include "account/signin/LoginNavPanel.h"

#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "state/options/OptionsLogic.h"

PANEL(CreateLoginNavPanel, LoginNavPanel, "LoginNavPanel", BaseWidth)

void LoginNavPanel::Created() {
  version->SetText(
      StringTable::GetFormattedString("LoginNavPanel.version", EnvironmentConfig::Instance().GetVersionNumber()));
}

Routine LoginNavPanel::RunFooter() {
  const auto clicks = ListenTo(tosButton, privacyButton);
  for (;;) {
    co_await clicks;
    // Two buttons are attached, so a press that isn't on tosButton is on privacyButton.
    if (clicks->Pop() == tosButton->gameObject) {
      OptionsLogic::TOS();
    } else {
      OptionsLogic::Privacy();
    }
  }
}
