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
  explicit Server(const std::filesystem::path& data);
  Reply Answer(const Request& request);

 private:
  Reply Dispatch(const Request& request);
  Reply AnswerByPath(const Request& request, CallRecord& record);
  Reply Control(const Request& request);
  Reply AddFault(const Fields& query);

  std::mutex mutex;  // one request at a time
  Faults faults;
  Journal journal;
  Media media;
  World world;
  GameServer game;
  StoreServer store;
  CallRouter callRouter;
};
