#include "net/transport/LineCheck.h"

#include "core/app/Globals.h"
#include "data/MediaProvider.h"
#include "net/api/session/GetSharedFlagsRequest.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/game/RavorerRequestHandler.h"

namespace {
struct Questions {
  Ref<::Run> ofGame;
  Ref<WWWWrapper> ofMedia;
};
ProcessWide<Questions> questions;
}  // namespace

void CheckConnection() {
  auto& [ofGame, ofMedia] = *questions;
  if (!ofMedia || ofMedia->IsDone()) {
    ofMedia = WWWFactory::Create(MediaProvider::GetClientVersionUrl());
  }
  auto* transport = Globals()->FindInChildren<RavorerRequestHandler>();  // absent before the start chain
  const bool isUnderWay = ofGame && !ofGame->HasEnded();
  // A client that isn't admitted may be out of date, and must not call the game server.
  if (isUnderWay || !transport || !transport->clientId) return;
  const auto question = New<GetSharedFlagsRequest>();
  question->executionMode = RavorerRequest::ExecutionMode::Immediate;
  ofGame = transport->StartRoutine(transport->Execute(question));
}
