/*
 * Declares the events that reach a player from other people outside the play of a match:
 * friendships, presence, game invitations, messages and club requests. They are plain holders of
 * received values, filled by Fields and summed up by ToBreadcrumb. Withdrawing works in two ways:
 * a game invitation has a cancellation event of its own, while a club invitation uses the same
 * class with a flag.
 */
#pragma once
#include "engine/data/Guid.h"
#include "net/events/BaseEvent.h"
#include "net/events/GameEnums.h"

// A friendship or a request for one has changed.
struct BuddyEvent : BaseEvent {
  std::string userId, username;
  // A plain number without an enum, so this class does not check its range.
  std::int32_t type = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// A friend has gone online or offline.
struct PresenceEvent : BaseEvent {
  std::string userId;
  std::int32_t online = 0, conditions = 0;

  // Only 1 counts as online; 0 and any other number, such as 2, count as offline.
  bool IsOnline() const { return online == 1; }
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct InvitationEvent : BaseEvent {
  std::string actorSessionId, userId, username;
  std::string name;  // of the game
  std::string node, lobby, data;
  std::int32_t numInvites = 0;
  RavorerGamePool pool = RavorerGamePool::Random;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// Has the session, user, game name, lobby and pool in common with InvitationEvent, which a handler
// can compare to find the invitation that is withdrawn.
struct InvitationCanceledEvent : BaseEvent {
  std::string actorSessionId, userId, username, name, lobby;
  RavorerGamePool pool = RavorerGamePool::Random;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct NewUrgentMessageEvent : BaseEvent {
  std::string messageId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct PublicMessageEvent : BaseEvent {
  std::string sender, message;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// Somebody is invited into a club, or asks to join.
struct CountryClubInvitationEvent : BaseEvent {
  // Tells the two directions apart: a player asking to get in, or a club asking a player. Check it
  // before using the other members.
  NESTED_ENUM(Type, MemberRequest, Invitation)

  Type type = Type::MemberRequest;
  Guid invitationCode;
  // If true, the event takes back an earlier request or invitation instead of bringing a new one.
  bool isCancelled = false;
  std::string userId, username, profileUrl, imageUrl, countryClub, countryClubUrl;
  std::int32_t csCountryClubId = 0;
  std::string currentCountryClub;
  std::int32_t currentCountryClubId = 0;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};
