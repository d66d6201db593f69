#pragma once
#include <random>
#include <string>

#include "localserver/RawClient.h"

// Whoever else is in the game while the player plays: somebody with invitations, company with its moods, the server
// with its news, and contests that come to their end.
class Others {
 public:
  explicit Others(const LocalServer& server) : server(server), friendly(server) {}

  std::string DoSomething(std::mt19937& chance, const std::string& player);  // answers what it was

 private:
  std::string Meet(std::mt19937& chance, const std::string& player);
  void Control(const std::string& query, const std::string& body = {}) const;

  const LocalServer& server;
  RawClient friendly;
  std::string friendlyName;  // who that is; empty before the first meeting
};
