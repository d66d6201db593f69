/*
 * Signs the player in on the desktop through a chain of screens, each of which returns the next,
 * until an empty Screen ends the loop in RunInternal. Stored credentials are tried first; if they
 * bring no player, the entrance opens, with sign-in, sign-up and password recovery behind it.
 * CloseDown then saves a changed language and fades out the logo. The logo's buttons are served
 * beside the screens by ListenForClick, which runs from the first entrance until CloseDown stops
 * it.
 */
#include "account/desktop/LoginDesktopCommand.h"

#include "account/desktop/EntranceDesktopCommand.h"
#include "account/desktop/ForgotPasswordDesktopCommand.h"
#include "account/desktop/SignInDesktopCommand.h"
#include "account/desktop/SignInOptionsDesktopCommand.h"
#include "account/desktop/SignUpDesktopCommand.h"
#include "account/signin/AutoLoginCommand.h"
#include "account/signin/LoginLanguageCommand.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "data/RefreshExternalStringsCommand.h"
#include "menu/title/JexLogoPanel.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ServerError.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/look/OverlayPanels.h"

using StringTable::GetString;

Routine LoginDesktopCommand::RunInternal() {
  // A new player's path may be SignInExistingUser, Entrance, RunSignUp and then an empty Screen,
  // whose null run stops the loop.
  Screen screen = &LoginDesktopCommand::SignInExistingUser;
  while (screen.run) screen = co_await (this->*screen.run)();
  result = CommandResult::Success;
  co_await CloseDown();
}

RoutineOf<LoginDesktopCommand::Screen> LoginDesktopCommand::SignInExistingUser() {
  if (SessionLogic::HasAutoLoginCredentials()) co_await CheckLoginCredentials();
  // The test is whether there is a player, not how the automatic login ended, so a player who was
  // already present passes as well.
  if (PlayerLogic::CurrentPlayer()) {
    EventLogic::LogDesktopRegistration("Cookie_Existing_Account", "DesktopRegistration", "AutoLogin");
    co_return {};
  }
  ErrorTrackingManager::LeaveBreadcrumb("LoginDesktopCommand.SignInExistingUser");
  co_return &LoginDesktopCommand::Entrance;
}

// After a success, the progress overlay stays for the loading that follows.
Routine LoginDesktopCommand::CheckLoginCredentials() {
  MultiLoader::CreateSharedMultiLoader();
  const auto login = co_await Call(AutoLoginCommand::Create(this));
  if (login->result == AutoLoginCommand::CommandResult::Success) co_return;
  // On failure the loader made above is removed before a dialog or the entrance opens.
  MultiLoader::DestroySharedMultiLoader();
  // Without a refusal there is no server error to explain, so the stored credentials stay and the
  // entrance follows without a dialog.
  if (!login->refusal) co_return;
  // A disabled account can be reopened on the sign-in screen. Other errors may be temporary, so the cookie stays.
  const bool isForgotten = login->refusal == ServerError::RavorerUserNotRegistered ||
                           login->result == AutoLoginCommand::CommandResult::Suspended;
  if (isForgotten) SessionLogic::DeleteAutoLoginCredentials();
  co_await Call(
      ErrorDialogCommand::Create(this, GetString("LoginRequest.LoginFailed"),
                                 GetString(isForgotten ? "LoginRequest.CookieRefused" : "LoginRequest.ServerTrouble")));
}

RoutineOf<LoginDesktopCommand::Screen> LoginDesktopCommand::Entrance() {
  // Made only once: a return from sign-in or sign-up finds the logo in place and skips the
  // animation.
  if (!logoPanel) co_await ShowLogo();
  const auto entrance = co_await Call(EntranceDesktopCommand::Create(this));
  // A visit without a choice keeps the earlier one. Someone who picks a language, goes to sign-in,
  // comes back and then signs up still has that language selected.
  if (entrance->chosenLanguage) selectedLanguage = *entrance->chosenLanguage;
  // The entrance ends only with SignIn or SignUp, so whatever isn't SignUp means signing in.
  co_return entrance->result == EntranceDesktopCommand::CommandResult::SignUp ? &LoginDesktopCommand::RunSignUp
                                                                              : &LoginDesktopCommand::RunSignIn;
}

RoutineOf<LoginDesktopCommand::Screen> LoginDesktopCommand::RunSignIn() {
  const auto signIn = co_await Call(SignInDesktopCommand::Create(this));
  switch (signIn->result) {
    using enum SignInDesktopCommand::CommandResult;
    case SignedIn: co_return {};
    case ForgotPassword: co_return &LoginDesktopCommand::RunRecoverAccount;
    case None:
    case FacebookSignIn:  // neither has a client on the desktop
    case GoogleSignIn: break;
  }
  co_return &LoginDesktopCommand::Entrance;
}

RoutineOf<LoginDesktopCommand::Screen> LoginDesktopCommand::RunSignUp() {
  const auto signUp = co_await Call(SignUpDesktopCommand::Create(this));
  switch (signUp->result) {
    using enum SignUpDesktopCommand::CommandResult;
    case None: break;
    case SignIn: co_return &LoginDesktopCommand::RunSignIn;
    case Created:
      // A new account gets the system's language if none was picked. Signing in to an existing
      // account leaves None instead, and so the account's own language stays.
      if (selectedLanguage == LanguageId::None) selectedLanguage = LocalizationLogic::GetSystemLanguage();
      co_return {};
  }
  co_return &LoginDesktopCommand::Entrance;
}

RoutineOf<LoginDesktopCommand::Screen> LoginDesktopCommand::RunRecoverAccount() {
  const auto recovery = co_await Call(ForgotPasswordDesktopCommand::Create(this));
  if (recovery->result == ForgotPasswordDesktopCommand::CommandResult::NoPassword) {
    co_await Call(ErrorDialogCommand::Create(this, GetString("SignInRecoverNoEmailPanel.title"),
                                             GetString("ForgotPasswordDesktopPanel.noAddress")));
  }
  // Whatever the outcome of the recovery, the player lands on the sign-in screen again.
  co_return &LoginDesktopCommand::RunSignIn;
}

bool LoginDesktopCommand::HasLanguageChanged() const {
  // Testing for None first means that the player is looked at only when a language was selected;
  // by then somebody must be signed in.
  return selectedLanguage != LanguageId::None && selectedLanguage != PlayerLogic::CurrentPlayer()->prefferedLanguage;
}
Routine LoginDesktopCommand::CloseDown() {
  // After an automatic login there is neither a logo nor a click routine, hence the null checks
  // here and below. The routine is stopped first, so that the logo's buttons start nothing new
  // during the closing steps.
  if (logoClicks) logoClicks->Stop();
  if (HasLanguageChanged()) co_await LoginLanguageCommand::Save(Ref<BaseCommand>(this), selectedLanguage);
  co_await RefreshExternalStringsCommand::RunIfMissing(Ref<BaseCommand>(this));
  if (logoPanel) co_await logoPanel->FadeOut();
}

Routine LoginDesktopCommand::ShowLogo() {
  logoPanel = Own(CreateJexLogoPanel());
  overlayPanel = Own(CreateDarkOverlayPanel());
  // The overlay fades in on its own while the logo moves; only the logo's animation is waited for,
  // and the entrance opens after it.
  overlayPanel->StartRoutine(overlayPanel->FadeIn());
  logoClicks = StartRoutine(ListenForClick());
  co_await logoPanel->FadeInAndReposition();
}
Routine LoginDesktopCommand::ListenForClick() {
  const auto clicks = logoPanel->CreateClickListener();
  // This loop has no exit of its own and relies on CloseDown to stop it.
  for (;;) {
    clicks->PopAll();  // drops clicks from while the display changed, when no panel covers the buttons
    co_await clicks;
    if (clicks->Pop()->name == "buttonQuitApp") {
      co_await QuitApplicationCommand::AskAndQuit(Ref<BaseCommand>(this));
    } else {
      co_await Call(SignInOptionsDesktopCommand::Create(this));
    }
  }
}
