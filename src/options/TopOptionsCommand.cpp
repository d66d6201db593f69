/*
 * Runs the settings screen from opening to saving. RunInternal shows header and panel, then
 * ClickLoop handles one click at a time until `isClosing` is set or `result` becomes Logout.
 * Meanwhile NoteChanges records changed options, and in multiplayer a timer can close the screen.
 * Leaving normally saves through Close, signing out through SaveBeforeSignOut; both set `isSaved`,
 * which ends NoteChanges and tells Destroyed that nothing is left to send.
 */
#include "options/TopOptionsCommand.h"

#include "account/LoginCommand.h"
#include "account/care/LogoutConfirmPanel.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "core/app/FrontEnd.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "devices/SwingDeviceConnectCommand.h"
#include "engine/files/Settings.h"
#include "engine/object/WorldEnd.h"
#include "menu/header/HeaderCommand.h"
#include "multiplayer/game/MpTimerCommand.h"
#include "net/api/session/RemoveRegistrationIdRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "options/OptionsScreens.h"
#include "options/TopOptionsPanel.h"
#include "play/hud/ScreensInFront.h"
#include "services/push/PushNotificationManager.h"
#include "shop/catalogue/PassItem.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/player/PlayerSocialNetwork.h"
#include "state/session/SessionLogic.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

using OptionsLogic::OpenedIn;

static void Tell(BaseCommand* parent, const char* titleKey, const char* textKey) {
  // Isn't awaited, so the settings screen goes on running behind the message.
  ErrorDialogCommand::Create(parent, StringTable::GetExpandedString(titleKey), StringTable::GetExpandedString(textKey))
      ->RunAndDestroy();
}

Routine TopOptionsCommand::RunInternal() {
  // Taken before the player can change anything, since all later notes and saves compare with it.
  // Options still unsent from earlier are -1 here and so count as changed.
  before = ServerOptions::Known();
  // Back only sets a flag. ClickLoop notices it and ends, so the closing steps run in this routine
  // and not inside the button's callback.
  navHandle = OptionsScreens::ShowHeader(openedIn, "panelSaveCloseButtonText", this, [this] { isClosing = true; });
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeOutImmediate();
  co_await OptionsScreens::LoadPassItem(Ref<BaseCommand>(this));
  // The page needs the pass item for its price, so without it the screen ends as Failed before a
  // panel is created.
  if (!*ZazUrazLogic::cachedPassItem) {
    result = CommandResult::Failed;
    co_return;
  }
  FollowOptions();
  if (openedIn == OpenedIn::Game && SessionLogic::IsMultiplayerGame()) StartRoutine(WaitForTurn());

  optionsPanel = OwnPanel(this, CreateTopOptionsPanel());
  optionsPanel->displayDisabledInGameMessage = [this] {
    Tell(this, "Generic.Disabled", "CC_OptionsPanel.DisabledInGame");
  };
  optionsPanel->displayPhigolfAvailabilityMessage = [this] {
    Tell(this, "phigolf.unavailable", "phigolf.failsMinimumSpec");
  };
  optionsPanel->Init(openedIn);
  clicks = optionsPanel->CreateClickListener();
  // Starts before the first click is handled and runs beside the loop until `isSaved` is set.
  StartRoutine(NoteChanges());
  co_await ClickLoop();
  co_await (isClosing ? Close() : SaveBeforeSignOut());
}
void TopOptionsCommand::Destroyed() {
  // Undoes FollowOptions on every way out, including those that skip the rest of RunInternal.
  OptionsLogic::UnsubscribeFromOptionEvents();
  // Something else has closed the screen, such as an external link or the end of the game.
  if (!isSaved && !IsWorldEnding() && SessionLogic::IsLoggedIn()) SaveOptionsCommand::SendUnsent();
}

void TopOptionsCommand::FollowOptions() {
  OptionsLogic::SubscribeToOptionEvents();
  OptionsLogic::OnOnlineAvailabiltyChange->Add(this, [this] { OptionsScreens::UpdateAvailability(this); });
  // Only remembers where to go afterwards. The screen stays open, as ClickLoop ends for Logout but
  // not for HomeMenu.
  const auto leadHome = [this](bool) { result = CommandResult::HomeMenu; };
  OptionsLogic::OnPhigolfOptInChange->Add(this, leadHome);
  OptionsLogic::OnSkyTrakOptInChange->Add(this, leadHome);
}
// Notes every change at once, because the device may shut down or the client restart without warning.
Routine TopOptionsCommand::NoteChanges() {
  for (auto noted = before; !isSaved; co_await NextFrame()) {
    const auto now = ServerOptions::Current();
    // Compares with the previous frame, so the file is written only in frames where an option
    // changed. Note still gets the values from the start, so a change that is taken back loses its
    // note.
    if (std::exchange(noted, now) == now) continue;
    ServerOptions::Note(before);
    Settings::Save();
  }
}
Routine TopOptionsCommand::WaitForTurn() {
  // The screen covers the game while the player's turn may come, so it stays open only for the
  // seconds allowed.
  const auto timer = co_await Call(MpTimerCommand::Create(this, ScreensInFront::SecondsForPage()));
  if (timer->result == MpTimerCommand::Result::TimerExpired) isClosing = true;
}

// Ends when the player goes back, or signs off.
Routine TopOptionsCommand::ClickLoop() {
  while (!isClosing && result != CommandResult::Logout) {
    // Device keys count only while the loop waits. During a dialog or request the back key
    // therefore can't close this screen underneath.
    clicks->EnableDeviceKeys();
    co_await Until([this] { return isClosing || !clicks->IsEmpty(); });
    clicks->DisableDeviceKeys();
    const Ref<GameObject> clicked = clicks->Pop();
    // The wait also ends when the header or the timer closes the screen. No click is queued then,
    // and the loop condition decides.
    if (!clicked) continue;
    if (clicked->name == ApplicationEventManager::AndroidBackKeyName) {
      // The back key takes the same way out as the header's button, so it saves too.
      isClosing = true;
    } else if (!optionsPanel->ShowTab(clicked)) {
      co_await HandleAccount(clicked);
    }
  }
}

Routine TopOptionsCommand::HandleAccount(Ref<GameObject> clicked) {
  // There may be no account page to act on; the click is then ignored.
  const Ref<TopAccountEntry> page = optionsPanel->Account();
  if (!page) co_return;
  const auto is = [&](const Part<Button>& button) { return button->gameObject == clicked; };
  if (is(page->logOutButton)) {
    co_await LogOut();
  } else if (is(page->saveButton)) {
    co_await BindAccount(false);
  } else if (is(page->facebookButton)) {
    if (PlayerLogic::HasFacebookSession()) {
      PlayerLogic::FacebookLogout();
    } else {
      PlayerLogic::FacebookLogin();
    }
    page->OnUpdateFacebookSession();
  } else {
    // Buttons that this screen doesn't handle itself go on to the shared function.
    co_await OptionsScreens::HandleAccount(Ref<BaseCommand>(this), page, clicked);
  }
}

// An unsaved account exists only on this device and would be lost, so the player is asked to save it first.
Routine TopOptionsCommand::LogOut() { return PlayerLogic::UnBindedPlayer() ? BindAccount(true) : ConfirmLogOut(); }
Routine TopOptionsCommand::BindAccount(bool signsOff) {
  HeaderCommand* header = HeaderCommand::Create(nullptr);
  // Hides the header so that its back button can't close the settings during the login; it's shown
  // again before the result is used.
  header->HideHandle(navHandle, false, HeaderMode::Hide);
  const Covered below{optionsPanel};
  const auto binding = co_await Call(LoginCommand::Create(this, true, signsOff));
  header->HideHandle(navHandle, true, HeaderMode::Sub);
  if (binding->logoffResult == LoginCommand::LogUserResult::LOGOFF) {
    // Reached also without `signsOff`, if the login reports a sign-out. ClickLoop then ends.
    result = CommandResult::Logout;
  } else {
    // The account may be saved now, so the page has to offer other buttons.
    optionsPanel->SetAccountOptions();
  }
}
Routine TopOptionsCommand::ConfirmLogOut() {
  const auto panel = OwnPanel(this, CreateLogoutConfirmPanel());
  const auto answer = panel->CreateClickListener();
  const bool isConfirmed = panel->IsConfirmButton(co_await answer->NextOrBack());
  // Both answers are read before the panel is destroyed.
  const bool keepsMessages = panel->KeepsMessages();
  panel->Destroy();
  if (!isConfirmed) co_return;
  const std::string token = PushNotificationManager::GetDeviceToken();
  // The server is asked to forget this device only if the player wants no more messages and the
  // device has a token. Otherwise the sign-out needs no request.
  if (!keepsMessages && !token.empty()) {
    const bool isAnswered =
        co_await Send(this, New<RemoveRegistrationIdRequest>(token), StringTable::GetString("webrequest.signOff"));
    // Without an answer the player stays signed in, and the device's registration is left as it
    // was.
    if (!isAnswered) co_return;
    PushNotificationManager::RemovePushNotifications();
  }
  result = CommandResult::Logout;
}

// Delays the sign-out by at most 10 seconds. Options that aren't saved by then are sent after the next sign-in.
Routine TopOptionsCommand::SaveBeforeSignOut() {
  const MultiLoader::Shown progress(this, StringTable::GetString("webrequest.saveoptions"));
  const auto saving = SaveOptionsCommand::Create(this, before);
  saving->isQuiet = true;
  // Started without awaiting it, so that the wait below can give up before it ends.
  saving->Run();
  // If saving takes 3 seconds, the sign-out goes on after 3; if no reply comes, it goes on after
  // 10.
  co_await Until([saving, longest = Seconds(10)] { return !saving->IsRunning() || !longest.KeepWaiting(); });
  // Set after a timeout too. The unsent notes are in the settings file by then, so nothing is
  // lost.
  isSaved = true;
}

Routine TopOptionsCommand::Close() {
  const auto saving = co_await Call(SaveOptionsCommand::Create(this, before));
  // Set even if sending failed, so Destroyed doesn't send the same options again right away. They
  // stay noted.
  isSaved = true;
  // Skips the saved notice, the device change and the events, which are for a completed save.
  if (saving->hasFailed) co_return;
  optionsPanel->Hide(true);
  // Awaited, so the notice has gone before a device dialog can open.
  co_await OptionsScreens::SaveAndNotify();
  co_await UseSwingDevice();
  OptionsLogic::OnOptionsSaved->Raise();
  PlayerLogic::PlayerUpdate();
}
Routine TopOptionsCommand::UseSwingDevice() {
  const SwingDeviceType chosen = SwingDeviceLogic::StartupSwingDevice();
  if (SwingDeviceManager::swingDeviceMode() == chosen) co_return;
  // Read before SelectDevice changes the mode; it decides between the two ways below.
  const bool wasInUse = SwingDeviceManager::IsDeviceMode();
  SwingDeviceManager::SelectDevice(chosen);
  // Going from no device to one connects it here. If a device was in use before, the client
  // restarts at the end instead, after the session check.
  if (!wasInUse) co_await Call(SwingDeviceConnectCommand::Create(this));
  if (CheckSwingDeviceSessionCommand::ShouldRun()) co_await Call(CheckSwingDeviceSessionCommand::Create(this));
  if (wasInUse) FrontEnd::Restart();
}
