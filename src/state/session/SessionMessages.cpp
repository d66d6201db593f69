/*
 * Merges messages into the queues held by the shared ClientSession. The adders differ in their
 * queue and pass through AddNew, which drops repeats by messageId. CheckForOutdatedLevelMessages
 * filters by the player's level before it does the same.
 */
#include "state/session/SessionMessages.h"

#include "net/transport/ClientSession.h"
#include "state/player/PlayerLogic.h"

namespace SessionLogic {
// Searches the queue as it grows, so a repeat within one batch is dropped too: ids 4 and 4 added
// to an empty queue leave one entry, the first.
template <class T>
static void AddNew(std::vector<T>& queue, const std::vector<T>& messages) {
  for (const T& message : messages) {
    const bool isQueued =
        std::any_of(queue.begin(), queue.end(), [&](const T& one) { return one.messageId == message.messageId; });
    if (!isQueued) queue.push_back(message);
  }
}
void AddNewLevelMessages(const std::vector<NewLevelMessage>& messages) {
  AddNew(ClientSession::Instance().newLevelMessages, messages);
}
void AddNewTierMessages(const std::vector<NewTierMessage>& messages) {
  AddNew(ClientSession::Instance().newTierMessages, messages);
}
void AddNewCountryClubLevelMessages(const std::vector<CountryClubNewLevelMessage>& messages) {
  AddNew(ClientSession::Instance().newCountryClubLevelMessages, messages);
}
void AddNewGiftMessages(const std::vector<OtherMessage>& messages) {
  AddNew(ClientSession::Instance().messages, messages);
}

void CheckForOutdatedLevelMessages(const std::vector<NewLevelMessage>& messages) {
  // Without a current player the level counts as 0, so messages from level 1 up pass.
  const int level = PlayerLogic::CurrentPlayer() ? PlayerLogic::CurrentPlayer()->level : 0;
  auto ahead = messages;
  // At level 5, messages for levels 4 and 5 are erased and one for 6 stays.
  std::erase_if(ahead, [level](const NewLevelMessage& message) { return message.level <= level; });
  AddNewLevelMessages(ahead);
}

bool IsUrgentMessageQueued() {
  const auto& pending = ClientSession::Instance().pendingMessages;
  return std::any_of(pending.begin(), pending.end(), [](const auto& one) { return one.isUrgent; });
}
}  // namespace SessionLogic
