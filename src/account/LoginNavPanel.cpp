/*
 * Opens the terms or the privacy page for each footer click, in an endless loop over one shared
 * listener.
 */
#include "account/LoginNavPanel.h"

#include "options/OptionsLogic.h"

PANEL(CreateLoginNavPanel, LoginNavPanel, "LoginNavPanel", BaseWidth)

Routine LoginNavPanel::RunFooter() {
  const auto clicks = ListenTo(tosButton, privacyButton);
  for (;;) {
    co_await clicks;
    if (clicks->Pop() == tosButton->gameObject) {
      OptionsLogic::TOS();
    } else {
      OptionsLogic::Privacy();
    }
  }
}
