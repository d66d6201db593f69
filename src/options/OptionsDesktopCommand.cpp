#include "options/OptionsDesktopCommand.h"

#include "account/care/LogoutConfirmPanel.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "multiplayer/game/MpTimerCommand.h"
#include "options/OptionsDesktopPanel.h"
#include "options/OptionsScreens.h"
#include "play/hud/ScreensInFront.h"
#include "shop/catalogue/PassItem.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/UnsavedChangesCommand.h"

using OptionsLogic::OpenedIn;
using OptionsLogic::Options;

Routine OptionsDesktopCommand::RunInternal() {
  OptionsScreens::ShowHeader(openedIn, "Generic.settings", this, [this] { wantsToClose = true; });
  co_await OptionsScreens::LoadPassItem(Ref<BaseCommand>(this));
  if (!*ZazUrazLogic::cachedPassItem) {
    result = CommandResult::Failed;
    co_return;
  }
  if (openedIn == OpenedIn::Game && SessionLogic::IsMultiplayerGame()) StartRoutine(WaitForTurn());
  optionsPanel = OwnPanel(this, CreateOptionsDesktopPanel());
  optionsPanel->Init(openedIn);
  FollowOptions();
  clicks = optionsPanel->CreateClickListener();
  co_await ClickLoop();
  optionsPanel->Destroy();
}
void OptionsDesktopCommand::Destroyed() { OptionsLogic::UnsubscribeFromOptionEvents(); }

void OptionsDesktopCommand::FollowOptions() {
  OptionsLogic::SubscribeToOptionEvents();
  OptionsLogic::OnMusicVolumeChange->Add(this, OptionsScreens::PreviewMusic);
  OptionsLogic::OnOnlineAvailabiltyChange->Add(this, [this] { OptionsScreens::UpdateAvailability(this); });
}
Routine OptionsDesktopCommand::WaitForTurn() {
  const auto timer = co_await Call(MpTimerCommand::Create(this, ScreensInFront::SecondsForPage()));
  hasEnded = hasEnded || timer->result == MpTimerCommand::Result::TimerExpired;
}

Routine OptionsDesktopCommand::ClickLoop() {
  while (!hasEnded) {
    clicks->EnableDeviceKeys();
    co_await Until([this] { return hasEnded || wantsToClose || !clicks->IsEmpty(); });
    clicks->DisableDeviceKeys();
    const Ref<GameObject> clicked = clicks->Pop();
    if (hasEnded) break;
    if (std::exchange(wantsToClose, false) || clicked->name == ApplicationEventManager::AndroidBackKeyName) {
      co_await AskAboutChanges();
    } else if (!optionsPanel->ShowCategory(clicked)) {
      co_await HandleClick(clicked);
    }
  }
}
Routine OptionsDesktopCommand::HandleClick(Ref<GameObject> clicked) {
  const auto is = [&](const Part<Button>& button) { return button->gameObject == clicked; };
  if (is(optionsPanel->saveAndCloseButton)) {
    co_await Save();
    hasEnded = true;
  } else if (is(optionsPanel->applyButton)) {
    co_await Save();
  } else if (is(optionsPanel->restoreDefaultsButton)) {
    co_await RestoreDefaults();
  } else if (is(optionsPanel->resetKeybindingsButton)) {
    KeyBindingManager::ResetKeyBindings();
    Settings::Save();
    optionsPanel->ResetKeybindings();
  } else if (is(optionsPanel->logoutButton)) {
    co_await ConfirmLogOut();
  } else {
    co_await OptionsScreens::HandleAccount(Ref<BaseCommand>(this), optionsPanel->Account(), clicked);
  }
}

Routine OptionsDesktopCommand::AskAboutChanges() {
  if (optionsPanel->IsPanelDirty()) {
    const auto question = co_await Call(UnsavedChangesCommand::Create(this));
    if (question->result == UnsavedChangesCommand::Result::Cancel) co_return;
    if (question->result == UnsavedChangesCommand::Result::Save) co_await Save();
  }
  hasEnded = true;
}
Routine OptionsDesktopCommand::ConfirmLogOut() {
  const auto panel = OwnPanel(this, CreateLogoutConfirmPanel());
  const auto answer = panel->CreateClickListener();
  if (panel->IsConfirmButton(co_await answer->NextOrBack())) {
    result = CommandResult::Logout;
    hasEnded = true;
  }
  panel->Destroy();
}

// Returns whether the server has saved the language. Other options that failed go with the next change.
RoutineOf<bool> OptionsDesktopCommand::Keep(ServerOptions::Values before) {
  const auto saving = SaveOptionsCommand::Create(this, before);
  saving->needsAids = false;
  co_await Call(saving);
  co_return !saving->hasFailed;
}
Routine OptionsDesktopCommand::Save() {
  const auto before = ServerOptions::Known();
  optionsPanel->ApplyOptions();
  const bool isSaved = co_await Keep(before);
  if (optionsPanel->HasNewDisplay()) co_await OptionsScreens::ChangeDisplay(Ref<BaseCommand>(this), optionsPanel);
  if (!isSaved) co_return;
  if (Options().language.Get() != before[ServerOptions::Language]) optionsPanel->RecreateOptions();
  co_await OptionsScreens::SaveAndNotify();
  OptionsLogic::OnOptionsSaved->Raise();
  PlayerLogic::PlayerUpdate();
}

// Raises `onChange` once all options have their new values. During a game, options with locked rows keep theirs.
static void ResetOptions(OpenedIn place) {
  auto& options = Options();
  const bool isChatEnabled = options.chatEnabled.Get();
  const OptionsLogic::Unit units = options.unitMeasurement.Get();
  OptionsLogic::SetOptionsToDefault();
  if (place == OpenedIn::Game) {
    options.chatEnabled.Set(isChatEnabled);
    options.unitMeasurement.Set(units);
  }
  for (Option* option : options.resetOptions) option->onChange.Raise();
}
Routine OptionsDesktopCommand::RestoreDefaults() {
  const auto question =
      ConfirmDialogCommand::Create(this, StringTable::GetExpandedString("CC_OptionsPanel.RestoreDefaults"),
                                   StringTable::GetExpandedString("RestoreDefaultsWarning"));
  question->spendsOrDeletes = true;
  co_await Call(question);
  if (question->result != ConfirmDialogAction::Confirm) co_return;
  const auto before = ServerOptions::Known();
  KeyBindingManager::ResetKeyBindings();
  ResetOptions(openedIn);
  co_await NextFrame();
  optionsPanel->RecreateOptions();
  OptionsScreens::PreviewMusic();
  co_await Keep(before);
  co_await OptionsScreens::SaveAndNotify(EquipmentSavedPanel::SaveType::DefaultsRestored);
}
