/*
 * Explains the accuracy zones in a fixed sequence: the coach speaks, the tutorial status is set,
 * the balloons play their tween, and only then is the player's click awaited. The command hides
 * the advice at the end, whichever way the player answers.
 */
#include "tutorial/training/swing/FTEAccuracyCommand.h"

#include "tutorial/state/FTEStatusManager.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/swing/FTEAccuracyPanel.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateFTEAccuracyPanel, FTEAccuracyPanel, "FTEAccuracyPanel", BaseWidth)

Routine FTEAccuracyPanel::ShowBalloons() {
  co_await NextFrame();
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, ballonTweenGroup);
}

Ref<FTEAccuracyCommand> FTEAccuracyCommand::Create(BaseCommand* parent, FTEMarbrookPanel* coach) {
  const auto command = TypedBaseCommand::Create(parent);
  command->marbrookPanel = coach;
  return command;
}

Routine FTEAccuracyCommand::RunInternal() {
  const auto accuracyPanel = Own(CreateFTEAccuracyPanel());
  const auto advice = MarbrookLogic::ExplainAccuracy();
  marbrookPanel->Init(advice);
  co_await FTEStatusManager::SetFteStatus(Ref<BaseCommand>(this), MobileFTEStatus::FirstShotCompleted);
  co_await accuracyPanel->ShowBalloons();
  // Comes after the tween, so the coach offers to continue only once the balloons have been shown.
  marbrookPanel->AllowContinue(advice.buttonText);
  co_await marbrookPanel->CreateClicklistener()->NextOrBack();
  marbrookPanel->HideAdvise();
}
