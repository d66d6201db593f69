#pragma once
#include <future>
#include <optional>
#include <string>
#include <vector>

#include "http/Http.h"

namespace localserver {

enum class FaultKind {
  Delay,
  Hold,
  Drop,
  Short,
  Damage,
  Status,
  Redirect,
  ErrorCode,
  ApiError,
  Kick,
  ExpireSession,
  Reply
};

struct Fault {
  std::string operation;  // empty: any
  FaultKind kind{};
  std::string value;  // milliseconds, HTTP status, address, error number, error name or a whole reply
  int times = 1;      // 0: until the faults are cleared

  bool Hits(FaultKind wanted, const std::string& called) const;
};

std::optional<FaultKind> FindFaultKind(std::string_view name);

// Faults that a test injects into the next calls of an operation.
class Faults {
 public:
  bool offline = false;  // every connection but those to the control address ends without an answer

  void Add(Fault fault);
  void Clear();
  void Release();  // ends all holds and sends the held replies

  // The value of the next fault of this kind for the operation, which is then used up.
  std::optional<std::string> Take(FaultKind kind, const std::string& operation);
  // Whether `Apply` will give the reply a status of 4xx. Such a call isn't carried out.
  bool Refuses(const std::string& operation) const;
  // Applies the waiting faults to the finished reply.
  void Apply(const std::string& operation, Reply& reply);

 private:
  std::vector<Fault> faults;
  std::promise<void> release;
  std::shared_future<void> released{release.get_future()};
};

}  // namespace localserver
