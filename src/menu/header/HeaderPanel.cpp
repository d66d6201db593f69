/*
 * Switches between the big and the small header and plays the change from one handle to the next.
 * SetMode() decides which of the two is active. RemoveVisuals() animates that one out, and
 * UpdateVisuals() fills it and animates it in; without an active panel, both end at once. The
 * clicks of the buttons go to one listener, which Listen() extends.
 */
#include "menu/header/HeaderPanel.h"

#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderPanelMainMenu.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/ClickListener.h"

PANEL(CreateHeaderPanel, HeaderPanel, "HeaderPanel", BaseWidth)

void HeaderPanel::Created() {
  big->gameObject->SetActive(false);
  small->gameObject->SetActive(false);
  sharedContents->SetActive(false);
}
HeaderPanelBase* HeaderPanel::ActivePanel() const {
  if (mode == HeaderMode::Main) return big;
  return mode == HeaderMode::Sub ? static_cast<HeaderPanelBase*>(small) : nullptr;
}
void HeaderPanel::SetMode(HeaderMode to) {
  mode = to;
  big->gameObject->SetActive(mode == HeaderMode::Main);
  small->gameObject->SetActive(mode == HeaderMode::Sub);
  sharedContents->SetActive(mode != HeaderMode::Hide);
  if (mode == HeaderMode::Destroy) Destroy();
}
Routine HeaderPanel::RemoveVisuals(NavHandlePtr incoming, bool isLeftOnly) {
  HeaderPanelBase* const panel = ActivePanel();
  // For an incoming handle without player data, nothing slides out here, and the swoosh keeps its
  // color until UpdateVisuals().
  if (!panel || incoming->profileData == PlayerDataFlags::None) co_return;
  SetSwooshColor(incoming->swooshColor);
  co_await panel->OutAnimation(isLeftOnly);
}
// With a swing device, the header offers no shops. The handle itself isn't changed.
static PlayerDataFlags FlagsToShow(const NavHandle& handle) {
  if (!SwingDeviceManager::IsDeviceMode()) return handle.profileData;
  // For example, a Sub handle from TemplateCurrency() shows no player data with a device, while a
  // Main handle is reduced to profile and tier.
  return handle.mode == HeaderMode::Main ? HeaderCommand::profileAndTier : PlayerDataFlags::None;
}
Routine HeaderPanel::UpdateVisuals(NavHandlePtr handle, bool isLeftOnly) {
  HeaderPanelBase* const panel = ActivePanel();
  if (!panel) co_return;
  // Filled before the animation, so that the new contents are what slides in.
  panel->Fill(*handle, FlagsToShow(*handle));
  SetSwooshColor(handle->swooshColor);
  co_await panel->InAnimation(isLeftOnly);
}
void HeaderPanel::SetSwooshColor(const Color& color) { swooshColor->ChangeColor(color.WithAlpha(0.5F)); }

Ref<ClickListener> HeaderPanel::CreateClickListener() {
  clicks = New<ClickListener>();
  // The search runs once, so buttons created afterwards need Listen(), which ignores them until a
  // listener exists.
  for (Button* button : gameObject->FindAllInChildren<Button>(GameObject::Search::All)) clicks->Attach(button);
  return clicks;
}
void HeaderPanel::Listen(GameObject* button) {
  if (clicks) clicks->Attach(button);
}
