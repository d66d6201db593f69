/*
 * Fills the two concession dialogs with texts and exposes their buttons as click listeners. The
 * dialog for a putt also starts a countdown, if it has a timer.
 */
#include "multiplayer/turn/ConcedePanels.h"

#include "ui/ClickListener.h"

PANEL(CreateConcedeHolePanel, ConcedeHolePanel, "Desktop/ConcedeHolePanel", BaseWidth)
PANEL(CreateConcedePanel, ConcedePanel, "Desktop/ConcedePanel", BaseWidth)

void ConcedeHolePanel::Init(const std::string& question, const std::string& effect, const std::string& acceptText) {
  textLabel->SetText(question);
  effectLabel->SetText(effect);
  acceptButton->SetLabel(acceptText);
}
// Listens to the button inside the labelled accept button.
Ref<ClickListener> ConcedeHolePanel::CreateClickListener() const {
  return ListenTo(cancelButton, Ref<Button>(acceptButton->button));
}

void ConcedePanel::Init(const std::string& question, Object* owner, std::function<void()> onTimeOut) {
  concedeText->SetText(question);
  // The timer is an optional part; without it `onTimeOut` is dropped and the offer stays open.
  if (!concedeTimer) return;
  concedeTimer->onTimerComplete.Add(owner, std::move(onTimeOut));
  concedeTimer->InitAndStartTimer(double(countdownTime));
}
Ref<ClickListener> ConcedePanel::CreateClickListener() const { return ListenTo(yesButton, noButton); }
