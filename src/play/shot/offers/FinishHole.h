#pragma once
#include "core/commands/BaseCommand.h"
#include "net/records/GameUpdates.h"
#include "net/transport/game/GameServerRequest.h"
#include "play/shot/SendTurnCommand.h"
#include "state/game/rules/GameEventHandlers.h"

// Sends the request of an accepted offer to finish the hole without a putt, and applies the reply to the game. Returns
// false if the server hasn't counted the strokes; then `offer->result` tells why.
template <class Offer>
RoutineOf<bool> FinishHole(Ref<Offer> offer, Ref<GameServerRequest<BaseDataResponse<GimmeData>>> request,
                           std::string message) {
  const SendOptions options{.message = std::move(message), .allowCancel = CancelFlags::AfterError};
  if (!(co_await Call(SendTurnCommand::Create(offer, request, options)))->isAccepted) {
    const bool isRefused = request->transportError == Request::TransportError::None;
    offer->result = isRefused ? Offer::Result::Error : Offer::Result::FatalError;
    co_return false;
  }
  offer->onGiven.Raise();
  GameLogic::HandleLocalGimme(request->response->data);
  offer->awards = request->response->data.awards;
  co_return true;
}
