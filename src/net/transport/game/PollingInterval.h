#pragma once
#include "engine/object/GameObject.h"

class PollGameServerEventsCommand;

// Polls the server at least this often while a flow waits for other players. Ends with the flow or by `Remove`:
//   polling = PollingInterval::Add(this, config.lobbyPollingPeriod);
class PollingInterval final : public Component {
 public:
  static Ref<PollingInterval> Add(const Component* flow, double seconds);

 private:
  void Created() override;
  void Destroyed() override;

  double seconds = 0;
  Weak<PollGameServerEventsCommand> polling;  // may be destroyed first when the client ends
};
