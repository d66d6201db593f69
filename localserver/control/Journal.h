#pragma once
#include <cstddef>
#include <deque>
#include <string>

#include "http/Http.h"

namespace localserver {

struct CallRecord {
  std::string kind;  // "game", "router", "store" or "media"
  std::string operation;
  Fields parameters;
  std::string result;     // the error number, error name or HTTP status it was answered with
  std::string violation;  // what the request did wrong, empty when nothing
};

// The log of requests, for tests. Passwords and tokens are masked.
class Journal {
 public:
  void Add(CallRecord record);
  void Clear() { records.clear(); }
  std::string ToXml() const;

 private:
  std::deque<CallRecord> records;
};

}  // namespace localserver
