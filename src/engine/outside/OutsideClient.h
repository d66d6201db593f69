#pragma once
#include <memory>

#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

// The client of a third-party service. The class is both the interface and the stand-in: methods that aren't overridden
// behave as on a handset without the service. All callbacks and events come on the main thread.
template <class Client>
class OutsideClient {
 public:
  virtual ~OutsideClient() = default;

  static Client& Instance() {
    if (!*current) *current = std::make_shared<Client>();
    return **current;
  }
  // Must be called before the game starts, because the game then subscribes to the current client's events.
  static void SetClient(std::shared_ptr<Client> client) { *current = std::move(client); }

 private:
  static inline ProcessWide<std::shared_ptr<Client>> current;
};
