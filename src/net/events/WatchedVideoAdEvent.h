#pragma once
#include "net/events/BaseEvent.h"

// The advert service has told the server of a rewarded video that the player watched.
struct WatchedVideoAdEvent : BaseEvent {
  std::string watchTime;
  void Fields(XmlFields& f) override {
    BaseEvent::Fields(f);
    f.Attribute("WatchTime", watchTime);
  }
  std::string ToBreadcrumb() const override { return BaseEvent::ToBreadcrumb() + " watchTime=" + watchTime; }
};
