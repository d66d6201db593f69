#pragma once
#include "account/PanelError.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

// One step of the sign-in panel. The template tells what each of its parts is for:
//   <primary name="signInButton" field="button mainButton">
class LoginSection final : public TemplateParts {
 public:
  void Show(bool visible);
  void Reset();  // clears inputs and alerts
  void ClearAlerts();
  void ShowAlert(const PanelError& error);  // ignored if the section has no place for the error
  void CheckInput();                        // the main button looks enabled once all fields are filled in
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;
  void OnInputChange(TextInput* /*input*/) { CheckInput(); }
  void OnSelect(TextInput* input, bool selected);
  Routine EndTypingIfUnfocused();

  struct Alert {
    Part<GameObject> mark;
    Part<Label> message;
  };
  Alert& AlertAt(PanelErrorLocation location) { return alerts[std::size_t(location) - 1]; }

  PartList<Button> buttons{this, "button", Optional};
  Part<Button> mainButton{this, "mainButton", Optional};
  PartList<TextInput> inputs{this, "input", Optional};
  PartList<TextInput> required{this, "required", Optional};
  Part<TweenAlpha> typingTween{this, "typingTween", Optional};  // makes room while the player types
  std::array<Alert, 4> alerts{{{{this, "userAlert", Optional}, {this, "userMessage", Optional}},
                               {{this, "passwordAlert", Optional}, {this, "passwordMessage", Optional}},
                               {{this, "emailAlert", Optional}, {this, "emailMessage", Optional}},
                               {{this, "genericAlert", Optional}, {this, "genericMessage", Optional}}}};
};
