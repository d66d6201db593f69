/*
 * Keeps a process-wide stack of entered contexts by address, so a context must outlive its entry,
 * and each `Pop` needs an earlier `Push`.
 */
#include "entitystore/LobbyDataViewContext.h"

namespace {
ProcessWide<std::vector<LobbyDataViewContext*>> entered;
}

void LobbyDataViewContextManager::Push(LobbyDataViewContext& context) { entered->push_back(&context); }
void LobbyDataViewContextManager::Pop() { entered->pop_back(); }

LobbyDataViewContext& LobbyDataViewContextManager::Peek() {
  if (entered->empty()) throw std::logic_error("No view context has been entered.");
  return *entered->back();
}
