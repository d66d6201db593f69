/*
 * Holds both sides of ending a game by agreement: one command suggests it, the other shows the
 * suggestion and returns the answer. Both use the same dialog with different texts and check after
 * the click that a game session still exists, since it may have ended while the dialog was open.
 * The suggestion goes out as a plain request, the answer as a turn command.
 */
#include "multiplayer/turn/DropGameCommand.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/turn/DropGameRequestPanel.h"
#include "net/api/multiplayer/DropGameRequest.h"
#include "net/api/multiplayer/DropResponseRequest.h"
#include "net/events/GameEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/ClickListener.h"

namespace {
// Gives the team's name in alternate shot, otherwise the name of the room's player with the
// event's actor number. Empty if the team, room or player is not found, which leaves the
// announcement without a name.
std::string SuggesterName(const DropRequestEvent& event) {
  if (GameLogic::IsAlternateShot()) {
    const auto team = GameModeTeamLogic::FindTeamSessionByUserId(event.userId);
    return team ? GameModeTeamLogic::TeamIdString(team->teamId) : "";
  }
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const auto suggester = room ? RavorerLogic::FindActorByNum(*room, event.sourceActorNum) : nullptr;
  return suggester ? suggester->username : "";
}
}  // namespace

Routine DropGameCommand::RunInternal() {
  const auto panel = Own(CreateDropGameRequestPanel());
  const std::string suggestion = StringTable::GetExpandedString("GameMode.SuggestDrop");
  panel->InitWithChoice(suggestion, StringTable::GetExpandedString("GameMode.MatchPlay.SuggestDropText"),
                        StringTable::GetExpandedString("Generic.Cancel"), suggestion);
  const auto clicked = co_await panel->CreateClickListener()->NextOrBack();
  // Back and the cancel button both fail IsAccept, so nothing is sent.
  if (!panel->IsAccept(clicked) || !GameLogic::HasGameSession()) co_return;
  co_await Send(this, New<DropGameRequest>(GameLogic::Game().gameId),
                StringTable::GetExpandedString("webrequest.matchplay.DropGame"));
}

bool DropGameReactionCommand::AllowDropGameReaction(const DropRequestEvent& event) {
  // In alternate shot the event names the one user who answers; in other games everyone who gets
  // the event may.
  return !GameLogic::IsAlternateShot() || event.responderUserId == ClientSession::Instance().userId;
}

Ref<DropGameReactionCommand> DropGameReactionCommand::Create(BaseCommand* parent,
                                                             std::shared_ptr<const DropRequestEvent> event) {
  // The event is set after creation, and RunInternal dereferences it without a check, so it must
  // not be null.
  const auto command = TypedBaseCommand::Create(parent);
  command->dropEvent = std::move(event);
  return command;
}

Routine DropGameReactionCommand::RunInternal() {
  const auto panel = Own(CreateDropGameRequestPanel());
  panel->InitWithChoice(
      StringTable::GetExpandedString("GameMode.GameRequest"),
      Format(StringTable::GetExpandedString("GameMode.MatchPlay.AnnounceDropText"), {SuggesterName(*dropEvent)}),
      StringTable::GetExpandedString("Generic.Decline"), StringTable::GetExpandedString("Generic.Accept"));
  const auto clicks = panel->CreateClickListener();
  co_await clicks;
  // Set before anything is sent, so it is true even if the game has ended or the answer fails to
  // arrive. Read it together with `result`, which is Declined in those cases as well.
  isAnswered = true;
  // Must come before Destroy, because IsAccept compares the click with the panel's own button.
  const bool isAccepted = panel->IsAccept(clicks->Pop());
  panel->Destroy();
  // Without a session there is no game id to answer for.
  if (!GameLogic::HasGameSession()) co_return;

  const auto request = New<DropResponseRequest>(GameLogic::Game().gameId, dropEvent->dropId, isAccepted);
  const SendOptions options{.message = StringTable::GetExpandedString("webrequest.matchplay.DropResponse")};
  const auto answer = co_await Call(SendTurnCommand::Create(this, request, options));
  if (isAccepted && answer->isAccepted) result = Result::Accepted;  // the server must have received the answer
}
