#pragma once
#include <map>
#include <random>
#include <string>
#include <vector>

#include "localserver/RawClient.h"

// The player's account on the server, used from another device before the client starts and after its last request.
class Account {
 public:
  explicit Account(const LocalServer& server) : server(server), device(server) {}

  void Open(const std::string& name, const std::string& password);
  const std::string& Name() const { return name; }
  bool OpenAgain();  // false if the player has changed the name or the password

  // Start something that ends or goes on while the client runs, and return its description.
  std::string BuyOrRent(std::mt19937& chance);  // a membership, or a driver for a day
  std::string PlayFirstDay();                   // of a tournament

  // Returns the error number, "0" for success.
  std::string SetUpRound(const std::string& settings);
  std::vector<std::string> PackWhatIsShown();  // equips what "My bag" shows, and returns the empty slots

  using Phases = std::map<std::string, std::string>;  // by tournament id
  Phases PhasesOfTournaments() const;
  bool MustPlay(const std::string& tournamentId);
  bool IsCalledTo(const std::string& tournamentId);  // by a message in the inbox

  // Values that never fall: statistics, achievements, and goals by id and end time.
  using Sums = std::map<std::string, double>;
  Sums WhatWasDone();

 private:
  std::string Game(const std::string& operation, const std::string& parameters = {});
  std::string Number();  // the id that the router expects

  const LocalServer& server;
  RawClient device;
  std::string name, password;
};
