#pragma once
#include "net/events/BaseEvent.h"

// The ad service has confirmed to the server that the player watched a rewarded video.
struct WatchedVideoAdEvent : BaseEvent {
  std::string watchTime;
  void Fields(XmlFields& f) override {
    BaseEvent::Fields(f);
    f.Attribute("WatchTime", watchTime);
  }
  std::string ToBreadcrumb() const override { return BaseEvent::ToBreadcrumb() + " watchTime=" + watchTime; }
};
