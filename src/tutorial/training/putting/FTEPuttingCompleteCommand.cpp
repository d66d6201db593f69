#include "tutorial/training/putting/FTEPuttingCompleteCommand.h"

#include "core/strings/StringTable.h"
#include "play/shot/ShotResult.h"
#include "services/EventLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "tutorial/training/putting/TrainingCompletePanel.h"

PANEL(CreateTrainingCompletePanel, TrainingCompletePanel, "TrainingCompletePanel", BaseWidth)

void TrainingCompletePanel::SetTexts(const char* speech, const char* goOn, bool canSkip) {
  speechBubble->SetText(StringTable::GetExpandedString(speech));
  continueButtonLabel->SetText(StringTable::GetExpandedString(goOn));
  skipButton->gameObject->SetActive(canSkip);
}

Ref<FTEPuttingCompleteCommand> FTEPuttingCompleteCommand::CreateToTryAgain(BaseCommand* parent,
                                                                           const std::string& mistake) {
  const auto command = Create(parent);
  command->mistake = mistake;
  return command;
}

Routine FTEPuttingCompleteCommand::RunInternal() {
  const auto putt = FTELogic::LastShot();
  const bool isHoled = mistake.empty() && putt && putt->isInCup;
  const auto panel = Own(CreateTrainingCompletePanel());
  if (isHoled) {
    EventLogic::LogFTEEvent("SinkPutt");
    panel->InitToComplete();
  } else if (mistake.empty()) {
    panel->InitToTryAgain();
  } else {
    panel->InitToTapAgain(mistake);
  }
  const auto clicks = panel->CreateClicklistener();
  co_await clicks;
  FteEventLogic::LogPuttTrainingComplete();
  if (!isHoled && clicks->Pop() != panel->skipButton->gameObject) result = CommandResult::Retry;
}
