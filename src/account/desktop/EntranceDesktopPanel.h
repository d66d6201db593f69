/*
 * Declares the desktop's first screen, with buttons for returning and new players and a list of
 * languages. EntranceDesktopCommand drives it: it calls UpdateLanguage once before listening for
 * clicks, and again after a language is picked.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "options/language/LanguageSelector.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class EntranceDesktopPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClicklistener() const;
  void ToggleLanguageDropDown();
  void UpdateLanguage(LanguageId current);  // also closes the list, which then offers the other languages

 private:
  void Created() override;
  void ShowList(bool isOpen);

  Part<Button> signInButton{this, "signInButton"};
  Part<Button> newPlayerButton{this, "newPlayerButton"};
  // Shows the current language and, when clicked, opens or closes the list.
  Part<LanguageSelector> languageDropDown{this, "languageDropDown"};
  Part<GameObject> languageDropdownSection{this, "languageDropdownSection"};
  Part<LanguageSelector> languagePrefab{this, "languagePrefab"};
  Part<PlayTween> playTween{this, "playTween"};
  static constexpr int showLanguageTweenGroup = 1, hideLanguageTweenGroup = -1;

  // Filled once in Created; after that, only the visibility of the entries changes.
  std::vector<Ref<LanguageSelector>> languageSelectors;
};

Ref<EntranceDesktopPanel> CreateEntranceDesktopPanel();
