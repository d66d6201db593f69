/*
 * Shows the current language by its display name and its short name, the latter with capitalized
 * first letters.
 */
#include "account/signin/LoginLanguagePanel.h"

#include "core/text/StringHelper.h"

PANEL(CreateLoginLanguagePanel, LoginLanguagePanel, "Login_SelectLanguagePanel", BaseWidth)

void LoginLanguagePanel::UpdateLanguage(const LanguageConfig::LanguageAssetDef& language) {
  currentLanguageLabel->SetText(language.displayName);
  currentLanguageCodeLabel->SetText(StringHelper::CapitalizeFirstLetters(language.shortName));
}
