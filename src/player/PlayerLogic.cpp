#include "player/PlayerLogic.h"

#include "net/transport/ClientSession.h"

namespace PlayerLogic {
const std::shared_ptr<Player>& CurrentPlayer() { return ClientSession::Instance().activePlayer; }
bool InCountryClub() { return CurrentPlayer() && CurrentPlayer()->csCountryClubId > 0; }
bool ActiveCCEvent() { return CurrentPlayer() && !CurrentPlayer()->currentEventId.empty(); }

void AddPendingMessageId(const std::string& messageId, bool isUrgent) {
  auto& pending = ClientSession::Instance().pendingMessages;
  const bool isQueued =
      std::any_of(pending.begin(), pending.end(), [&](const MessageDef& one) { return one.messageId == messageId; });
  if (messageId.empty() || isQueued) return;
  pending.insert(isUrgent ? pending.begin() : pending.end(), {messageId, isUrgent});
}
}  // namespace PlayerLogic
