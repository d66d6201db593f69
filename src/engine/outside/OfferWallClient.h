#pragma once
#include <string>

#include "engine/outside/OutsideClient.h"

// A wall of offers that pay credits. The stand-in's requests for content fail.
class OfferWallClient : public OutsideClient<OfferWallClient> {
 public:
  Event<void()> onRequestSucceeded, onRequestFailed, onContentShown, onContentDismissed;

  virtual void Connect(const std::string& key);
  virtual void SetUserId(const std::string& /*userId*/) {}
  virtual void SetSubjectToRegulation(bool /*isSubject*/) {}
  virtual void SetUserConsent(const std::string& /*consent*/) {}

  virtual void CreatePlacement(const std::string& /*placement*/) {}
  virtual void RequestContent(const std::string& placement);
  virtual bool IsContentAvailable(const std::string& /*placement*/) const { return false; }
  virtual void ShowContent(const std::string& placement);
};
