#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "state/player/PlayerWide.h"

class GetEventsRequest;

// Fetches the game server's events whenever no other request has done so for a while. Flows that wait for events add a
// shorter interval, and remove it when they stop.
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

  // For callers that send the request themselves while the queue is stopped. Repeats the last call if its reply is
  // missing.
  static Ref<GetEventsRequest> NextRequest();
  static bool TakeAnswer(const GetEventsRequest& request);  // false: already handled

 private:
  void OnRun() override;
  void OnExit() override;
  void Enabled() override;
  void RestartPolling();
  Routine Poll();
  Ref<::Run> StartFetching();
  Routine FetchEvents(Ref<::Run> earlier);  // waits for `earlier` first

  std::vector<double> pollingIntervals;
  Ref<::Run> polling, fetching;

  static inline ProcessWide<Weak<PollGameServerEventsCommand>> instance;
  // Invocation ids of the call that has no reply yet, and of the last call that was answered.
  static inline PlayerWide<std::optional<std::int32_t>> unheard, lastHeard;
  static inline PlayerWide<std::optional<double>> silentSince;
};
