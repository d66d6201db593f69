#include "tutorial/training/putting/FTEReadGreenCommand.h"

#include "services/EventLogic.h"
#include "tutorial/training/coach/FTEMarbrookPanel.h"
#include "tutorial/training/putting/FTEPuttReadTheGreenPanel.h"

Ref<FTEReadGreenCommand> FTEReadGreenCommand::Create(BaseCommand* parent, FTEMarbrookPanel* coach,
                                                     FTEPuttReadTheGreenPanel* green) {
  const auto command = TypedBaseCommand::Create(parent);
  command->marbrookPanel = coach;
  command->greenPanel = green;
  return command;
}

Routine FTEReadGreenCommand::RunInternal() {
  EventLogic::LogFTEEvent("ReadGreen");
  marbrookPanel->Init(MarbrookLogic::ExplainReadGreen());
  greenPanel->ReadGreen();
  co_await marbrookPanel->CreateClicklistener();
  marbrookPanel->Init(MarbrookLogic::ExplainGreenDots());
  greenPanel->GreenDots();
  co_await marbrookPanel->CreateClicklistener();
}
