#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/data/XmlFields.h"

enum class EventCode;

// An event pushed by the game server. Handlers check the code, or ask for the event's class:
//   if (const auto* join = event.As<JoinEvent>()) ...
// `ReactTo` chooses between several classes.
struct BaseEvent {
  std::int32_t code = 0;  // an `EventCode`, or a number that has no name
  std::int32_t channel = 0;
  std::string cname;
  std::int32_t sourceActorNum = 0;  // the actor that caused it

  virtual ~BaseEvent() = default;
  virtual void Fields(XmlFields& f);
  virtual std::string ToBreadcrumb() const;

  bool Is(EventCode other) const { return code == std::int32_t(other); }
  template <class T>
  const T* As() const {
    return dynamic_cast<const T*>(this);
  }

 protected:
  // Throws if one of the fields is missing.
  void RequireFields(XmlFields& f, std::initializer_list<const char*> names) const;
};

// An event that consists of one record.
template <class T>
struct BaseDataEvent : BaseEvent {
  T data;
  void Fields(XmlFields& f) override {
    RequireFields(f, {"Channel", "ActorNr"});
    BaseEvent::Fields(f);
    data.Fields(f);
  }
};
