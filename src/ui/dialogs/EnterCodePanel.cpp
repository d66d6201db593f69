#include "ui/dialogs/EnterCodePanel.h"

#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateEnterCodePanel, EnterCodePanel, "EnterCodePanel", BaseWidth)

void EnterCodePanel::Init() {
  constexpr int fadeInTweenGroup = 10;
  PlayTweenHelper::PlayTweenGroup(playTween, fadeInTweenGroup, true);
  codeInput->onChange.Add(this, [this](TextInput*) { Validate(); });
  codeInput->onSubmit.Add(this, &EnterCodePanel::OnSubmit);
  Validate();
  codeInput->Select();
}

Ref<ClickListener> EnterCodePanel::CreateClickListener() {
  const auto made = ListenTo(backButton, confirmButton, privacyButton);
  listener = made;
  return made;
}

void EnterCodePanel::Validate() { confirmButton->SetEnabled(!Code().empty()); }

void EnterCodePanel::OnSubmit(TextInput* /*input*/) {
  if (listener && !Code().empty()) listener->FakeClick(confirmButton->gameObject);
}
