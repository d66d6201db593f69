#include "play/shot/messages/ShotFeedbackEntry.h"

#include "engine/object/Waits.h"
#include "play/shot/messages/ShotMessage.h"
#include "ui/tweens/PlayTweenHelper.h"

namespace {
constexpr int enterTweenGroup = 10, exitTweenGroup = 20;
}

void ShotFeedbackEntry::Init(const ShotMessage& message) {
  InitWithSupportMessage(message.mainMessage, message.subMessage);
  SetColor(message.messageColor);
}
void ShotFeedbackEntry::InitWithSupportMessage(const std::string& main, const std::string& support) {
  SetMainMessage(main);
  SetSupportMessage(support);
}
void ShotFeedbackEntry::SetMainMessage(const std::string& text) { mainMessage->SetText(text); }
void ShotFeedbackEntry::SetSupportMessage(const std::string& text) {
  supportMessage->SetText(text);
  supportMessage->gameObject->SetActive(!text.empty());
}
void ShotFeedbackEntry::SetColor(const Color& color) { shotColor->SetColor(color); }

Routine ShotFeedbackEntry::Enter() { return PlayGroup(enterTweenGroup); }
Routine ShotFeedbackEntry::Exit() { return PlayGroup(exitTweenGroup); }
Routine ShotFeedbackEntry::PlayGroup(int tweenGroup) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(Ref<PlayTween>(PartOf<PlayTween>(gameObject)), tweenGroup);
}

Routine ShotFeedbackEntry::Show(float secondsOnScreen) {
  co_await Enter();
  co_await Seconds(secondsOnScreen);
  co_await Exit();
}
