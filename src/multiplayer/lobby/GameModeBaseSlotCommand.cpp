/*
 * Routes a server event to the typed handler for its kind. A join goes to the handler whatever
 * actor it comes from. Other kinds must come from the actor seated in this slot, and the shared
 * game is brought up to date before the handler sees them. The returned bool tells the lobby
 * whether to stop offering the event to further slots.
 */
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"

#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/events/GameEvents.h"
#include "net/events/StakeEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "services/ErrorTrackingManager.h"

// Must come before events arrive, since handling one dereferences the game. A null actor leaves
// the slot free.
void GameModeBaseSlotCommand::Init(std::shared_ptr<RavorerGame> game, std::shared_ptr<RavorerActor> actor) {
  ravorerGame = std::move(game);
  ravorerActor = std::move(actor);
}

bool GameModeBaseSlotCommand::HandleRavorerEvent(const BaseEvent& event) {
  const auto breadcrumb = [&] {
    ErrorTrackingManager::LeaveEventBreadcrumb("GameModeBaseSlotCommand.HandleRavorerEvent", event);
  };
  if (const auto* join = event.As<JoinEvent>()) {
    breadcrumb();
    return HandleJoinEvent(*join);
  }

  // Updates the game before calling the handler.
  const auto offer = [&]<class T>(const T* of, auto update, bool (GameModeBaseSlotCommand::*handler)(const T&)) {
    if (!of) return false;
    // Property changes leave no breadcrumb. Other kinds leave one even when the check below then
    // turns the event down.
    if constexpr (!std::is_same_v<T, PropertyChangedEvent>) breadcrumb();
    // A slot with actor 3 declines an event from actor 5, and a free slot declines them all, so
    // the game is updated only by the slot whose actor sent the event.
    if (!ravorerActor || ravorerActor->actorNum != event.sourceActorNum) return false;
    update(*ravorerGame, *of);
    return (this->*handler)(*of);
  };
  const auto nothing = [](auto&, auto&) {};
  using Slot = GameModeBaseSlotCommand;
  return offer(event.As<ActivateEvent>(), RavorerLogic::HandleActivate, &Slot::HandleActivate) ||
         offer(event.As<QuitEvent>(), RavorerLogic::HandleQuit, &Slot::HandleQuit) ||
         offer(event.As<StartEvent>(), RavorerLogic::HandleStart, &Slot::HandleStart) ||
         offer(event.As<KickedEvent>(), RavorerLogic::HandleKicked, &Slot::HandleKickedEvent) ||
         offer(event.As<PropertyChangedEvent>(), RavorerLogic::HandlePropertyChanged, &Slot::HandlePropertyChanged) ||
         offer(event.As<GameSetupEvent>(), nothing, &Slot::HandleGameSetup) ||
         offer(event.As<FirstTurnEvent>(), nothing, &Slot::HandleFirstTurnEvent) ||
         offer(event.As<WelcomeEvent>(), nothing, &Slot::HandleWelcome) ||
         offer(event.As<ProposeEvent>(), nothing, &Slot::HandlePropose) ||
         offer(event.As<ProposeResponseEvent>(), nothing, &Slot::HandleProposeResponse) ||
         offer(event.As<SkinsChallengeAcceptedEvent>(), nothing, &Slot::HandleSkinsChallengeAccepted);
}

bool GameModeBaseSlotCommand::HandleActorSessionKicked() {
  // KickSelf() comes last because it may act: it is asked only when the signed-in user sits here.
  // Its default of false keeps the slot open.
  if (!ravorerActor || ravorerActor->userId != ClientSession::Instance().userId || !KickSelf()) return false;
  Exit();
  return true;
}

// The slot must hold the signed-in player's actor. The local state changes only after the request
// succeeds, so a failure leaves the old one in place.
RoutineOf<bool> GameModeBaseSlotCommand::PublishEquipState(MpPlayerEquipState state) {
  const NamedValues property{{RavorerActor::kPropertyEquipping, MpPlayerEquipStateHelper::Encode(state)}};
  const auto request = New<SetPropertyRequest>(SetPropertyRequest::Target::LocalPlayer,
                                               SetPropertyRequest::Action::Update, property, true);
  if (co_await ExecuteRequest(request) != ExecuteRequestCommand::Result::Success) co_return false;
  ravorerActor->SetEquipState(state);
  co_return true;
}
