/*
 * Runs the work behind a settings screen: its header, the notice after saving, the display and
 * music previews, and the account buttons. The screen passes itself as `parent`, which requests
 * and dialogs run under, so the functions keep no state of their own. What they share lies
 * elsewhere, in the options table and in the cached pass item. HandleAccount maps a clicked object
 * to an action; its web pages first fetch a token and open only if that request succeeds.
 */
#include "options/OptionsScreens.h"

#include "account/care/DeleteAccountCommand.h"
#include "core/app/ApplicationLogic.h"
#include "core/app/FrontEnd.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/JexUtilities.h"
#include "engine/files/Settings.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/account/GetAuthTokenRequest.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "options/OptionRowsPanel.h"
#include "options/display/ChangeResolutionCommand.h"
#include "options/sound/MusicCommand.h"
#include "shop/catalogue/PassItem.h"
#include "social/Availability.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/Covered.h"
#include "ui/links/ExternalLinkLogic.h"

namespace OptionsScreens {
// Builds a new handle from one of two templates and shows it. The caller gets the result of
// HeaderEntry::Show and needs it to hide or restore the header later, as TopOptionsCommand does
// around the login.
NavHandlePtr ShowHeader(OptionsLogic::OpenedIn place, const char* titleKey, BaseCommand* screen,
                        std::function<void()> onBack) {
  const NavHandlePtr handle = place == OptionsLogic::OpenedIn::Game ? HeaderCommand::TemplateAllExceptCC()
                                                                    : HeaderCommand::TemplateAllVisible();
  handle->Init(titleKey, HeaderMode::Sub, ColorLogic::EquimentHeader);
  handle->onBackButton.Add(screen, std::move(onBack));
  // The listener is registered under `screen` and holds its own copy of `handle`, so the handle
  // outlives this call. `titleKey` is kept as a bare pointer, so it must point to text that lasts,
  // such as a literal.
  StringTable::OnStringTableUpdated().Add(screen, [handle, titleKey] {  // the language can change on this page
    const std::string title = StringTable::GetExpandedString(titleKey);
    // The exchange stores the new title and yields the old one. If both are equal, the header
    // isn't updated.
    if (std::exchange(handle->headerLine, title) == title) return;
    if (HeaderCommand* header = HeaderCommand::Instance()) header->UpdateHandle(handle);
  });
  return HeaderEntry::Show(screen, handle);
}

Routine LoadPassItem(Ref<BaseCommand> parent) {
  // A cached item ends the routine without a request. After a failure the cache stays empty, so
  // callers must check it, and the next call tries again.
  if (*ZazUrazLogic::cachedPassItem) co_return;
  const auto request = New<GetItemRequest>(ZazUrazLogic::ticketItemId);
  if (co_await Send(parent, request, StringTable::GetString("gift.requestmessage1")))
    *ZazUrazLogic::cachedPassItem = request->response;
}

Routine SaveAndNotify(EquipmentSavedPanel::SaveType type) {
  const auto notice = Settings::Save() ? EquipmentSavedPanel::ShowOnce(type)
                                       : EquipmentSavedPanel::ShowText(StringTable::GetString("optionsNotSaved"));
  // Waits as long as the notice stays open, so a caller that awaits this routine goes on only
  // after the player could read it.
  co_await Seconds(notice->closeDialogDelay);
}

Routine ChangeDisplay(Ref<BaseCommand> parent, Ref<OptionRowsPanel> rows) {
  // Lives until the routine ends, so the rows stay covered for as long as the resolution dialog
  // runs.
  const Covered below{rows};
  const auto change =
      co_await Call(ChangeResolutionCommand::Create(parent, rows->ResolutionIndex(), rows->IsFullscreen()));
  // The rows still show the rejected choice, so they are built again.
  if (!change->isKept) rows->RecreateOptions();
}

// Moving the volume while music is off turns music on, since otherwise nothing could be heard. The
// volume is the product of two options: music 0.5 with master 0.8 plays at 0.4.
void PreviewMusic() {
  auto& options = OptionsLogic::Options();
  MusicCommand* music = MusicCommand::Create();
  if (!options.musicEnabled.Get()) options.musicEnabled.Set(true);
  // Music that plays already isn't started again; it only gets the new volume.
  if (!music->IsPlaying()) music->FollowOption();
  music->SetVolume(options.musicVolume.Get() * options.masterVolume.Get());
}

// The option may change again before the reply arrives.
static Routine FollowAvailability(Ref<BaseCommand> parent) {
  // Reads the option afresh at each call, so the loop compares and sends the latest choice and not
  // the one from its start.
  const auto wanted = [] { return OptionsLogic::Options().onlineAvailability.Get(); };
  const auto player = PlayerLogic::CurrentPlayer();
  // Suppose the player switches to online and back to offline before the reply. The first pass
  // sends true, the check then finds the option false against the new visibility, and a second
  // pass sends false. Without a player nothing is sent.
  while (player && player->visibility != wanted()) {
    if (co_await Availability::Send(parent, wanted())) continue;
    OptionsLogic::Options().onlineAvailability.Set(player->visibility != 0);  // show the visibility that friends see
    co_return;
  }
}
void UpdateAvailability(BaseCommand* parent) { parent->StartRoutine(FollowAvailability(Ref<BaseCommand>(parent))); }

// Opens a page of our web site with the player signed in.
static Routine OpenSignedIn(Ref<BaseCommand> parent, std::string page) {
  const auto request = New<GetAuthTokenRequest>();
  if (co_await Send(parent, request, StringTable::GetString("webrequest.playerdata"))) {
    ExternalLinkLogic::OpenUrl(JexUtilities::CSPageUrlBuilder(page, request->token));
  } else {
    co_await Call(ErrorDialogCommand::Create(parent, ZuzuStrings::Sorry(),
                                             StringTable::GetExpandedString("error.text.errorTryAgain")));
  }
}
static Routine DeleteAccount(Ref<BaseCommand> parent) {
  // Any result other than DeleteAccount, such as a cancelled dialog, leaves the session untouched.
  const auto deletion = co_await Call(DeleteAccountCommand::Create(parent));
  if (deletion->result != DeleteAccountCommand::CommandResult::DeleteAccount) co_return;
  // The restart is requested before the logout, with the end of the frame between them. Logging
  // out first would take the player away from code that still runs in this frame.
  FrontEnd::Restart();
  co_await EndOfFrame();  // until then, loading for this player continues
  SessionLogic::HandleLogout();
}

Routine HandleAccount(Ref<BaseCommand> parent, Ref<TopAccountEntry> page, Ref<GameObject> clicked) {
  // Compares objects and not names, so a renamed button still works. A click that matches none of
  // the buttons does nothing.
  const auto is = [&](const Part<Button>& button) { return button->gameObject == clicked; };
  if (is(page->changeContactInfoButton)) {
    co_await OpenSignedIn(parent, ApplicationLogic::GetChangeContactURL());
  } else if (is(page->changePasswordButton)) {
    co_await OpenSignedIn(parent, ApplicationLogic::GetChangePasswordURL());
  } else if (is(page->transactionHistoryButton)) {
    co_await OpenSignedIn(parent, ApplicationLogic::GetTransactionHistoryURL());
  } else if (is(page->termsAndPrivacyButton)) {
    OptionsLogic::TOS();
    OptionsLogic::Privacy();
  } else if (is(page->deleteAcountButton)) {
    co_await DeleteAccount(parent);
  }
}
}  // namespace OptionsScreens
