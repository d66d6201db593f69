/*
 * Fills the small header with a screen's title, back button, extra button and widgets, and then
 * with the common player data. When screens change, the left part can move alone while the player
 * data stays in place. Two fields link the animations for this: isAllOut tells InAnimation() that
 * the whole header went out, and swingDeviceType holds the device of the last InAnimation().
 */
#include "menu/header/HeaderPanelSubMenus.h"

#include "engine/ui/templates/Template.h"
#include "menu/header/HeaderLogic.h"
#include "menu/header/HeaderPanel.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/tweens/PlayTweenHelper.h"

void HeaderPanelSubMenus::Fill(const NavHandle& handle, PlayerDataFlags shown) {
  SetHeaderButton(handle);
  headerLabel->SetText(handle.headerLine);
  subHeaderLabel->SetText(handle.subheaderLine);
  subHeaderLabel->gameObject->SetActive(!handle.subheaderLine.empty());
  backButton->gameObject->SetActive(handle.backButtonActive);
  SetWidgets(handle);
  HeaderPanelBase::Fill(handle, shown);
  // The extra button counts as content too, so the right part slides in for it even without player
  // data.
  ShowPlayerData(shown != PlayerDataFlags::None || handle.showButton);
}
// Slides in if the previous header showed no player data.
void HeaderPanelSubMenus::ShowPlayerData(bool isShown) {
  if (isShown && !playerDataShowing) PlayTweenHelper::PlayTweenGroup(playTween, rightIn, true);
  playerDataShowing = isShown;
}

void HeaderPanelSubMenus::SetHeaderButton(const NavHandle& handle) {
  buttonCell->SetActive(handle.showButton);
  const std::string wanted = handle.showButton ? handle.buttonPrefab : "";
  // If two screens in a row want the same button, it stays and isn't created again.
  if (wanted == headerButtonPrefab) return;
  headerButtonPrefab = wanted;
  for (const auto& old : buttonCell->Children()) old->Destroy();
  if (wanted.empty()) return;
  const auto button = Template::Open(HeaderLogic::buttonPath + wanted, buttonCell);
  // The button is newer than the listener's search, so its clicks would go unnoticed without this.
  if (HeaderPanel* header = gameObject->FindInParents<HeaderPanel>()) header->Listen(button);
}
void HeaderPanelSubMenus::SetWidgets(const NavHandle& handle) {
  // Empties both slots first, so that widgets of the previous handle don't remain beside the new
  // ones.
  RemoveWidgets();
  for (const NavHandle::Widget& widget : handle.widgets) {
    for (GameObject* slot : Targets()) {
      // A widget whose target is the name of neither slot isn't placed.
      if (!widget.object || slot->name != widget.target) continue;
      widget.object->SetParent(slot, GameObject::Placing::Reset);
      widget.object->SetActive(true);
    }
  }
}
void HeaderPanelSubMenus::RemoveWidgets() {
  for (GameObject* slot : Targets()) {
    // Taken before the loop, because SetParent(nullptr) changes the slot's children.
    const auto shown = slot->Children();
    for (const auto& widget : shown) {
      widget->SetActive(false);
      widget->SetParent(nullptr);
    }
  }
}
void HeaderPanelSubMenus::EnableButtons(bool enable, bool excludeBackButton) {
  for (Button* button : gameObject->FindAllInChildren<Button>(GameObject::Search::All)) {
    // When excluded, the back button keeps its state, whether the others are switched on or off.
    if (!excludeBackButton || button != &*backButton) button->SetEnabled(enable);
  }
}

// With another swing device, the whole header is animated.
bool HeaderPanelSubMenus::HasDeviceChanged() const { return swingDeviceType != SwingDeviceManager::swingDeviceMode(); }
Routine HeaderPanelSubMenus::InAnimation(bool isLeftOnly) {
  // For example, after a whole OutAnimation(), isLeftOnly = true still gives isWhole = true. The
  // base class gets false and plays group 10, not 30, so the right half returns.
  const bool isWhole = !isLeftOnly || isAllOut || HasDeviceChanged();
  // Stored only after HasDeviceChanged() has compared the old value.
  swingDeviceType = SwingDeviceManager::swingDeviceMode();
  if (isWhole) isAllOut = false;
  return HeaderPanelBase::InAnimation(!isWhole);
}
Routine HeaderPanelSubMenus::OutAnimation(bool isLeftOnly) {
  const bool isMonitor = swingDeviceType == SwingDeviceType::SkyTrak;  // the header's right half is empty
  // With an unchanged SkyTrak, even isLeftOnly = false moves just the left part (group -30). If
  // the device has changed since, the whole header goes out (group -10).
  const bool isWhole = (!isLeftOnly && !isMonitor) || HasDeviceChanged();
  // Stays set over several calls until a whole InAnimation() clears it.
  isAllOut = isAllOut || isWhole;
  return HeaderPanelBase::OutAnimation(!isWhole);
}
