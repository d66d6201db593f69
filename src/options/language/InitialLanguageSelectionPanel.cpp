/*
 * Pairs each toggle with its language in one table, which serves both the preselection and the
 * lookup of a clicked toggle.
 */
#include "options/language/InitialLanguageSelectionPanel.h"

#include "core/config/EnvironmentConfig.h"

PANEL(CreateInitialLanguageSelectionPanel, InitialLanguageSelectionPanel, "InitialLanguageSelectionPanel", BaseWidth)

std::vector<InitialLanguageSelectionPanel::Choice> InitialLanguageSelectionPanel::Choices() const {
  return {{englishToggle, LanguageId::English},
          {spanishToggle, LanguageId::Spanish},
          {frenchToggle, LanguageId::French},
          {germanToggle, LanguageId::German},
          {pigLatinToggle, LanguageId::PigLatin}};
}

void InitialLanguageSelectionPanel::Init(LanguageId language) {
  // Outside the development environment this toggle is hidden, but it stays in the table.
  pigLatinToggle->gameObject->SetActive(EnvironmentConfig::Instance().IsDevEnvironment());
  for (const Choice& choice : Choices()) {
    if (choice.language == language) choice.toggle->Set(true);
  }
}
Ref<ClickListener> InitialLanguageSelectionPanel::CreateClickListener() const {
  return ListenTo(englishToggle, spanishToggle, frenchToggle, germanToggle, pigLatinToggle, selectButton);
}
std::optional<LanguageId> InitialLanguageSelectionPanel::FindLanguage(const GameObject* clicked) const {
  for (const Choice& choice : Choices()) {
    // A click that leaves its toggle off chooses nothing. For that, and for the select button, the
    // result is empty, and the caller keeps the former language.
    if (choice.toggle->gameObject == clicked && choice.toggle->Value()) return choice.language;
  }
  return {};
}
