/*
 * Declares the events of a game session: who joins, leaves, returns or is removed, when play
 * starts and ends, and which shared properties change. Many of them also name the current
 * moderator by actor number, so a handler can follow a change of moderator without a separate
 * event. Free-form content is held as PropertyData.
 */
#pragma once
#include <map>

#include "net/events/BaseEvent.h"
#include "net/events/GameEnums.h"

// The properties that players share, by name.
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

struct QuitEvent : BaseEvent {
  // The key to look up in data. Its value must be unescaped before it is shown: "Too%20slow"
  // stands for "Too slow".
  static constexpr const char* kPropertyReason = "Reason";  // URL-escaped

  std::int32_t moderatorActorNum = 0;
  PropertyData data;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct EndEvent : BaseEvent {};

struct StartEvent : BaseEvent {
  // Can be empty, so test it before reading a property.
  std::optional<PropertyData> data;
  void Fields(XmlFields& f) override;
};

struct JoinEvent : BaseEvent {
  std::string userId, username, culture, lobby;
  bool isInvited = false;
  std::int32_t moderatorActorNum = 0, skill = 0;
  RavorerActorState status = RavorerActorState::None;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct KickedEvent : BaseEvent {
  std::int32_t moderatorActorNum = 0;
  // None until the status number has been read.
  RavorerActorState status = RavorerActorState::None;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct PropertyChangedEvent : BaseEvent {
  RavorerChannelType channelType = RavorerChannelType::GlobalShortLife;
  std::int32_t revision = 0;  // 0: always applied
  // If false, the data is the complete set, and a property missing from it is gone.
  bool isDiff = false;        // true: other properties keep their values
  std::string userId;
  PropertyData data;
  void Fields(XmlFields& f) override;
};
