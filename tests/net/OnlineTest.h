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

  using Place = std::source_location;  // the line of the test that a failure names
  // Runs frames until the condition is true, or fails after a timeout.
  void RunUntil(const std::function<bool()>& condition, Place place = Place::current());
  // Waits for replies between two frames, so that they take no game time even on a busy machine. A delay that the test
  // has ordered takes as long as in real time. While the server holds a reply back, the client's clock runs up to ten
  // times as fast as the real one, so other replies may come too late on a busy machine: release the reply soon.
  void LetServerAnswer();
  // Moves both clocks forward. The server may have got ahead while the machine was busy, but keeps pace from then on.
  void SkipTime(int seconds);
  void LetMachineSleep(int seconds);  // time passes on the server and on the client's clock, without a frame
  // Tells whether a wait that begins now has lasted too long: five minutes on the client's clock, because no player
  // would wait longer, or `patience`. With a `part` of this time, a test can fail with its own message first.
  std::function<bool()> BeginTimeout(double part = 1) const;
  std::string TellOfStandstill() const;          // message of a test that timed out
  void Finish(const Ref<BaseCommand>& command);  // runs it to its end
  void Send(const Ref<Request>& request);
  // Expects that the server knows the requests, and the client everything in the replies.
  void ExpectUnderstood(const std::vector<Ref<Request>>& calls);
  int CallsOf(const std::string& operation) const;  // that arrived at the server
  void UseRealClock();           // before the first frame; for what runs beside the client in real time
  void BeginNewWorld();          // an empty one, with the same server and the same files of the player
  static void UsePackedFiles();  // definitions are asked for as binary XML
  static void LoadTutorialSteps();
  void Admit();
  void SignIn(const std::string& username = "Robin", const std::string& password = "green18");  // ready to play

  // Timeout in real seconds: long, because busy machines are slow.
  const double patience = std::getenv("PATIENCE") ? std::atof(std::getenv("PATIENCE")) : 300;

  LocalServer server;
  World world;
  int expectedErrors = 0;
  bool serverKeepsPace = true;  // with the client's clock, which runs faster than real time
  bool hasDevice = false;       // a simulated swing device, which runs in real time

 private:
  void PrepareWorld();
  void LetServerKeepPace();

  std::filesystem::path folder;
  bool usesRealClock = false;
  int skipped = 0;        // seconds by which the server's clock was moved to keep pace
  double worldBegan = 0;  // on that clock, counted like `WallTime`
};
