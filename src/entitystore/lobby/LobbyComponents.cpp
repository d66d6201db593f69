/*
 * Gives the archetypes typed access to the components of their entity; each getter only forwards
 * to `GetComponent` or `HasComponent`. The bodies can't stand inside the archetypes, because some
 * components hold archetypes by value and so are defined after them.
 */
#include "entitystore/lobby/LobbyComponents.h"

LobbyComponents::SlotIndex LobbyComponents::ConvertFrom(int position) {
  // `Count` is 4, so 0 to 3 pass. -1 is refused too, although `ZaraRU` has that value.
  if (position < 0 || position >= int(SlotIndex::Count)) throw std::logic_error("There is no such slot.");
  return SlotIndex(position);
}

const LobbyComponents::Slot& LobbySlotArchetype::Slot() const { return GetComponent<LobbyComponents::Slot>(); }
const LobbyComponents::SlotUserInfo& LobbySlotArchetype::SlotUserInfo() const {
  return GetComponent<LobbyComponents::SlotUserInfo>();
}
// A slot can lack game info or user info, so test with these before calling the matching getter.
bool LobbySlotArchetype::HasSlotRavorerGameInfo() const { return HasComponent<LobbyComponents::SlotRavorerGameInfo>(); }
bool LobbySlotArchetype::HasSlotUserInfo() const { return HasComponent<LobbyComponents::SlotUserInfo>(); }
const LobbyComponents::SlotRavorerGameInfo& LobbySlotArchetype::SlotRavorerGameInfo() const {
  return GetComponent<LobbyComponents::SlotRavorerGameInfo>();
}
const LobbyComponents::SlotEquippingProperty& LobbySlotArchetype::SlotEquippingProperty() const {
  return GetComponent<LobbyComponents::SlotEquippingProperty>();
}

LobbyComponents::PromiseType LobbySlotPromiseArchetype::Type() const {
  return GetComponent<LobbyComponents::Promise>().type;
}
const LobbyComponents::SlotPropertyChangedPromise& LobbySlotPromiseArchetype::SlotPropertyChangedPromise() const {
  return GetComponent<LobbyComponents::SlotPropertyChangedPromise>();
}
LobbySlotArchetype LobbySlotPromiseArchetype::SlotArchetype() const {
  // Leads from a promise back to the slot that waits for it.
  return GetComponent<LobbyComponents::SlotPromise>().slotArchetype;
}

const LobbyComponents::RavorerPromiseCompleted& LobbySlotPromiseCompletedArchetype::RavorerPromiseCompleted() const {
  return GetComponent<LobbyComponents::RavorerPromiseCompleted>();
}
const LobbyComponents::RavorerPromiseError& LobbySlotPromiseCompletedArchetype::RavorerPromiseError() const {
  return GetComponent<LobbyComponents::RavorerPromiseError>();
}
