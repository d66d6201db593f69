#pragma once
#include <map>

#include "net/events/BaseEvent.h"
#include "net/events/GameEnums.h"

// Names and values that players tell each other.
struct PropertyData : std::map<std::string, std::string> {
  void Fields(XmlFields& f);
};

// An actor came back to the game.
struct ActivateEvent : BaseEvent {
  bool isInvited = false;
  std::int32_t moderatorActorNum = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// An actor is away.
struct DeactivateEvent : BaseEvent {
  std::int32_t moderatorActorNum = 0;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// An actor left.
struct QuitEvent : BaseEvent {
  static constexpr const char* kPropertyReason = "Reason";  // escaped as in an address

  std::int32_t moderatorActorNum = 0;
  PropertyData data;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct EndEvent : BaseEvent {};

struct StartEvent : BaseEvent {
  std::optional<PropertyData> data;
  void Fields(XmlFields& f) override;
};

// A new actor joined.
struct JoinEvent : BaseEvent {
  std::string userId, username, culture, lobby;
  bool isInvited = false;
  std::int32_t moderatorActorNum = 0, skill = 0;
  RavorerActorState status = RavorerActorState::None;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// An actor was removed.
struct KickedEvent : BaseEvent {
  std::int32_t moderatorActorNum = 0;
  RavorerActorState status = RavorerActorState::None;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// An actor's properties are new.
struct PropertyChangedEvent : BaseEvent {
  RavorerChannelType channelType = RavorerChannelType::GlobalShortLife;
  std::int32_t revision = 0;  // 0: always counts
  bool isDiff = false;        // the others keep their values
  std::string userId;
  PropertyData data;
  void Fields(XmlFields& f) override;
};
