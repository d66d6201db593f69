#pragma once
#include <optional>
#include <string>

#include "core/commands/TypedBaseCommand.h"

class GetEventsRequest;

// Asks the game server for news whenever no other request has done so for a while. A flow that waits for events asks
// for a shorter interval, and gives the same one back when it stops.
class PollGameServerEventsCommand final : public TypedBaseCommand<PollGameServerEventsCommand> {
 public:
  static void Init();
  static PollGameServerEventsCommand& Instance() { return **instance; }

  void AddPollingInterval(double seconds);
  void RemovePollingInterval(double seconds);
  double CurrentPollingInterval() const;  // the shortest of all
  static void PollEventsImmediately();    // does nothing before the polling has begun
  static double SecondsWithoutAnswer();   // since the server stopped answering

 private:
  void OnRun() override;
  void OnExit() override;
  void Enabled() override;
  void RestartPolling();
  Routine Poll();
  Ref<::Run> StartFetching();
  Routine FetchEvents(Ref<::Run> earlier);  // one after the other

  std::vector<double> pollingIntervals;
  Ref<::Run> polling, fetching;
  std::optional<double> silentSince;
  Ref<GetEventsRequest> unanswered;  // whose answer got lost
  std::optional<std::string> unansweredSession;

  static inline ProcessWide<Weak<PollGameServerEventsCommand>> instance;
};
