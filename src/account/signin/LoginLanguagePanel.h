/*
 * The button reports presses through the click listener, and whoever listens picks the next
 * language and passes its definition to UpdateLanguage(), because the panel itself keeps no
 * selection.
 */
#pragma once
#include "core/strings/LanguageConfig.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The language of the sign-in screens: each press shows the next one.
class LoginLanguagePanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buttonSelect); }
  void UpdateLanguage(const LanguageConfig::LanguageAssetDef& language);

 private:
  Part<Button> buttonSelect{this, "buttonSelect"};
  Part<Label> currentLanguageLabel{this, "currentLanguageLabel"};
  Part<Label> currentLanguageCodeLabel{this, "currentLanguageCodeLabel"};
};

Ref<LoginLanguagePanel> CreateLoginLanguagePanel();
