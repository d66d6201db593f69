#pragma once
#include <optional>
#include <string>

#include "core/text/SteadyTime.h"
#include "social/FriendData.h"

struct InvitationEvent;

// An invitation to a game.
struct Invitation {
  NESTED_ENUM(Type, Invite_Client, Invite_Server, Canceled, Accepted, Expired)  // first two: by a player, by the server

  static constexpr double secondsOpen = 120;

  std::string name;              // the offered game, as "Key=value;…"
  std::string userId, username;  // the inviter; no id if the server invites
  std::string actorSessionId;    // tells invitations apart
  SteadyTime timeStamp;          // when it came
  Type type = Type::Invite_Client;
  std::string quitReason;  // key of a text, which inviters read in their own language
  std::string data;
  std::optional<FriendData> playerData;  // absent until looked up
  bool isRematch = false;

  Invitation() = default;
  explicit Invitation(const InvitationEvent& event);

  std::string Value(std::string_view key) const;  // value of the offered game; empty if missing
  bool Has(std::string_view key) const;
  bool IsVelmoraInvite() const { return Value("Velmora") == "1"; }
  bool UseAutoLobby() const;  // joined without the lobby of games with custom rules
};
