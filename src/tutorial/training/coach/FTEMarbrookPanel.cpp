#include "tutorial/training/coach/FTEMarbrookPanel.h"

#include "engine/object/Clock.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateFTEMarbrookPanel, FTEMarbrookPanel, "FTEMarbrookPanel", BaseWidth)

void FTEMarbrookAdvisorEntry::Init(const MarbrookLogic::MarbrookAdivse& advice) {
  Init(advice.message);
  if (advice.hasButton) {
    ShowButton(advice.buttonText);
  } else {
    HideButton();
  }
}
void FTEMarbrookAdvisorEntry::ShowButton(const std::string& text) {
  if (!text.empty()) buttonText->SetText(text);
  buttonContinue->gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(playTween, showButtonTweenGroup, false);
  isButtonShowing = true;
}
void FTEMarbrookAdvisorEntry::HideButton() {
  if (!isButtonShowing) return;
  buttonContinue->gameObject->SetActive(false);
  PlayTweenHelper::PlayTweenGroup(playTween, hideButtonTweenGroup, false);
}

void FTEMarbrookPanel::QueueAdvice(MarbrookLogic::MarbrookAdivse advice) {
  if (next) next->Stop();
  next = StartRoutine(ShowQueuedAdvice(std::move(advice)));
}
Routine FTEMarbrookPanel::ShowQueuedAdvice(MarbrookLogic::MarbrookAdivse advice) {
  co_await Until([this] { return Clock::Time() >= readAt; });
  Init(advice);
}
// Also called before each new advice, which replaces the waiting one.
void FTEMarbrookPanel::OnHide() {
  if (next) std::exchange(next, nullptr)->Stop();
}

void FTEMarbrookPanel::Init(const MarbrookLogic::MarbrookAdivse& advice) {
  readAt = Clock::Time() + advice.secondsToRead;
  const bool isLow = advice.locatorPosition == MarbrookLogic::AdviseLocator::Bottom;
  const Ref<GameObject>& locator = isLow ? marbrookLowerLocator : marbrookUpperLocator;
  if (!marbrookEntry) marbrookEntry = Instantiate(entryTemplate, locator);
  Hide(true);
  marbrookEntry->gameObject->SetParent(locator);
  headerSection->SetActive(advice.hasHeaderSection && !advice.header.empty());
  title->SetText(advice.header);
  marbrookEntry->Init(advice);
  Hide(false);
  ShowAdvise();
}

Ref<ClickListener> FTEMarbrookPanel::CreateClicklistener() const { return ListenTo(marbrookEntry->buttonContinue); }

void FTEMarbrookPanel::AllowContinue(const std::string& buttonText) {
  if (marbrookEntry) marbrookEntry->ShowButton(buttonText);
}
void FTEMarbrookPanel::SetAdviseVisible(bool isVisible) {
  if (marbrookEntry) marbrookEntry->gameObject->SetActive(isVisible);
}
void FTEMarbrookPanel::SetMarbrookMessage(const std::string& text) {
  if (marbrookEntry) marbrookEntry->Init(text);
}
