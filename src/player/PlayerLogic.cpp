#include "player/PlayerLogic.h"

#include "net/transport/ClientSession.h"

namespace PlayerLogic {
const std::shared_ptr<Player>& CurrentPlayer() { return ClientSession::Instance().activePlayer; }
bool InCountryClub() { return CurrentPlayer() && CurrentPlayer()->csCountryClubId > 0; }
bool ActiveCCEvent() { return CurrentPlayer() && !CurrentPlayer()->currentEventId.empty(); }
}  // namespace PlayerLogic
