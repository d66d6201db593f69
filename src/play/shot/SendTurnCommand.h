#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/SendOptions.h"

class MultiLoader;
class RavorerRequest;

// Sends a request that ends a turn or a hole: a stroke, a conceded putt or hole, a picked-up ball, an expired clock.
// Only the server knows whether an unanswered request counts, so the command repeats it until the server accepts or
// refuses it, and fetches all events before each new try. The HUD reports connection trouble: a dialog would wait for
// the player while the clock runs.
//   const auto order = co_await Call(SendTurnCommand::Create(this, request, {.message = GetString("ResolveShot")}));
//   if (!order->isAccepted) co_return;  // the player has been told
class SendTurnCommand final : public TypedBaseCommand<SendTurnCommand> {
 public:
  // On the course only the first try shows the progress panel: later tries must not cover the HUD.
  enum class From { Course, Menu };

  static Ref<SendTurnCommand> Create(BaseCommand* parent, const Ref<RavorerRequest>& request,
                                     const SendOptions& options, From from = From::Course);
  // The turn or the game is over. The refusal isn't shown, because the server's events explain it.
  static bool MeansTurnIsOver(const Request& refused);
  // While `turn` exists, a saved game on the server that is a stroke ahead isn't mistaken for another game.
  static void KeepGameOf(BaseCommand* turn);

  bool isAccepted = false;

 private:
  void OnRun() override;  // runs even while it is suspended
  Routine SendUntilDecided();
  Routine FetchNextEvents();
  Routine ShowConnectionWarnings();
  void ShowProgress();

  Ref<RavorerRequest> request;
  SendOptions options;
  From from = From::Course;
  Ref<MultiLoader> progress;  // between two tries
  Ref<::Run> telling;
};
