/*
 * Shows a tour's dialog in a badged modal panel until it is clicked, and logs both the view and
 * the dismissal.
 */
#include "tutorial/tours/TourDialog.h"

#include "core/strings/StringTable.h"
#include "progression/rewards/GenericBadgedModalPanel.h"
#include "tutorial/state/FteEventLogic.h"
#include "ui/OwnPanel.h"

// Takes both arguments by value, so that the coroutine has its own copies during the wait,
// whatever happens to the caller's.
static Routine ShowDialog(TourDialog dialog, Ref<BaseCommand> owner) {
  const auto panel = OwnPanel(&*owner, CreateGenericBadgedModalPanel());
  panel->Init(StringTable::GetExpandedString(dialog.title), StringTable::GetExpandedString(dialog.text),
              panel->starBadge);
  if (dialog.button) panel->SetButtonLabel(StringTable::GetExpandedString(dialog.button));
  FteEventLogic::LogSubStep(dialog.name, "View");
  co_await panel->CreateClickListener();
  FteEventLogic::LogSubStep(dialog.name, "Dismissed");
  panel->Destroy();
}
Routine TourDialog::Show(Ref<BaseCommand> owner) const { return ShowDialog(*this, std::move(owner)); }
