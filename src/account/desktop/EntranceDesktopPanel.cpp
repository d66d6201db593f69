/*
 * Builds the desktop's entrance screen with its language list. Created makes one entry for each
 * known language, and the click listener attaches to those entries, so it has to be created after
 * them. Opening and closing both go through ShowList, which keeps the visibility and the tween
 * together.
 */
#include "account/desktop/EntranceDesktopPanel.h"

#include "core/strings/LocalizationLogic.h"
#include "engine/ui/templates/Template.h"
#include "ui/BackKey.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateEntranceDesktopPanel, EntranceDesktopPanel, "Desktop/Login/EntranceDesktopPanel", BaseWidth)

void EntranceDesktopPanel::Created() {
  for (const LanguageId language : LocalizationLogic::AllLanguages()) {
    const auto entry = Instantiate(languagePrefab, languageDropdownSection);
    entry->Init(*LocalizationLogic::GetLanguageDefById(language));
    languageSelectors.emplace_back(entry);
  }
  CloseOnBackKey(languageDropdownSection, this, [this] { ShowList(false); });
}
Ref<ClickListener> EntranceDesktopPanel::CreateClicklistener() const {
  const auto clicks = ListenTo(signInButton, newPlayerButton);
  // The drop-down and the entries are selectors, so the button has to be found on the object of
  // each.
  clicks->Attach(languageDropDown->gameObject->Find<Button>());
  for (const auto& entry : languageSelectors) clicks->Attach(entry->gameObject->Find<Button>());
  return clicks;
}

void EntranceDesktopPanel::ToggleLanguageDropDown() { ShowList(!languageDropdownSection->IsActive()); }
void EntranceDesktopPanel::ShowList(bool isOpen) {
  // Without this, UpdateLanguage would play the closing tween even for a list that is already
  // closed.
  if (isOpen == languageDropdownSection->IsActive()) return;
  languageDropdownSection->SetActive(isOpen);
  PlayTweenHelper::PlayTweenGroup(playTween, isOpen ? showLanguageTweenGroup : hideLanguageTweenGroup, false);
}
void EntranceDesktopPanel::UpdateLanguage(LanguageId current) {
  ShowList(false);
  if (const auto* language = LocalizationLogic::GetLanguageDefById(current)) languageDropDown->Init(*language);
  // The current language is hidden from the list: of three languages, the two others remain to
  // choose from.
  for (const auto& entry : languageSelectors) {
    entry->gameObject->SetActive(entry->LanguageDef().languageId != current);
  }
}
