/*
 * Keeps the stack of header handles and makes the panel follow the one on top. Screens add and
 * remove handles, and each change of the top starts Show, which animates the old contents out,
 * switches the mode and animates the new ones in. A separate routine reads the panel's clicks and
 * raises the matching event on the current handle, whose defaults end in onButtonPushed. A third
 * routine waits for the next pass and reloads the profile. The panel must exist before clicks are
 * read, and its mode must be set before its contents are filled.
 */
#include "menu/HeaderCommand.h"

#include "clubs/CountryClubDeepLinks.h"
#include "core/strings/StringTable.h"
#include "data/LoadProfileCommand.h"
#include "menu/HeaderPanel.h"
#include "player/PlayerLogic.h"
#include "player/ShowProfileDeepLink.h"
#include "shop/StoreDeepLinks.h"
#include "ui/ClickListener.h"

// A pass that the server hasn't given although its time has come, by this device's clock, is asked for again so late.
static constexpr double leastSecondsBetweenReloads = 60;

void NavHandle::Init(const std::string& key, HeaderMode headerMode, const Color& color) {
  // An empty key keeps the line the handle already has.
  if (!key.empty()) headerLine = StringTable::GetExpandedString(key);
  mode = headerMode;
  swooshColor = color;
}

Ref<HeaderCommand> HeaderCommand::Create(BaseCommand* parent) {
  // The parent is ignored if a header already exists.
  if (Instance()) return Ref<HeaderCommand>(Instance());
  const auto command = TypedBaseCommand::Create(parent);
  *instance = command;
  return command;
}

// The command ends here and works on until it is destroyed.
Routine HeaderCommand::RunInternal() {
  ListenToPlayer();
  PreparePanel();
  Reset();
  co_return;
}
void HeaderCommand::Destroyed() {
  if (headerPanel) headerPanel->SetMode(HeaderMode::Destroy);
}

void HeaderCommand::PreparePanel() {
  // Show calls this each time, so it is usually done here. A new panel needs a new click loop as
  // well, because the loop's listener belongs to the panel it was made from.
  if (headerPanel) return;
  headerPanel = CreateHeaderPanel();
  if (clickLoop) clickLoop->Stop();
  clickLoop = StartRoutine(ClickLoop());
}

void HeaderCommand::Reset() {
  allHandles.clear();
  // The hidden handle stays at the bottom of the stack and is given to no screen, so when the
  // screens have removed theirs, the header goes back to being hidden.
  const auto hidden = std::make_shared<NavHandle>(PlayerDataFlags::None);
  hidden->mode = HeaderMode::Hide;
  CreateHandle(hidden);
}

NavHandlePtr HeaderCommand::CreateHandle(const NavHandlePtr& handle) {
  // Defaults are added where the screen has set no handler, so a screen that wants its own must
  // add it before this call. The check also keeps a handle that is added twice from opening the
  // shop twice per click.
  if (!handle->onSoftCurrency) handle->onSoftCurrency.Add(this, [this] { OpenPurchaseFlow(true); });
  if (!handle->onHardCurrency) handle->onHardCurrency.Add(this, [this] { OpenPurchaseFlow(false); });
  if (!handle->onCountryClubButton) handle->onCountryClubButton.Add(this, &HeaderCommand::OpenCountryClub);
  allHandles.push_back(handle);
  ShowTop();
  return handle;
}
void HeaderCommand::DestroyHandle(const NavHandlePtr& handle) {
  // Searches from the top, so of a handle that was added twice the upper entry goes first.
  const auto found = std::find(allHandles.rbegin(), allHandles.rend(), handle);
  if (found == allHandles.rend()) return;
  // Turns the reverse iterator into a forward one to the same element. With A, B, C and B found,
  // next points to A, and its base is B again.
  allHandles.erase(std::next(found).base());
  if (handle == currentHandle) ShowTop();
}

void HeaderCommand::ShowTop() {
  if (allHandles.empty()) return;
  currentHandle = allHandles.back();
  StartRoutine(Show(currentHandle));
}
void HeaderCommand::UpdateHandle(const NavHandlePtr& handle) {
  // A change to a covered handle isn't lost: it is drawn when that handle comes to the top.
  if (handle && handle == currentHandle) StartRoutine(Show(handle));
}
void HeaderCommand::HideHandle(const NavHandlePtr& handle, bool isVisible, HeaderMode mode) {
  if (!handle) return;
  handle->mode = isVisible ? mode : HeaderMode::Hide;
  UpdateHandle(handle);
}

Routine HeaderCommand::Show(NavHandlePtr handle) {
  PreparePanel();
  // From one sub menu to another just the left part moves, unless the handle asks for the full
  // animation. It has to be worked out before SetMode, while the panel still has the old mode.
  const bool isLeftOnly =
      !handle->forceFullAnimation && headerPanel->Mode() == HeaderMode::Sub && handle->mode == HeaderMode::Sub;
  co_await headerPanel->RemoveVisuals(handle, isLeftOnly);
  if (handle != currentHandle) co_return;  // the one that took its place shows itself
  headerPanel->SetMode(handle->mode);
  // Comes after SetMode, since the pass timer goes to the panel that is active in the new mode.
  UpdatePasses();
  co_await headerPanel->UpdateVisuals(handle, isLeftOnly);
}

void HeaderCommand::HidePanel(bool hide) {
  if (headerPanel) headerPanel->gameObject->SetActive(!hide);
}
void HeaderCommand::EnableButtons(bool enable, bool excludeBackButton) {
  if (headerPanel && headerPanel->Mode() == HeaderMode::Sub) {
    headerPanel->small->EnableButtons(enable, excludeBackButton);
  }
}

Routine HeaderCommand::ClickLoop() {
  const auto clicks = headerPanel->CreateClickListener();
  // Has no end of its own; PreparePanel stops it when it makes a new panel.
  while (true) {
    co_await clicks;
    HandleClick(clicks->Pop()->name);
  }
}
void HeaderCommand::HandleClick(const std::string& name) {
  const NavHandlePtr handle = currentHandle;  // a handler may take it away
  if (!handle) return;
  if (name == "ButtonBack" || name == ApplicationEventManager::AndroidBackKeyName) {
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
    if (Shows(handle->profileData, PlayerDataFlags::Profile)) Go(std::make_shared<ShowProfileDeepLink>());
  } else if (!handle->buttonPrefab.empty()) {
    handle->onHeaderButton.Raise();
  }
}

void HeaderCommand::Go(const DeepLinkPtr& link) {
  // Without a receiver the click has no effect.
  if (onButtonPushed) onButtonPushed(link);
}
void HeaderCommand::OpenPurchaseFlow(bool forCoins) {
  const auto link = std::make_shared<PurchaseFlowDeepLink>();
  if (forCoins) link->linkPage = PurchaseFlowDeepLink::Page::Coins;
  Go(link);
}
void HeaderCommand::OpenCountryClub() { Go(std::make_shared<CountryClubsDeepLink>()); }

void HeaderCommand::ListenToPlayer() {
  if (const auto& player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.Add(this, &HeaderCommand::OnPlayerUpdate);
  }
}
void HeaderCommand::OnPlayerUpdate(Player& player) {
  if (headerPanel && headerPanel->ActivePanel()) headerPanel->ActivePanel()->OnPlayerUpdate(player);
}

void HeaderCommand::UpdatePasses() {
  // Stopping the old wait first keeps it to one at a time, however often Show runs.
  if (passTimer) passTimer->Stop();
  passTimer = nullptr;
  const auto player = PlayerLogic::CurrentPlayer();
  HeaderPanelBase* const panel = headerPanel->ActivePanel();
  if (!player || !panel) return;
  // Passes regenerate for club members below the maximum: with a maximum of 5, a member with 3
  // waits and one with 5 doesn't.
  const bool isWaiting = PlayerLogic::InCountryClub() && player->passCount < PlayerLogic::MostPasses();
  panel->ShowPassTimer(isWaiting ? std::optional(player->newPassTime) : std::nullopt);
  if (isWaiting) passTimer = StartRoutine(WaitForNewPass());
}
Routine HeaderCommand::WaitForNewPass() {
  const double due = (PlayerLogic::CurrentPlayer()->newPassTime - DateTime::UtcNow()).TotalSeconds();
  // A pass due in 300 seconds is awaited for 300, but one due in 10, or 20 seconds overdue, for
  // 60. Without this floor an overdue pass would cause one reload after another.
  co_await RealSeconds(std::max(due, leastSecondsBetweenReloads));
  // The player may have gone during the wait.
  if (!PlayerLogic::CurrentPlayer()) co_return;
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->showImmediateLevelUp = false;
  co_await Call(profile);
  // Were it still set, UpdatePasses would stop the very routine that is calling it.
  passTimer = nullptr;  // this routine, which ends by itself
  UpdatePasses();
}
