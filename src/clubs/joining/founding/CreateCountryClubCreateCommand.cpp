/*
 * Sells the player a new club: it checks the name, the balance and a captcha, then sends the
 * creation request and updates the player's data. The page loops over clicks until the player is
 * in a club or leaves. Membership can also arrive from outside through a player update, which
 * wakes the waiting loop. Failed steps simply return to the loop, so the player can correct the
 * name and try again.
 */
#include "clubs/joining/founding/CreateCountryClubCreateCommand.h"

#include "account/signup/GetCaptchaCommand.h"
#include "clubs/CCLogic.h"
#include "clubs/joining/JoiningHeader.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "net/api/clubs/CCCreateClubRequest.h"
#include "net/api/clubs/CCValidateClubNameRequest.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "player/LoadProfileCommand.h"
#include "shop/catalogue/purchase/ShortBalance.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "ui/OwnPanel.h"

PANEL(CreateCCCreateNewClub1PurchasePanel, CCCreateNewClub1PurchasePanel, "CountryClubs/CCCreateNewClub1PurchasePanel",
      BaseWidth)

using StringTable::GetExpandedString;
using StringTable::GetString;

void CCCreateNewClub1PurchasePanel::Init() { purchasePriceLabel->SetText(ToText(CCLogic::PURCHASE_COST)); }

Routine CreateCountryClubCreateCommand::RunInternal() {
  ShowJoiningHeader(this, [this] { Exit(); });
  createPanel = OwnPanel(this, CreateCCCreateNewClub1PurchasePanel());
  createPanel->Init();
  // The update handler below is registered under this listener and holds it as a raw pointer, so
  // the handler adds no reference to it.
  const auto clicks = createPanel->CreateClickListener();
  // A late profile update may show that the club was founded, or that another club has accepted the player.
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(&*clicks, [clicks = &*clicks](Player&) {
    // The null click wakes the wait in the loop, which would otherwise go on although the player
    // now has a club.
    if (CCLogic::IsInClub()) clicks->FakeClick(nullptr);
  });
  while (!CCLogic::IsInClub()) {
    const auto clicked = co_await clicks->NextOrBack();
    if (!clicked && CCLogic::GetClubPublicName() == createPanel->nameField->Value()) {
      result = Result::ClubCreated;
      co_await ReloadPermissions();
    }
    // Null, from back or from the fake click, ends the page with the result set so far.
    if (clicked != createPanel->purchaseButton->gameObject) co_return;
    co_await PurchaseClub(createPanel->nameField->Value());
    // Drops clicks made during the purchase, so that a second press doesn't start another one. A
    // dropped fake click does no harm, because the loop condition checks the membership itself.
    clicks->PopAll();
  }
}

// ---- The name
static bool IsAllowedInClubName(char c) {
  // The casts are needed because isalnum and isspace are undefined for negative char values. In
  // the C locale bytes above 127 are refused, so accented letters in UTF-8 fail.
  return std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '-' ||
         std::isspace(static_cast<unsigned char>(c));
}

RoutineOf<bool> CreateCountryClubCreateCommand::VerifyClubName(std::string name) {
  const char* fault = nullptr;
  // Local checks come first, so that only names of 3 to 40 allowed characters cost a request. For
  // example, "ab" gives alert1, "a!b" gives alert2, and "abc" goes to the server.
  if (CharacterCount(name) < 3) {
    fault = "CC.create.alert1";
  } else if (CharacterCount(name) > 40 || !std::ranges::all_of(name, IsAllowedInClubName)) {
    fault = "CC.create.alert2";
  } else {
    const auto request = New<CCValidateClubNameRequest>(name);
    // A failed request says nothing about the name, so no name alert is shown, but the purchase
    // stops all the same.
    if (!co_await Send(this, request, {.allowCancel = CancelFlags::AfterError})) co_return false;
    if (!*request->response) fault = "CC.create.alert3";
  }
  if (fault) co_await DisplayError(fault);
  co_return !fault;
}

Routine CreateCountryClubCreateCommand::DisplayError(const char* key) {
  co_await Call(
      ErrorDialogCommand::Create(this, GetExpandedString("error.header.unexpectedError"), GetExpandedString(key)));
}

// ---- The purchase
Routine CreateCountryClubCreateCommand::PurchaseClub(std::string name) {
  if (!co_await VerifyClubName(name)) co_return;
  // Checked before the captcha, so that a player short of credits doesn't have to solve one.
  if (!PlayerLogic::HasEnoughCredits(CCLogic::PURCHASE_COST)) {
    co_return co_await ShortBalance::Tell(Ref<BaseCommand>(this), false);
  }
  const std::string username = PlayerLogic::CurrentPlayer()->username;
  const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "CC.create.initclub"));
  // Without an answer nothing has been bought, and the page goes back to waiting.
  if (!captcha->answer) co_return;

  const auto request = New<CCCreateClubRequest>(*captcha->answer, name);
  // If the reply is lost, the name tells the new club from another one that has accepted the player.
  const SendOptions options{.message = GetString("CC.create.club"),
                            .wasCarriedOut = [name] { return CCLogic::GetClubPublicName() == name; }};
  if (!co_await Send(this, request, options)) co_return;
  if (request->response) {
    // Id and name are set by hand first, because ReloadProfile ignores whether loading succeeded.
    // When the request counts as carried out without a reply, there is no id to set, but the
    // player's data already names the club.
    PlayerLogic::CurrentPlayer()->csCountryClubId = *request->response;
    PlayerLogic::CurrentPlayer()->countryClub = name;
    co_await ReloadProfile();
  }
  result = Result::ClubCreated;
  co_await ReloadPermissions();
}

Routine CreateCountryClubCreateCommand::ReloadProfile() {
  co_await Call(LoadProfileCommand::CreateWithInventory(this));  // with the new balance
}

Routine CreateCountryClubCreateCommand::ReloadPermissions() {
  // Needed on both ways to ClubCreated, as the founder gains rights with the club. If the request
  // fails, the permissions held so far stay.
  const auto request = New<GetClubPermissions>(std::vector<std::string>{"Invite", "CreateTourney"});
  if (co_await Send(this, request, GetString("CC.updatepermissions"))) SessionLogic::HandlePermissionsUpdate(*request);
}
