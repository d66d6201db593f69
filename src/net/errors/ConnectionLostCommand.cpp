/*
 * Keeps one panel for all waiting commands and counts them, so that the last one to stop removes
 * it.
 */
#include "net/errors/ConnectionLostCommand.h"

#include "net/errors/ConnectionLostPanel.h"

PANEL(CreateConnectionLostPanel, ConnectionLostPanel, "ConnectionLostPanel", FixedSize)

namespace {
struct Shared {
  Ref<ConnectionLostPanel> panel;
  Ref<ClickListener> clicks;
  int waiting = 0;
};
ProcessWide<Shared> shared;
}  // namespace

Routine ConnectionLostCommand::RunInternal() {
  if (!shared->panel) {
    shared->panel = CreateConnectionLostPanel();
    shared->clicks = shared->panel->CreateClickListener();
  }
  // Counted together with isActive, which lets StopWaiting() undo exactly this step.
  ++shared->waiting;
  isActive = true;
  shared->clicks->onClick.Add(this, &ConnectionLostCommand::OnRetry);
  co_await Until([this] { return isClicked; });
  StopWaiting();
}

void ConnectionLostCommand::StopWaiting() {
  // Runs both after a click and on destruction; the flag makes the second call do nothing, so the
  // count drops once.
  if (!std::exchange(isActive, false)) return;
  shared->clicks->onClick.Remove(this, &ConnectionLostCommand::OnRetry);
  // With two commands waiting, the first leaves 1 and returns; the second reaches 0 and closes the
  // panel.
  if (--shared->waiting > 0) return;
  shared->clicks = nullptr;
  std::exchange(shared->panel, nullptr)->Destroy();
}
