#include "net/transport/game/RavorerGame.h"

static std::string Find(const GameProperties& properties, const char* key) {
  const auto found = properties.find(key);
  return found == properties.end() ? "" : found->second;
}

MpPlayerEquipState RavorerActor::EquipState() const {
  return MpPlayerEquipStateHelper::Decode(Find(properties, kPropertyEquipping));
}
void RavorerActor::SetEquipState(MpPlayerEquipState newState) {
  properties[kPropertyEquipping] = MpPlayerEquipStateHelper::Encode(newState);
}
std::string RavorerActor::ShootoutBlock() const { return Find(properties, kPropertyShootoutBlock); }

std::string RavorerActor::ToText() const {
  return "RavorerActor(" + std::to_string(actorNum) + ", " + userId + ", " + username + ")";
}
