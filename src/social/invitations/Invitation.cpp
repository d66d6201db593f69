#include "social/invitations/Invitation.h"

#include <set>

#include "core/text/SteadyTime.h"
#include "net/events/SocialEvents.h"

Invitation::Invitation(const InvitationEvent& event)
    : name(event.name),
      userId(event.userId),
      username(event.username),
      actorSessionId(event.actorSessionId),
      timeStamp(SteadyNow()),
      type(event.userId.empty() ? Type::Invite_Server : Type::Invite_Client),
      data(event.data),
      isRematch(Value("IsRematch") == "1") {}

std::string Invitation::Value(std::string_view key) const {
  const std::string label = std::string(key) + "=";
  const std::size_t found = name.find(label);
  if (found == std::string::npos) return {};
  const std::size_t begin = found + label.size();
  return name.substr(begin, name.find(';', begin) - begin);
}

bool Invitation::Has(std::string_view key) const { return name.find(std::string(key) + "=") != std::string::npos; }

bool Invitation::UseAutoLobby() const {
  static const std::set<std::string> withLobby{"1", "3", "8", "9"};  // `GameType` values
  return Value("MobileClient") == "1" || !withLobby.contains(Value("Type"));
}
