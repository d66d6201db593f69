#include "ui/dialogs/UnsavedWork.h"

#include <algorithm>

#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmPanel.h"

void UnsavedWork::Guard(const BaseCommand* flow, std::function<bool()> exists) {
  flow->gameObject->Add<UnsavedWork>()->exists = std::move(exists);
}
bool UnsavedWork::IsOpen() {
  return std::ranges::any_of(BaseCommand::Root()->FindAllInChildren<UnsavedWork>(),
                             [](const UnsavedWork* work) { return work->exists(); });
}
RoutineOf<bool> UnsavedWork::MayBeLost(Ref<BaseCommand> asker) {
  const auto question = OwnPanel(&*asker, CreateCountryClubCustomCourseConfirmExitPanel());
  co_await ConfirmPanel::RunConfirmPanel(question);
  co_return question->result == ConfirmPanel::ConfirmPanelResult::Confirm;
}
