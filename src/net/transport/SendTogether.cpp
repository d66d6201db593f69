/*
 * Sends a group of requests in two passes: first silently and together under one progress, then
 * the failed ones again, singly and with their errors shown. `isCalledOff` carries both the
 * player's cancel and a final failure, and SendTogether returns its opposite.
 */
#include "net/transport/SendTogether.h"

#include "data/MultiLoader.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"

namespace {
// Shows one progress for all requests. Its button cancels them all.
struct SendTogetherCommand final : TypedBaseCommand<SendTogetherCommand> {
  std::vector<Ref<Request>> requests;
  std::string message;
  bool isCalledOff = false;

 private:
  Routine RunInternal() override {
    progress = MultiLoader::Create(this);
    progress->SetMessage(message);
    progress->SetOnClick(this, [this] { isCalledOff = true; });
    progress->Show();
    SendOptions options = inSilence;
    options.isCalledOff = [this] { return isCalledOff; };
    std::vector<Send> sendings;
    for (const auto& request : requests) sendings.emplace_back(this, request, options);
    for (Send& sending : sendings) co_await sending;
    HideProgress();

    // If the second of three requests failed, it alone is sent again. If it fails once more, the
    // loop sends nothing further and the whole call fails.
    for (const auto& request : requests) {
      if (!isCalledOff && request->state != Request::State::Ok) isCalledOff = !co_await Send(this, request, message);
    }
  }
  // Removes the progress if the command is destroyed while requests run; after a normal end
  // HideProgress finds null and does nothing.
  void Destroyed() override { HideProgress(); }
  void HideProgress() {
    if (progress) std::exchange(progress, nullptr)->Destroy();
  }

  Ref<MultiLoader> progress;
};
}  // namespace

RoutineOf<bool> SendTogether(Ref<BaseCommand> parent, std::vector<Ref<Request>> requests, std::string message) {
  if (requests.empty()) co_return true;
  const auto command = SendTogetherCommand::Create(parent);
  command->requests = std::move(requests);
  command->message = std::move(message);
  co_await Call(command);
  co_return !command->isCalledOff;
}
