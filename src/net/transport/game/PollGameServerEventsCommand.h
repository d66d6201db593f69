#pragma once
#include "core/commands/TypedBaseCommand.h"

class GetEventsRequest;

// Fetches the game server's events whenever no other request has done so for a while. Flows that wait for events add a
// shorter interval, and remove it when they stop. Only one call for events is under way at any time, and its events are
// dispatched before the next call is sent. So they arrive once each, and in order.
//   co_await PollGameServerEventsCommand::Fetch();  // all events up to now have been dispatched
class PollGameServerEventsCommand final : public TypedBaseCommand<PollGameServerEventsCommand> {
 public:
  static void Init();
  static PollGameServerEventsCommand& Instance() { return **instance; }

  void AddPollingInterval(double seconds);
  void RemovePollingInterval(double seconds);
  double CurrentPollingInterval() const;  // the shortest of all
  static void PollEventsImmediately();    // does nothing before the polling has begun
  static double SecondsWithoutAnswer();   // since the server stopped answering

  // Fetches the events up to now. False if the server didn't reply; they come with a later poll then.
  static RoutineOf<bool> Fetch();
  static Routine FetchBriefly();  // the same, but waits only a few seconds

  // The only function that calls `GetEvents`. The check of the session uses it to send past the halted queue.
  using Sender = std::function<Routine(Ref<GetEventsRequest>)>;
  static RoutineOf<Ref<GetEventsRequest>> FetchBy(Sender send);

 private:
  void OnRun() override;
  void OnExit() override;
  void Enabled() override;
  void RestartPolling();
  Routine Poll();
  Ref<::Run> StartFetching();
  Routine FetchEvents(Ref<::Run> earlier);  // waits for `earlier` first
  static void TakeReply();

  std::vector<double> pollingIntervals;
  Ref<::Run> polling, fetching;

  static inline ProcessWide<Weak<PollGameServerEventsCommand>> instance;
};
