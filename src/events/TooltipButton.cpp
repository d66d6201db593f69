/*
 * Waits for presses of the button for as long as the object is enabled, and answers each with a
 * popup. The popup is made at the first press and then reused.
 */
#include "events/TooltipButton.h"

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/prizes/ShootoutsPrizesInfoPopup.h"
#include "ui/ClickListener.h"

void TooltipButton::Enabled() { StartRoutine(Listen()); }

Routine TooltipButton::Listen() {
  const auto clicks = ListenTo(uiButton);
  for (;;) {
    co_await clicks;
    clicks->Pop();
    DisplayTooltip();
  }
}

void TooltipButton::DisplayTooltip() {
  // Without the optional prefab a press does nothing.
  if (!popupPrefab) return;
  if (!popup) {
    const auto made = Instantiate(popupPrefab, popupLocator);
    popup = Ref<ShootoutsPrizesInfoPopup>(PartOf<ShootoutsPrizesInfoPopup>(made));
  }
  popup->Init(StringTable::GetExpandedString(*localizeKey));
}
