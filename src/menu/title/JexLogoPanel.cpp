/*
 * Shows the options button only on desktop builds, and sets the quit label again whenever the
 * string table is updated, because its text depends on the language. Both fades play a group of
 * the same PlayTween and end when it finishes.
 */
#include "menu/title/JexLogoPanel.h"

#include "core/strings/StringTable.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

using PlayTweenHelper::PlayTweenAndWaitForFinish;

PANEL(CreateJexLogoPanel, JexLogoPanel, "Desktop/Login/JexLogoPanel", BaseWidth)

void JexLogoPanel::Created() {
  buttonOptionsDesktop->gameObject->SetActive(DeviceLogic::IsDesktopBuild());
  StringTable::OnStringTableUpdated().Add(this, &JexLogoPanel::SetQuitLabel);
  // Sets the label from the strings available now; the subscription above covers later updates.
  SetQuitLabel();
}
// Other languages show only the icon, because the word may be too long.
void JexLogoPanel::SetQuitLabel() {
  quitLabel->SetText(StringTable::LanguageCode() == "en" ? StringTable::GetExpandedString("FooterNavPanel.Exit") : "");
}

Routine JexLogoPanel::FadeInAndReposition() { return PlayTweenAndWaitForFinish(playTween, fadeInTweenGroup); }
Routine JexLogoPanel::FadeOut() { return PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup); }
