/*
 * Draws the header in two layouts, a big one for the main menu and a small one for sub menus.
 * HeaderCommand drives it in a fixed order: RemoveVisuals animates the old layout out, SetMode
 * switches, and UpdateVisuals fills the new layout and animates it in. The mode is the state they
 * share, since ActivePanel derives the layout from it, so the same call means the old layout
 * before SetMode and the new one after it. Clicks from both layouts go to one listener, which
 * HeaderCommand reads.
 */
#include "menu/HeaderPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "devices/SwingDeviceManager.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/Template.h"
#include "menu/HeaderCommand.h"
#include "player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateHeaderPanel, HeaderPanel, "HeaderPanel", BaseWidth)

void HeaderPanelBase::OnPlayerUpdate(const Player& player) {
  coins->SetText(ToText(player.coins, "N0"));
  credits->SetText(ToText(player.credits, "N0"));
  const bool isInClub = player.csCountryClubId > 0;
  passes->SetText(isInClub ? ToText(player.passCount) : ZuzuStrings::JoinAClub());
  // Hides the timer for a player who is in no club. Starting it is left to
  // HeaderCommand::UpdatePasses, which knows whether a pass is due.
  if (!isInClub) ShowPassTimer({});
}
// The flags come apart from the handle because FlagsToShow may allow less than the handle asks
// for.
void HeaderPanelBase::Fill(const NavHandle& /*handle*/, PlayerDataFlags shown) {
  softCurrencyCell->SetActive(Shows(shown, PlayerDataFlags::SoftCurrency));
  hardCurrencyCell->SetActive(Shows(shown, PlayerDataFlags::HardCurrency));
  timerAndPassesCell->SetActive(Shows(shown, PlayerDataFlags::TimerAndPasses));
  // Without a player the labels keep their last texts.
  if (const auto player = PlayerLogic::CurrentPlayer()) OnPlayerUpdate(*player);
}
void HeaderPanelBase::ShowPassTimer(const std::optional<DateTime>& newPassTime) {
  ccRegenTimer->gameObject->SetActive(newPassTime.has_value());
  if (newPassTime) ccRegenTimer->InitAndStartTimer(*newPassTime);
}
Routine HeaderPanelBase::InAnimation(bool isLeftOnly) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, isLeftOnly ? leftIn : fullIn,
                                                    PlayTween::Direction::Forward, true);
}
Routine HeaderPanelBase::OutAnimation(bool isLeftOnly) {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, isLeftOnly ? leftOut : fullOut,
                                                    PlayTween::Direction::Forward, true);
}

void HeaderPanelMainMenu::OnPlayerUpdate(const Player& player) {
  HeaderPanelBase::OnPlayerUpdate(player);
  playerName->SetText(player.username);
  tier->SetText(ToUpper(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame)));
  level->SetText(ToText(player.level));
  levelSlider->SetValue(PanelLogic::ExperienceProgress());
  const auto membership = PlayerLogic::CurrentMembershipStatus();
  // At most one of the two badges shows; with another status both are hidden.
  plusMembership->SetActive(membership == JexMembershipStatus::Plus);
  premierMembership->SetActive(membership == JexMembershipStatus::Premier);
}
void HeaderPanelMainMenu::Fill(const NavHandle& handle, PlayerDataFlags shown) {
  HeaderPanelBase::Fill(handle, shown);
  profileCell->SetActive(Shows(shown, PlayerDataFlags::Profile));
  nameAndTierCell->SetActive(Shows(shown, PlayerDataFlags::Profile));
  levelCell->SetActive(Shows(shown, PlayerDataFlags::Level));
  apparelButton->SetActive(handle.apparelStore);
}

void HeaderPanelSubMenus::Fill(const NavHandle& handle, PlayerDataFlags shown) {
  SetHeaderButton(handle);
  headerLabel->SetText(handle.headerLine);
  subHeaderLabel->SetText(handle.subheaderLine);
  subHeaderLabel->gameObject->SetActive(!handle.subheaderLine.empty());
  backButton->gameObject->SetActive(handle.backButtonActive);
  SetWidgets(handle);
  HeaderPanelBase::Fill(handle, shown);
}
void HeaderPanelSubMenus::SetHeaderButton(const NavHandle& handle) {
  buttonCell->SetActive(!handle.buttonPrefab.empty());
  // The same button stays in place, still attached to the click listener, when the next handle
  // wants it too.
  if (handle.buttonPrefab == headerButtonPrefab) return;
  headerButtonPrefab = handle.buttonPrefab;
  for (const auto& old : buttonCell->Children()) old->Destroy();
  if (headerButtonPrefab.empty()) return;
  const auto button = Template::Open("DynamicEntries/HeaderButtons/" + headerButtonPrefab, buttonCell);
  // The listener collected its buttons before this one existed, so without this step its clicks
  // would never reach HeaderCommand.
  if (HeaderPanel* header = gameObject->FindInParents<HeaderPanel>()) header->Listen(button);
}
void HeaderPanelSubMenus::SetWidgets(const NavHandle& handle) {
  // Clears the slots first, or the widgets of the previous handle would stay beside the new ones.
  RemoveWidgets();
  for (const NavHandle::Widget& widget : handle.widgets) {
    for (const auto& slot : targets) {
      // Slots are matched by name. A widget whose target fits no slot isn't placed, and if two
      // slots had the name, it would end up in the later one.
      if (!widget.object || slot->name != widget.target) continue;
      widget.object->SetParent(slot, GameObject::Placing::Reset);
      widget.object->SetActive(true);
    }
  }
}
void HeaderPanelSubMenus::RemoveWidgets() {
  for (const auto& slot : targets) {
    // The children are copied before the loop, because SetParent takes them out of the slot while
    // it runs.
    const auto shown = slot->Children();
    for (const auto& widget : shown) {
      // Widgets are hidden and detached, not destroyed, since their handle may come to the top
      // again and SetWidgets then reactivates them.
      widget->SetActive(false);
      widget->SetParent(nullptr);
    }
  }
}
void HeaderPanelSubMenus::EnableButtons(bool enable, bool excludeBackButton) {
  for (Button* button : gameObject->FindAllInChildren<Button>(GameObject::Search::All)) {
    // With excludeBackButton the back button keeps the state it had, whether enabled or not.
    if (!excludeBackButton || button != &*backButton) button->SetEnabled(enable);
  }
}

void HeaderPanel::Created() {
  // Nothing is visible until the first SetMode.
  big->gameObject->SetActive(false);
  small->gameObject->SetActive(false);
  sharedContents->SetActive(false);
}
HeaderPanelBase* HeaderPanel::ActivePanel() const {
  if (mode == HeaderMode::Main) return big;
  // In the modes Hide and Destroy there is no active layout, so callers must expect null.
  return mode == HeaderMode::Sub ? static_cast<HeaderPanelBase*>(small) : nullptr;
}
void HeaderPanel::SetMode(HeaderMode to) {
  mode = to;
  big->gameObject->SetActive(mode == HeaderMode::Main);
  small->gameObject->SetActive(mode == HeaderMode::Sub);
  sharedContents->SetActive(mode != HeaderMode::Hide);
  // Comes last, as the panel is not to be used after it.
  if (mode == HeaderMode::Destroy) Destroy();
}
Routine HeaderPanel::RemoveVisuals(NavHandlePtr incoming, bool isLeftOnly) {
  HeaderPanelBase* const panel = ActivePanel();
  // An incoming handle without profile data, such as the hidden one from HeaderCommand::Reset,
  // replaces the old layout without an out animation.
  if (!panel || incoming->profileData == PlayerDataFlags::None) co_return;
  co_await panel->OutAnimation(isLeftOnly);
}
// Who plays with a swing device sees no shops. The handle stays as its screen made it.
static PlayerDataFlags FlagsToShow(const NavHandle& handle) {
  if (!SwingDeviceManager::IsDeviceMode()) return handle.profileData;
  // In device mode a sub menu that asks for currencies gets none of the cells, while the main menu
  // keeps profile and tier.
  return handle.mode == HeaderMode::Main ? HeaderCommand::profileAndTier : PlayerDataFlags::None;
}
Routine HeaderPanel::UpdateVisuals(NavHandlePtr handle, bool isLeftOnly) {
  HeaderPanelBase* const panel = ActivePanel();
  if (!panel) co_return;
  // Filled before the animation starts, so that the layout comes in with its new contents.
  panel->Fill(*handle, FlagsToShow(*handle));
  SetSwooshColor(handle->swooshColor);
  co_await panel->InAnimation(isLeftOnly);
}
// The given alpha is replaced: an opaque colour is still drawn half transparent.
void HeaderPanel::SetSwooshColor(const Color& color) { swoosh->SetColor(color.WithAlpha(0.5F)); }

Ref<ClickListener> HeaderPanel::CreateClickListener() {
  clicks = New<ClickListener>();
  // Takes in the buttons that exist now; later ones must come through Listen. A second call makes
  // a new listener, and Listen then serves that one.
  for (Button* button : gameObject->FindAllInChildren<Button>(GameObject::Search::All)) clicks->Attach(button);
  return clicks;
}
void HeaderPanel::Listen(GameObject* button) {
  // Before there is a listener nothing needs doing, because CreateClickListener will find the
  // button among the children.
  if (clicks) clicks->Attach(button);
}
