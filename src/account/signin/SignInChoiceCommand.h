#pragma once
#include "account/signin/SignInScreen.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/ClickListener.h"

class LoginNavPanel;

// A small screen with a few choices.
class SignInChoicePanel final : public SignInScreen {
 public:
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;

  PartList<Button> choices{this, "choice"};
  Part<Label> deviceId{this, "deviceId", Optional};
};

// Shows a `SignInChoicePanel` until the player has decided.
class SignInChoiceCommand final : public TypedBaseCommand<SignInChoiceCommand> {
 public:
  static Ref<SignInChoiceCommand> Create(BaseCommand* parent, const Ref<SignInChoicePanel>& panel,
                                         const Ref<LoginNavPanel>& navPanel);

  std::string clicked;  // name of the button, or of the back button

 private:
  Routine RunInternal() override;

  Ref<SignInChoicePanel> panel;
  Ref<LoginNavPanel> navPanel;
};
