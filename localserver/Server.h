#pragma once
#include <filesystem>
#include <mutex>

#include "Faults.h"
#include "Http.h"
#include "Journal.h"
#include "Media.h"

// Takes every request of both ports and hands it to the part that answers it.
class Server {
 public:
  explicit Server(const std::filesystem::path& data);
  Reply Answer(const Request& request);

 private:
  Reply Dispatch(const Request& request);
  Reply Control(const Request& request);
  Reply AddFault(const Fields& query);

  std::mutex mutex;  // one request at a time
  Faults faults;
  Journal journal;
  Media media;
};
