#pragma once
#include <cstdlib>
#include <functional>
#include <gtest/gtest.h>
#include <source_location>

#include "core/commands/BaseCommand.h"
#include "engine/object/World.h"
#include "localserver/LocalServer.h"
#include "net/transport/Request.h"

// A client with its transports, and a local server of its own that it talks to.
class OnlineTest : public testing::Test {
 protected:
  OnlineTest();
  ~OnlineTest() override;

  using Place = std::source_location;  // of the test's line that waits, which a failure names
  // Frame after frame until it holds, or the test fails when its patience ends.
  void RunUntil(const std::function<bool()>& condition, Place place = Place::current());
  // Between two frames. The server answers in no time of the game's, however busy the machine is, unless the test has
  // ordered a delay.
  void LetServerAnswer() const;
  std::string TellOfStandstill() const;          // when the patience has ended
  void Finish(const Ref<BaseCommand>& command);  // runs it to its end
  void Send(const Ref<Request>& request);
  // The server knows the calls, and the client everything in its replies.
  void ExpectUnderstood(const std::vector<Ref<Request>>& calls);
  int CallsOf(const std::string& operation) const;  // that arrived at the server
  void BeginNewWorld();          // an empty one, with the same server and the same files of the player
  static void UsePackedFiles();  // definitions are asked for as binary XML
  static void LoadTutorialSteps();
  void Admit();
  void SignIn(const std::string& username = "Robin", const std::string& password = "green18");  // ready to play

  // Real seconds, for a machine with other work is slow. `PATIENCE=20` makes a broken test fail sooner.
  const double patience = std::getenv("PATIENCE") ? std::atof(std::getenv("PATIENCE")) : 300;

  LocalServer server;
  World world;
  int expectedErrors = 0;

 private:
  std::filesystem::path folder;
};
