/*
 * Runs the shared life of the event's screens: it creates the panel hidden, waits for the model,
 * shows the panel, and then alternates between updating it and waiting for a click. Model changes
 * and results reach the loop through the click listener, where an empty click ends the wait. The
 * loop then looks at result and shouldUpdate again, so both have to be set before the wake-up.
 */
#include "shop/promotions/spender/TieredSpenderBaseCommand.h"

#include "engine/ui/controls/Button.h"
#include "shop/promotions/spender/TieredSpenderCommand.h"
#include "shop/promotions/spender/TieredSpenderPanel.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine TieredSpenderBaseCommand::RunInternal() {
  panel = OwnPanel(this, CreatePanel());
  panel->gameObject->SetActive(false);
  const auto subscription = TieredSpenderCommand::Create(this);
  subscription->Run();
  tieredSpenderModel = co_await subscription->WaitUpdate();
  if (!panel || !tieredSpenderModel.IsValid() || (tieredSpenderModel.HasReachedEnd() && ShouldCancelIfEndReached())) {
    co_return SetResult(Result::Cancel);
  }

  CheckForFte();
  subscription->OnUpdate.Add(this, &TieredSpenderBaseCommand::OnUpdate);
  panel->gameObject->SetActive(true);
  OnAfterDependency();

  while (result == Result::None) {
    if (shouldUpdate) {
      tieredSpenderModel = co_await subscription->WaitUpdate();
      if (!panel || !tieredSpenderModel.IsValid()) co_return SetResult(Result::Cancel);
      TieredSpenderVisitor visitor;
      panel->UpdatePanel(visitor, tieredSpenderModel);
      shouldUpdate = false;
      // On the first pass there is no listener yet, so a result set by now couldn't wake the loop
      // from the wait below.
      if (result != Result::None) co_return;
    }
    if (!clickListener || clickListener->IsEmpty()) ListenToButtons();  // a click may have come during the update
    if (takesBackKey) clickListener->EnableDeviceKeys();
    co_await clickListener;
    // Leaves the back key to whatever screen ProcessClick opens.
    clickListener->DisableDeviceKeys();
    if (const Ref<GameObject> clicked = clickListener->Pop()) co_await ProcessClick(clicked);
  }
}

Routine TieredSpenderBaseCommand::ProcessClick(Ref<GameObject> /*clicked*/) { co_return; }

void TieredSpenderBaseCommand::ListenToButtons() {
  if (clickListener) clickListener->DetachAll();
  // Attaching anew also covers buttons that the last update has created, such as those in new
  // rows.
  clickListener = New<ClickListener>();
  for (Button* button : panel->gameObject->FindAllInChildren<Button>(GameObject::Search::All)) {
    clickListener->Attach(button);
  }
}

// An empty click wakes the loop.
void TieredSpenderBaseCommand::OnUpdate(const TieredSpenderModel& model) {
  tieredSpenderModel = model;
  shouldUpdate = true;
  if (clickListener) clickListener->FakeClick(nullptr);
}

void TieredSpenderBaseCommand::SetResult(Result to) {
  result = to;
  if (result == Result::Cancel && panel) panel->gameObject->SetActive(false);
  if (clickListener) clickListener->FakeClick(nullptr);
}
