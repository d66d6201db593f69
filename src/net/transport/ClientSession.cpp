#include "net/transport/ClientSession.h"

#include "clubs/CountryClubNewLevelMessage.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "progression/levels/LevelMessages.h"
#include "social/Message.h"
#include "state/devices/SwingDeviceSession.h"
#include "venue/VelmoraGameSession.h"

ClientSession::ClientSession()
    : multiplayerGameResults(std::make_shared<MPEndGameResult>()),
      swingDeviceSession(std::make_shared<SwingDeviceSession>()) {}
ClientSession::~ClientSession() = default;

std::shared_ptr<VelmoraGameSession> ClientSession::ActiveVelmoraGameSession() const {
  return std::dynamic_pointer_cast<VelmoraGameSession>(activeGameSession);
}
