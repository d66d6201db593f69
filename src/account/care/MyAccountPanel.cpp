#include "account/care/MyAccountPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/ui/controls/Button.h"
#include "state/player/PlayerRules.h"

PANEL(CreateMyAccountPanel, MyAccountPanel, "MyAccountPanel", FixedSize)

void MyAccountPanel::Created() {
  const bool isGuest = PlayerLogic::UnBindedPlayer();
  for (std::size_t i = 0; i < std::min(questions.size(), answers.size()); ++i) {
    const std::string number = std::to_string(i + 1);
    questions[i]->SetText(ZuzuStrings::GetFAQAppendixQuestion(isGuest, number));
    answers[i]->SetText(ZuzuStrings::GetFAQAppendixAnswer(isGuest, number));
  }
}
Ref<ClickListener> MyAccountPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (Button* button : gameObject->FindAllInChildren<Button>()) clicks->Attach(button);
  return clicks;
}
