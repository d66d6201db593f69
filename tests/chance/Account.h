#pragma once
#include <map>
#include <random>
#include <string>
#include <vector>

#include "localserver/RawClient.h"

// The player's account as the server has it, seen from another device of theirs: before the client starts, and when
// nothing more is asked of it.
class Account {
 public:
  explicit Account(const LocalServer& server) : server(server), device(server) {}

  void Open(const std::string& name, const std::string& password);
  const std::string& Name() const { return name; }
  bool OpenAgain();  // Not when the player has changed the name or the password.

  // What will end or go on while the client runs. Each answers what it was.
  std::string BuyOrRent(std::mt19937& chance);  // a membership, or a driver for a day
  std::string PlayFirstDay();                   // of a tournament

  // Answers the error's number, "0" for none.
  std::string SetUpRound(const std::string& settings);
  std::vector<std::string> PackWhatIsShown();  // "My bag" as it stands there; answers its empty places

  using Phases = std::map<std::string, std::string>;  // by the tournaments' ids
  Phases PhasesOfTournaments() const;
  bool MustPlay(const std::string& tournamentId);
  bool IsCalledTo(const std::string& tournamentId);  // by a message in the inbox

  // What only grows: the profile's figures, achievements, and goals by their name and end.
  using Sums = std::map<std::string, double>;
  Sums WhatWasDone();

 private:
  std::string Game(const std::string& operation, const std::string& parameters = {});
  std::string Number();  // by which the router knows them

  const LocalServer& server;
  RawClient device;
  std::string name, password;
};
