/*
 * Declares the panel in which a player types a name. Its owner fills it with Init, waits on the
 * click listener, reads Name and reports problems through SetAlert.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/Animated.h"

struct SignUpError;

// Asks a new player for a name.
class AvatarNamePanel final : public BasePanel {
 public:
  // Replaces the text and shows the rules, which also removes an earlier error.
  void Init(const std::string& chosenName);
  const std::string& Name() const { return nameInput->Value(); }
  void SetName(const std::string& name) { nameInput->SetValue(name); }
  void SetAlert(const std::string& message, bool isError);
  void SetAlert(const std::optional<SignUpError>& error);  // empty: no specific error
  // Hides the message only until the next SetAlert or ShowRules.
  void ClearAlert() { alertMessageSection->SetActive(false); }
  // AvatarNameCommand tells these two buttons apart by the names "nextButton" and
  // "randomNameButton", so a renaming has to be done there as well.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(nextButton, randomNameButton); }

 private:
  void Created() override;
  void OnNameInput(TextInput* input);
  // Shows the same text as an invalid name does, but without the error mark.
  void ShowRules();
  void OnSubmit(TextInput* input);
  void ShowTapHint();

  bool isNameSuggested = false;  // then only the button accepts the name, since Return may have been pressed too early

  Part<TextInput> nameInput{this, "nameInput"};
  Part<Button> nextButton{this, "nextButton"};
  Part<Button> randomNameButton{this, "randomNameButton"};
  Part<UIGlove> tapFinger{this, "tapFinger"};
  Part<GameObject> alertMessageSection{this, "alertMessageSection"};
  Part<GameObject> errorMark{this, "errorMark"};
  Part<Label> alertMessage{this, "alertMessage"};
  Part<Label> legalLabel{this, "legalLabel"};
  Value<Color> suggestedColor{this, "suggestedColor", Color::FromBytes(124, 202, 82)};
};

Ref<AvatarNamePanel> CreateAvatarNamePanel();
