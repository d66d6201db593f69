#pragma once
#include <memory>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// The client of somebody else's service. Its class is the interface and the stand-in at once: what isn't overridden
// behaves as on a handset without that service. All answers and events come on the main thread.
template <class Client>
class OutsideClient {
 public:
  virtual ~OutsideClient() = default;

  static Client& Instance() {
    if (!*current) *current = std::make_shared<Client>();
    return **current;
  }
  // The game listens to the client that it finds when it starts, so another one has to be set before.
  static void SetClient(std::shared_ptr<Client> client) { *current = std::move(client); }

 private:
  static inline ProcessWide<std::shared_ptr<Client>> current;
};
