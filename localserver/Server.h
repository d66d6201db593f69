#pragma once
#include <filesystem>
#include <mutex>

#include "Media.h"
#include "automation/Automation.h"
#include "callrouter/CallRouter.h"
#include "control/Controls.h"
#include "control/Faults.h"
#include "control/Journal.h"
#include "game/GameServer.h"
#include "http/Http.h"
#include "site/Site.h"
#include "store/StoreServer.h"
#include "world/World.h"
#include "world/WorldFile.h"

namespace localserver {

// Takes every request of both ports and hands it to the part that answers it.
class Server {
 public:
  Server(const std::filesystem::path& data, const PaintingOptions& painting);
  Reply Answer(const Request& request);  // called on several threads at once

  void ListenAt(int httpPort) { world.address = "http://127.0.0.1:" + std::to_string(httpPort); }
  // Sets a new world's calendar as if Monday had been this many days ago.
  void SetWeekday(int days);
  void SetWorldFile(const std::filesystem::path& file);  // where progress is saved; call before the first request
  void CatchUp();  // processes contests that fell due while the server was down, to not delay the first request

 private:
  Reply Call(const Request& request, CallRecord& record);
  Reply Finish(Reply reply, CallRecord record);

  Courses courses;
  const Media media;

  std::mutex mutex;  // guards everything below
  Faults faults;
  Journal journal;
  Automation automation;
  World world;
  std::optional<WorldFile> worldFile;
  GameServer game;
  StoreServer store;
  CallRouter callRouter;
  Site site;
  Controls controls;
};

}  // namespace localserver
