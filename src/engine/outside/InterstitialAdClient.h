#pragma once
#include <string>

#include "engine/outside/OutsideClient.h"

// Keeps and shows the videos of one advert network, one for each named location. The stand-in's loads fail.
class InterstitialAdClient : public OutsideClient<InterstitialAdClient> {
 public:
  Event<void(const std::string& location)> onCached, onDismissed;
  Event<void(const std::string& location, const std::string& error)> onFailedToLoad;

  virtual void Start();
  virtual void SetAutoCache(bool /*isOn*/) {}
  virtual bool HasInterstitial(const std::string& /*location*/) const { return false; }
  virtual void Cache(const std::string& location);
  virtual void Show(const std::string& location);
  virtual bool IsAnyViewVisible() const { return false; }
};
