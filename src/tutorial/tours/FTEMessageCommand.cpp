/*
 * Plays one MessageTour: up to two texts on a cover, each until a press or the back key. The
 * checkpoint is set in Destroyed and not at the end of RunInternal, so that leaving the screen can
 * count as well.
 */
#include "tutorial/tours/FTEMessageCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/events/KeysOff.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"
#include "engine/object/WorldEnd.h"
#include "state/session/SessionLogic.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/tours/FTEBracketTournamentsPanel.h"
#include "ui/OwnPanel.h"

Ref<FTEMessageCommand> FTEMessageCommand::Create(BaseCommand* parent, const MessageTour& tour) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameObject->name = tour.name;
  // Only the address is kept, so the tour must outlive the command, as the constants in
  // MessageTours do.
  command->tour = &tour;
  return command;
}

Routine FTEMessageCommand::RunInternal() {
  if (tour->withoutKeys) StartRoutine(Hold(KeysOff()));
  co_await EndOfFrame();
  const auto cover = OwnPanel(this, CreateFTECoverPanel());
  FTECoverPanel::FTEData step{.anyClickPassthrough = true};
  if (tour->isIllustrated) step.specifiedBubbleLocator = OwnPanel(this, CreateBracketTournamentsPanel())->bubbleLocator;
  for (const char* text : {tour->text, tour->nextText}) {
    if (!text) break;
    step.fteMessage = ZuzuStrings::TapOrClick(StringTable::GetExpandedString(text));
    cover->Init(step);
    const auto clicks = cover->CreateClicklistener();
    // The back key skips a second text, but the tour still counts as read.
    if (co_await clicks->NextOrBack() == ApplicationEventManager::AndroidBackKeyObject()) break;
  }
  isRead = true;
}

// Also called if the player leaves the screen without a press.
void FTEMessageCommand::Destroyed() {
  if (IsWorldEnding() || !SessionLogic::IsLoggedIn()) return;
  // Without onlyAfterPress, it is enough that the command has left its initial state.
  if (isRead || (!tour->onlyAfterPress && GetState() != State::Initial)) {
    SetFteCheckpointCommand::CreateForModular(nullptr, tour->module)->RunAndDestroy();
  }
}
