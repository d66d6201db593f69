#include "ui/widgets/Tooltips.h"

#include "core/strings/StringTable.h"
#include "engine/ui/Template.h"
#include "engine/ui/Tweens.h"
#include "events/ShootoutsPrizesInfoPopup.h"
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
  if (!popupPrefab) return;
  if (!popup) {
    const auto made = Instantiate(popupPrefab, popupLocator);
    popup = Ref<ShootoutsPrizesInfoPopup>(PartOf<ShootoutsPrizesInfoPopup>(made));
  }
  popup->Init(StringTable::GetExpandedString(*localizeKey));
}

void TooltipPanel::TweenChildAlpha(bool active) { TweenAlpha::Begin(gameObject, tweenDuration, active ? 0 : 1); }

void ToolTipEntry::Init(const std::string& header, const std::string& body, const std::string& spriteName) {
  headerLabel->SetText(header);
  bodyLabel->SetText(body);
  sprite->SetName(spriteName);
}
void ToolTipEntry::InitWithAtlas(const std::string& header, const std::string& body, const std::string& spriteName,
                                 const std::string& atlas) {
  sprite->SetAtlas(atlas);
  Init(header, body, spriteName);
}
