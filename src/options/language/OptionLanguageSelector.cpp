/*
 * Steps through the languages by index, shows the current one and writes it to the signed-in
 * player, if there is one. `LanguageOption` starts the selector at the player's language, or at
 * English without a player, and moves it on by one with each click.
 */
#include "options/language/OptionLanguageSelector.h"

#include "core/strings/LocalizationLogic.h"
#include "core/text/StringHelper.h"
#include "engine/ui/controls/Button.h"
#include "state/player/PlayerLogic.h"

void OptionLanguageSelector::Init(int index, const std::vector<LanguageId>& languages) {
  currentLanguageIndex = index;
  languageOptions = languages;
  UpdateLanguage();
}
void OptionLanguageSelector::NextLanguage() {
  if (languageOptions.empty()) return;
  // With 5 languages, index 4 is followed by (4 + 1) % 5 = 0.
  currentLanguageIndex = (currentLanguageIndex + 1) % int(languageOptions.size());
  UpdateLanguage();
}
void OptionLanguageSelector::UpdateLanguage() {
  // The index counts in the list of `LocalizationLogic`, so `languageOptions` must have the same
  // order and length.
  const auto* language = LocalizationLogic::GetLanguageDefByIndex(currentLanguageIndex);
  if (!language) return;
  currentLanguage = *language;
  if (const auto& player = PlayerLogic::CurrentPlayer()) player->prefferedLanguage = language->languageId;
  languageName->SetText(language->displayName);
  languageCode->SetText(StringHelper::CapitalizeFirstLetters(language->shortName));
}

void LanguageOption::Init() {
  selector = Ref<OptionLanguageSelector>(PartOf<OptionLanguageSelector>(gameObject));
  const auto& player = PlayerLogic::CurrentPlayer();
  const LanguageId language = player ? player->prefferedLanguage : LanguageId::English;
  // A negative index becomes 0, the first language.
  selector->Init(std::max(LocalizationLogic::GetLanguageIndex(language), 0), LocalizationLogic::AllLanguages());
  PartOf<Button>(gameObject)->onClick.Add(this, [this](GameObject*) { SetNextOption(); });
}
