#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "state/player/PlayerWide.h"

class GetEventsRequest;

// The one way to the game server's news: asks for them whenever no other request has done so for a while. A flow that
// waits for events asks for a shorter interval, and gives the same one back when it stops.
//   co_await PollGameServerEventsCommand::Fetch();  // what the server has to tell by now has been dispatched
class PollGameServerEventsCommand final : public TypedBaseCommand<PollGameServerEventsCommand> {
 public:
  static void Init();
  static PollGameServerEventsCommand& Instance() { return **instance; }

  void AddPollingInterval(double seconds);
  void RemovePollingInterval(double seconds);
  double CurrentPollingInterval() const;  // the shortest of all
  static void PollEventsImmediately();    // does nothing before the polling has begun
  static double SecondsWithoutAnswer();   // since the server stopped answering

  // Answers whether the server did. If not, the news come with one of the next polls.
  static RoutineOf<bool> Fetch();
  static Routine FetchBriefly();  // for who can go on without, and waits a few seconds at most

  // For who has to send the request itself, because the queue stands still: it repeats the one whose answer is missing.
  static Ref<GetEventsRequest> NextRequest();
  static bool TakeAnswer(const GetEventsRequest& request);  // false: it was heard already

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

  static inline ProcessWide<Weak<PollGameServerEventsCommand>> instance;
  // Numbers of calls: the last one, until its answer has come, and the last one that was answered.
  static inline PlayerWide<std::optional<std::int32_t>> unheard, lastHeard;
  static inline PlayerWide<std::optional<double>> silentSince;
};
