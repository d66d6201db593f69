#pragma once
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

// Interface to the social network's client. Callbacks are called later, on the main thread.
class SocialNetworkClient {
 public:
  using Texts = std::map<std::string, std::string>;
  struct LoginAnswer {
    bool isSignedIn = false;
    std::string error;
    Texts details;
  };

  virtual ~SocialNetworkClient() = default;
  virtual void Login(const std::vector<std::string>& permissions, std::function<void(const LoginAnswer&)> done) = 0;
  virtual void Logout() = 0;
  virtual std::optional<std::string> AccessToken() const = 0;  // empty if nobody is signed in
  virtual std::vector<std::string> Permissions() const = 0;    // granted by the player
  // Requests data about "me". `done` gets nothing if the request failed.
  virtual void GraphRequest(const std::string& query, std::function<void(const std::optional<Texts>&)> done) = 0;
  virtual std::string GraphAddress() const = 0;
  virtual void LogEvent(const std::string& name, const Texts& data) = 0;
};
