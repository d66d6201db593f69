#pragma once
#include <random>
#include <string>

#include "localserver/RawClient.h"

// Actions of others while the player plays: a friend's invitations, moods of bots, server events, and contests that
// end.
class Others {
 public:
  explicit Others(const LocalServer& server) : server(server), friendly(server) {}

  std::string DoSomething(std::mt19937& chance, const std::string& player);  // returns a description

 private:
  std::string Meet(std::mt19937& chance, const std::string& player);
  void Control(const std::string& query, const std::string& body = {}) const;

  const LocalServer& server;
  RawClient friendly;
  std::string friendlyName;  // signed in with `friendly`; empty at first
};
