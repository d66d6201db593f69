/*
 * Lets the player pick a language with toggles and confirm it with a button. `CreateClickListener`
 * covers the toggles and the button, and `FindLanguage` turns a clicked object into a language.
 */
#pragma once
#include "core/strings/LanguageId.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class InitialLanguageSelectionPanel final : public BasePanel {
 public:
  void Init(LanguageId language);
  Ref<ClickListener> CreateClickListener() const;
  std::optional<LanguageId> FindLanguage(const GameObject* clicked) const;  // of a toggle that is on

 private:
  struct Choice {
    // Refers to a member of the panel, so a choice must not outlive the panel.
    const Part<Toggle>& toggle;
    LanguageId language;
  };
  std::vector<Choice> Choices() const;

  Part<Toggle> englishToggle{this, "englishToggle"};
  Part<Toggle> spanishToggle{this, "spanishToggle"};
  Part<Toggle> frenchToggle{this, "frenchToggle"};
  Part<Toggle> germanToggle{this, "germanToggle"};
  Part<Toggle> pigLatinToggle{this, "pigLatinToggle"};  // for testing
  Part<Button> selectButton{this, "selectButton"};
};

Ref<InitialLanguageSelectionPanel> CreateInitialLanguageSelectionPanel();
