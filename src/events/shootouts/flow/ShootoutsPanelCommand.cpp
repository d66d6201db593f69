/*
 * Ties a header entry to the life of a screen's command. OnRun fills and shows the handle before
 * the base class starts, RefreshHeader renews its lines after the dependencies and on a retry, and
 * OnExit or Destroyed removes it.
 */
#include "events/shootouts/flow/ShootoutsPanelCommand.h"

#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"

void ShootoutsPanelCommand::OnRun() {
  navHandle = HeaderCommand::TemplateAllVisible();
  navHandle->onBackButton.Add(this, &ShootoutsPanelCommand::OnBackButton);
  RefreshHeader();
  HeaderEntry::Show(this, navHandle);
  ShootoutsBaseCommand::OnRun();
}
void ShootoutsPanelCommand::OnExit() {
  ShootoutsBaseCommand::OnExit();
  RemoveHeader();
}
void ShootoutsPanelCommand::Destroyed() {
  ShootoutsBaseCommand::Destroyed();
  RemoveHeader();
}
void ShootoutsPanelCommand::OnRetry() {
  ShootoutsBaseCommand::OnRetry();
  RefreshHeader();
}

void ShootoutsPanelCommand::RefreshHeader() {
  if (!navHandle) return;
  const std::string key = HeaderLineStringId();
  const std::string line = key.empty() ? "" : StringTable::GetString(key), subLine = HeaderSubLine();
  // Mode and colour are only passed on together with a changed line.
  if (navHandle->headerLine == line && navHandle->subheaderLine == subLine) return;
  navHandle->mode = HeaderMode::Sub;
  navHandle->headerLine = line;
  navHandle->subheaderLine = subLine;
  navHandle->swooshColor = HeaderColor();
  if (HeaderCommand* header = HeaderCommand::Instance()) header->UpdateHandle(navHandle);
}
void ShootoutsPanelCommand::RemoveHeader() {
  if (!navHandle) return;
  navHandle->onBackButton.RemoveAll(this);
  // The handle is cleared while it is handed over, so when Destroyed follows OnExit, the second
  // call does nothing.
  HeaderEntry::Remove(std::exchange(navHandle, nullptr));
}
