#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class MultiLoader;
class RavorerRequest;

// Sends what ends a turn or a hole: a stroke, a putt or a hole that is given, a ball that is picked up, a clock that
// has run out. Only the server knows whether one that nobody answered counts, and whatever comes next depends on it. So
// it goes out again until the server has accepted or refused it, but never before the news. The HUD tells that nobody
// answers: a dialog would wait for the player while the clock runs, even once the line is back.
//   const auto order = co_await Call(SendTurnCommand::Create(this, request, {.message = GetString("ResolveShot")}));
//   if (!order->isAccepted) co_return;  // the player has been told
class SendTurnCommand final : public TypedBaseCommand<SendTurnCommand> {
 public:
  // On the course there is more to press, so only the first try covers it with progress.
  enum class From { Course, Menu };

  static Ref<SendTurnCommand> Create(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                     const SendOptions& options, From from = From::Course);
  // The turn or the game is over, and news tells how: nobody reads of such a refusal.
  static bool HasMovedOn(const RavorerRequest& refused);
  // As long as that command is there, the server's game may be a stroke ahead: it isn't taken for another one.
  static void KeepGameOf(BaseCommand* turn);

  bool isAccepted = false;

 private:
  void OnRun() override;  // it goes on while something is in front
  Routine SendUntilDecided();
  Routine AwaitNews();
  Routine TellOfSilence();
  void ShowProgress();

  Ref<RavorerRequest> request;
  SendOptions options;
  From from = From::Course;
  Ref<MultiLoader> progress;  // between two tries
  Ref<::Run> telling;
};
