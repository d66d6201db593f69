#include "net/transport/ClientSession.h"

#include "multiplayer/end/MPEndGameResult.h"
#include "venue/VelmoraGameSession.h"

ClientSession::ClientSession() : multiplayerGameResults(std::make_shared<MPEndGameResult>()) {}

std::shared_ptr<VelmoraGameSession> ClientSession::ActiveVelmoraGameSession() const {
  return std::dynamic_pointer_cast<VelmoraGameSession>(activeGameSession);
}
