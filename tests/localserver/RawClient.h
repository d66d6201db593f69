#pragma once
#include <string>

#include "localserver/LocalServer.h"

// Sends requests that are built by hand.
class RawClient {
 public:
  explicit RawClient(const LocalServer& server) : server(server) {}

  // Parameters as they stand between the braces: "\"UserId\":\"Robin\"".
  RawReply Game(const std::string& path, const std::string& operation, const std::string& parameters);
  RawReply Router(const std::string& method, const std::string& form);
  RawReply Store(const std::string& pathAndQuery, const std::string& form);
  RawReply StoreGet(const std::string& pathAndQuery);

  // Admission, then sign-in by name and password.
  RawReply SignIn(const std::string& username, const std::string& password);

  std::string clientId, sessionId, actorSession, token, cookie;
  int invocationId = 0;  // of the next call

 private:
  std::vector<std::string> StoreHeaders() const;

  const LocalServer& server;
};

inline constexpr const char* kGenericRouter = "/router/5_0f/default.ashx";
inline constexpr const char* kProductRouter = "/router/5_0f/Jex/default.ashx";
inline constexpr const char* kGameServer = "/gameserver/2_0f/default.ashx";

std::string AttributeOf(const RawReply& reply, const std::string& name);  // of the root element
std::string HexMd5(const std::string& text);
