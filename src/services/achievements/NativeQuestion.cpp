#include "services/achievements/NativeQuestion.h"

#include <optional>

namespace {
// Owns the event handlers, so that they are removed when the waiting routine ends.
struct AlertAnswer final : Object {
  std::optional<bool> isYes;
  bool KeepWaiting() const { return !isYes; }
};
}  // namespace

RoutineOf<bool> AskNativeQuestion(NativeAlert::Question question) {
  const auto answer = New<AlertAnswer>();
  NativeAlert& alert = NativeAlert::Instance();
  alert.onButtonClicked.Add(answer, [&isYes = answer->isYes, question](const std::string& button) {
    if (button == question.positiveButton) isYes = true;
    if (button == question.negativeButton) isYes = false;
  });
  alert.onCancelled.Add(answer, [&isYes = answer->isYes] { isYes = false; });
  alert.Show(question);
  co_await answer;
  co_return *answer->isYes;
}
