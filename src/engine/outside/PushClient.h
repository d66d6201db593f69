#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>

#include "engine/outside/OutsideClient.h"

// Push messages, and the platform's services that they need. The stand-in issues no token.
class PushClient : public OutsideClient<PushClient> {
 public:
  struct Message {
    struct Notification {
      std::string title, body;
    };
    std::optional<Notification> notification;
    std::string rawData, sender, link;
    std::map<std::string, std::string> data;
  };
  using Done = std::function<void(bool isSuccess)>;

  Event<void(const Message&)> onMessageReceived;
  Event<void(const std::string& token)> onTokenReceived;  // The token is a secret.

  static constexpr const char* kAvailable = "Available";
  virtual void CheckAndFixDependencies(std::function<void(const std::string& status)> done) { done(kAvailable); }
  virtual void Subscribe(const std::string& topic, Done done);
  virtual void RequestPermission(Done done);
};
