#pragma once
#include <functional>
#include <memory>

#include "http/Certificate.h"
#include "http/Http.h"

namespace localserver {

using Handler = std::function<Reply(const Request&)>;  // called on several threads at once

// Listens on a free port of the loopback, plain or with TLS.
class Listener {
 public:
  explicit Listener(Handler handler);
  Listener(Handler handler, const Certificates& certificates);
  ~Listener();

  int Port() const;

 private:
  struct Impl;
  std::unique_ptr<Impl> impl;
};

}  // namespace localserver
