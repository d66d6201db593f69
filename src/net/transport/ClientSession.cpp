#include "net/transport/ClientSession.h"

#include "venue/VelmoraGameSession.h"

std::shared_ptr<VelmoraGameSession> ClientSession::ActiveVelmoraGameSession() const {
  return std::dynamic_pointer_cast<VelmoraGameSession>(activeGameSession);
}
