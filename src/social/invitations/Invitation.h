#pragma once
#include <optional>
#include <string>

#include "core/text/SteadyTime.h"
#include "social/FriendData.h"

struct InvitationEvent;

// To a game.
struct Invitation {
  NESTED_ENUM(Type, Invite_Client, Invite_Server, Canceled, Accepted, Expired)  // the first two: from whom it came

  static constexpr double secondsOpen = 120;  // Then it has run out.

  std::string name;              // the offered game, as "Key=value;…"
  std::string userId, username;  // who invites; without an id the server does
  std::string actorSessionId;    // tells invitations apart
  SteadyTime timeStamp;          // when it came
  Type type = Type::Invite_Client;
  std::string quitReason, data;
  std::optional<FriendData> playerData;  // absent until looked up
  bool isRematch = false;

  Invitation() = default;
  explicit Invitation(const InvitationEvent& event);

  std::string Value(std::string_view key) const;  // of the offered game; empty when it isn't named
  bool Has(std::string_view key) const;
  bool IsVelmoraInvite() const { return Value("Velmora") == "1"; }
  bool UseAutoLobby() const;  // joined without the lobby of games with custom rules
};
