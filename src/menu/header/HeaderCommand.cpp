/*
 * Keeps one shared header and shows on it what the topmost handle asks for. Screens push handles
 * with CreateHandle and can take them off in any order; ShowTop makes the last one current and
 * starts Show, which stops halfway if a newer handle has taken over. Clicks go the other way:
 * ClickLoop takes them from the panel, and HandleClick raises an event of the current handle,
 * opens a dialog or passes a link to onButtonPushed. Reset puts a hidden handle at the bottom, to
 * fall back on when the screens' handles are gone.
 */
#include "menu/header/HeaderCommand.h"

#include "clubs/CountryClubDeepLinks.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "events/coins/WeeklyRewardsDialogCommand.h"
#include "menu/header/HeaderPanel.h"
#include "menu/header/HeaderPanelMainMenu.h"
#include "menu/header/HeaderPasses.h"
#include "menu/header/HeaderScreens.h"
#include "player/ShowProfileDeepLink.h"
#include "shop/StoreDeepLinks.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/boosts/PowerUpHeaderEntry.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"

Ref<HeaderCommand> HeaderCommand::Create(BaseCommand* parent) {
  // With an instance already there, the given parent is ignored.
  if (Instance()) return Ref<HeaderCommand>(Instance());
  const auto command = TypedBaseCommand::Create(parent);
  *instance = command;
  command->screens = command->gameObject->Add<HeaderScreens>();
  command->passes = command->gameObject->Add<HeaderPasses>();
  GearLogic::OnBlipChange->Add(&*command, &HeaderCommand::SetProfileBlip);
  return command;
}

// The command keeps working after this routine, until it is destroyed.
Routine HeaderCommand::RunInternal() {
  ListenToPlayer();
  // Screens subscribe later and are called first. The back arrow is for screens that don't handle the key.
  ApplicationEventManager::onDeviceBack->Add(this, [this] {
    using enum ApplicationEventManager::DeviceKeyEvent;
    // There is no arrow until there is a panel, and the key is then reported as unhandled.
    GameObject* const arrow = BackButtonFTEReference();
    if (!arrow) return Unhandled;
    return TakeBackKey({arrow}, [arrow] { return UiInput::Click(arrow) ? Handled : Unhandled; });
  });
  ItemInboxRepositoryManager::CountUpdated->Add(this, [this](const std::string&, std::int32_t) { SetProfileBlip(); });
  // The panel comes first, because SetProfileBlip does nothing without it. Reset then drops any
  // handles made before this routine ran.
  PreparePanel();
  SetProfileBlip();
  Reset();
  co_return;
}
void HeaderCommand::Destroyed() {
  allHandles.clear();  // screens that end later must not show another handle
  currentHandle = nullptr;
  if (headerPanel) headerPanel->SetMode(HeaderMode::Destroy);
}

void HeaderCommand::PreparePanel() {
  if (headerPanel) return;
  headerPanel = CreateHeaderPanel();
  // The loop listens to the panel it was started with, so a new panel needs a new loop.
  if (clickLoop) clickLoop->Stop();
  clickLoop = StartRoutine(ClickLoop());
}

void HeaderCommand::Reset() {
  allHandles.clear();
  const auto hidden = TemplateNoPlayerData();
  hidden->mode = HeaderMode::Hide;
  CreateHandle(hidden);
}

NavHandlePtr HeaderCommand::CreateHandle(const NavHandlePtr& handle) {
  // The defaults fill in only where the screen has no handler, so a screen must add its own before
  // it passes the handle.
  if (!handle->onSoftCurrency) {
    handle->onSoftCurrency.Add(this, [this] { StartRoutine(screens->OpenPurchaseFlow(InAppSubPanel::Coins)); });
  }
  if (!handle->onHardCurrency) {
    handle->onHardCurrency.Add(this, [this] { StartRoutine(screens->OpenPurchaseFlow(InAppSubPanel::Credits)); });
  }
  if (!handle->onCountryClubButton) handle->onCountryClubButton.Add(this, &HeaderCommand::OpenCountryClub);
  allHandles.push_back(handle);
  ShowTop();
  return handle;
}
void HeaderCommand::DestroyHandle(const NavHandlePtr& handle) {
  DestroyHandleNoBack(handle);
  // Removing a handle below the top leaves the display alone.
  if (handle && handle == currentHandle) ShowTop();
}
void HeaderCommand::DestroyHandleNoBack(const NavHandlePtr& handle) {
  // Searched from the end, so the latest entry goes if a handle was added twice.
  const auto found = std::find(allHandles.rbegin(), allHandles.rend(), handle);
  if (found == allHandles.rend()) return;
  // Removes just this command's defaults; the screen's own handlers stay. CreateHandle can then
  // add the defaults anew if the handle is used again.
  for (Event<void()>* event : {&handle->onSoftCurrency, &handle->onHardCurrency, &handle->onCountryClubButton}) {
    event->RemoveAll(this);
  }
  // The base() of a reverse iterator lies one element further on, hence the next(): for B in A, B,
  // C, base() of found is C, and base() of the one after it is B.
  allHandles.erase(std::next(found).base());
}
Routine HeaderCommand::RemoveHandle(NavHandlePtr handle) {
  DestroyHandle(handle);
  co_return;
}

void HeaderCommand::ShowTop() {
  if (allHandles.empty()) return;
  // The exchange returns the previous handle, so showing the same one again doesn't reset the
  // arrow.
  if (std::exchange(currentHandle, allHandles.back()) != currentHandle) ResetBackButton();
  StartRoutine(Show(currentHandle));
}
// Ignores presses that were meant for the previous screen's arrow.
void HeaderCommand::ResetBackButton() const {
  if (headerPanel) headerPanel->small->backButton->gameObject->Find<Collider>()->BeginAnew();
}
void HeaderCommand::UpdateHandle(const NavHandlePtr& handle) {
  if (handle && handle == currentHandle) StartRoutine(Show(handle));
}
void HeaderCommand::HideHandle(const NavHandlePtr& handle, bool isVisible, HeaderMode mode) {
  if (!handle) return;
  // A handle that isn't on top keeps the new mode, which takes effect when the handle gets there.
  handle->mode = isVisible ? mode : HeaderMode::Hide;
  UpdateHandle(handle);
}

Routine HeaderCommand::Show(NavHandlePtr handle) {
  PreparePanel();
  // Decided while Mode() still gives the old mode. Going from Sub to Sub gives true unless the
  // handle forces the full animation; going from Main to Sub gives false.
  const bool isLeftOnly =
      !handle->forceFullAnimation && headerPanel->Mode() == HeaderMode::Sub && handle->mode == HeaderMode::Sub;
  co_await headerPanel->RemoveVisuals(handle, isLeftOnly);
  if (handle != currentHandle) co_return;  // the newer handle shows itself
  headerPanel->SetMode(handle->mode);
  passes->ShowOn(headerPanel->ActivePanel());
  co_await headerPanel->UpdateVisuals(handle, isLeftOnly);
}

bool HeaderCommand::HasScreen() const { return screens->AreOpen(); }
void HeaderCommand::CloseScreens() { screens->Close(); }

void HeaderCommand::EnableButtons(bool enable, bool excludeBackButton) {
  if (headerPanel && headerPanel->Mode() == HeaderMode::Sub) {
    headerPanel->small->EnableButtons(enable, excludeBackButton);
  }
}
void HeaderCommand::EnableCountryClubInfo(bool enable) {
  if (headerPanel && headerPanel->ActivePanel()) headerPanel->ActivePanel()->EnableCountryClubInfo(enable);
}
void HeaderCommand::ShowGoals() {
  if (headerPanel && headerPanel->Mode() == HeaderMode::Main) headerPanel->big->ShowGoals(*currentHandle);
}
void HeaderCommand::UpdateGoalsHint() {
  if (headerPanel && headerPanel->Mode() == HeaderMode::Main) headerPanel->big->UpdateGoalsHint();
}
void HeaderCommand::SetProfileBlip() {
  if (headerPanel) headerPanel->big->SetProfileBlip(GearLogic::GearCountForAllSlotCodes());
}

GameObject* HeaderCommand::ProfileFTEReference() const {
  return headerPanel ? &*headerPanel->big->profileReference : nullptr;
}
GameObject* HeaderCommand::GoalsFTEReference() const {
  return headerPanel ? headerPanel->big->GoalsReference() : nullptr;
}
GameObject* HeaderCommand::BackButtonFTEReference() const {
  return headerPanel ? headerPanel->small->backButton->gameObject : nullptr;
}
PlayTween* HeaderCommand::MainPanelPlayTween() const { return headerPanel ? &*headerPanel->big->playTween : nullptr; }

Routine HeaderCommand::ClickLoop() {
  const auto clicks = headerPanel->CreateClickListener();
  while (true) {
    co_await clicks;
    // The next click is taken when this one is dealt with, which for the weekly rewards dialog or
    // a membership renewal means after it has ended.
    co_await HandleClick(clicks->Pop());
  }
}
Routine HeaderCommand::HandleClick(Ref<GameObject> clicked) {
  const NavHandlePtr handle = currentHandle;  // keeps the handle alive, as a handler may remove it
  const std::string& name = clicked->name;
  if (name == "ButtonBack") {
    handle->onBackButton.Raise();
  } else if (name == "ButtonSoftCurrency") {
    handle->onSoftCurrency.Raise();
  } else if (name == "ButtonHardCurrency") {
    handle->onHardCurrency.Raise();
  } else if (name == "Button_CC_Pass_Card") {
    handle->onCountryClubButton.Raise();
  } else if (name == "Cell00_ButtonApparelStore") {
    handle->onApparelStore.Raise();
  } else if (name == "ButtonProfile") {
    if (ProfileAvailable()) SelectProfile();
  } else if (name == "ButtonWeeklyRewards") {
    const auto goals = std::make_shared<BonusMenuDeepLink>();
    goals->startSection = BonusMenuDeepLink::Section::Goals;
    Go(goals);
  } else if (name == "01_InfoButton") {
    co_await Call(WeeklyRewardsDialogCommand::Create(this));
  } else if (name == "ButtonPowerUp") {
    const auto* entry = clicked->Find<PowerUpHeaderEntry>();
    if (entry && entry->powerUpItem.gracePeriod) {
      co_await screens->RenewMembership(entry->powerUpItem);
    } else {
      screens->OpenBoostDialog();
    }
  } else if (!handle->buttonPrefab.empty() && name == handle->buttonPrefab) {
    // Reached only if none of the fixed names matched, so a handle's own button needs a name that
    // differs from them.
    handle->onHeaderButton.Raise();
  }
}

void HeaderCommand::Go(const DeepLinkPtr& link) {
  // Without a receiver the link is dropped.
  if (onButtonPushed) onButtonPushed(link);
}
void HeaderCommand::SelectProfile() { Go(std::make_shared<ShowProfileDeepLink>()); }
void HeaderCommand::OpenCountryClub() { Go(std::make_shared<CountryClubsDeepLink>()); }

void HeaderCommand::ListenToPlayer() {
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.Add(this, &HeaderCommand::OnPlayerUpdate);
  }
}
void HeaderCommand::OnPlayerUpdate(Player& player) {
  if (!headerPanel || !headerPanel->ActivePanel()) return;
  headerPanel->ActivePanel()->OnPlayerUpdate(player);
  // The passes are put on again after the update, as they are after a change of mode.
  passes->ShowOn(headerPanel->ActivePanel());
}
