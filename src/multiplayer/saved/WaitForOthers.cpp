/*
 * Controls what the player sees while a game waits, and asks whether to forfeit it. The question
 * runs as a routine of its own, kept in asking, so that it can be stopped when the wait is over.
 * onForfeit is raised only after the player has confirmed.
 */
#include "multiplayer/saved/WaitForOthers.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/data/Text.h"
#include "multiplayer/saved/ForfeitQuestion.h"
#include "ui/BasePanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

void WaitForOthers::Show(const std::string& message, std::function<void()> onButton) {
  progress = MultiLoader::Create(flow);
  progress->SetMessage(message);
  progress->SetButtonLabel(ToUpper(StringTable::GetString("forfeitTxt")));
  if (onButton) progress->SetOnClick(this, std::move(onButton));
  progress->Show();
}
void WaitForOthers::SetVersusPanel(BasePanel* panel) {
  versusPanel = panel;
  // Ask has hidden only what was there when it began, so a panel that comes later has to be hidden
  // here. Ask or CloseQuestion shows it again.
  if (IsAsking()) panel->Hide(true);
}
void WaitForOthers::End() {
  if (progress) std::exchange(progress, nullptr)->Destroy();
}

void WaitForOthers::AskToForfeit(std::optional<SavedMultiplayerGame> game, std::string eventName) {
  if (!IsAsking()) asking = StartRoutine(Ask(std::move(game), std::move(eventName)));
}
Routine WaitForOthers::Ask(std::optional<SavedMultiplayerGame> game, std::string eventName) {
  Hide(true);
  const bool isSure = co_await ::AskToForfeit(Ref<BaseCommand>(flow), game, eventName);
  Hide(false);
  if (isSure) onForfeit.Raise();
}
void WaitForOthers::CloseQuestion() {
  if (!IsAsking()) return;
  // A stopped routine doesn't reach its own Hide(false), so the dialog is removed and the screen
  // brought back here.
  asking->Stop();
  if (auto* question = BaseCommand::FindCommand<ConfirmDialogCommand>(flow->gameObject)) question->Destroy();
  Hide(false);
}

void WaitForOthers::Hide(bool isHidden) {
  if (progress) {
    if (isHidden) {
      progress->Hide();
    } else {
      progress->Show();
    }
  }
  if (versusPanel) versusPanel->Hide(isHidden);
}
