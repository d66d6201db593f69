#pragma once
#include <filesystem>
#include <mutex>

#include "Faults.h"
#include "Journal.h"
#include "Media.h"
#include "World.h"
#include "callrouter/CallRouter.h"
#include "game/GameServer.h"
#include "http/Http.h"
#include "store/StoreServer.h"

// Takes every request of both ports and hands it to the part that answers it.
class Server {
 public:
  Server(const std::filesystem::path& data, int pictureWidth);
  Reply Answer(const Request& request);  // called on several threads at once

  void Recall(const std::filesystem::path& accounts);
  void Remember(const std::filesystem::path& accounts);

 private:
  Reply Call(const Request& request, CallRecord& record);
  Reply Finish(Reply reply, CallRecord record);
  Reply Control(const Request& request);
  Reply AddFault(const Fields& query, const std::string& body);

  Courses courses;
  const Media media;

  std::mutex mutex;  // of all below: one call at a time
  Faults faults;
  Journal journal;
  World world;
  GameServer game;
  StoreServer store;
  CallRouter callRouter;
};
