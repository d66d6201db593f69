/*
 * Runs a player's profile screen as one routine: it finds the player, builds the header and panel,
 * opens the starting category and then handles one click at a time until someone goes back or
 * `result` is set. A click goes to a method of this class by the name of its button, or else to
 * the relations and the tabs. Editors run as child commands while the panels are hidden. An editor
 * that leads to another screen sets `result`, which ends the click loop and tells FollowResult
 * which link to raise. The header and the resume timer work beside the loop, so they can act while
 * it waits.
 */
#include "player/profile/ShowProfileCommand.h"

#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/wardrobe/cards/ApparelProfileCommand.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/SteadyTime.h"
#include "engine/draw/Texture.h"
#include "menu/header/HeaderEntry.h"
#include "net/api/account/CustomImagesAllowedRequest.h"
#include "net/api/players/GetPlayerInfoRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "play/hud/ScreensInFront.h"
#include "player/profile/ProfileRelations.h"
#include "player/profile/ProfileTabs.h"
#include "player/profile/UpdateProfileImageCommand.h"
#include "services/EventLogic.h"
#include "shop/StoreDeepLinks.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/equipment/inventory/LoadInventoryCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/equipment/sellback/SellBackCommand.h"
#include "social/FriendsLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEPointerCommand.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<ShowProfileCommand> ShowProfileCommand::Create(BaseCommand* parent, std::int32_t csUserId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->csUserId = csUserId;
  return command;
}
Ref<ShowProfileCommand> ShowProfileCommand::Create(BaseCommand* parent, const std::string& userId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userId = userId;
  return command;
}
Ref<ShowProfileCommand> ShowProfileCommand::Create(BaseCommand* parent, const std::shared_ptr<Player>& player,
                                                   Category category) {
  const auto command = TypedBaseCommand::Create(parent);
  command->player = player;
  command->category = category;
  return command;
}

// Compares the pointers, not the user ids: a separate Player object with the same id would count
// as somebody else. That is why LoadPlayerData hands out the current player's own object when the
// ids match.
bool ShowProfileCommand::IsOwn() const { return player == PlayerLogic::CurrentPlayer(); }

Routine ShowProfileCommand::RunInternal() {
  // A profile created from a Player skips this. The other two ways to create one give only an id,
  // which must be turned into a player first.
  if (!player) co_await LoadPlayerData();
  // Loading failed, so the command ends before it has made a header or a panel.
  if (!player) co_return;
  relations = gameObject->Add<ProfileRelations>();
  relations->Init(this, player, playerInfoData);
  // The header comes before the slow loading below, so its buttons already work while there is no
  // panel. OnBackButton allows for that.
  CreateHandle();
  if (IsOwn()) AskForCustomImages();
  co_await Call(LoadInventoryCommand::Create(this));  // item details show whether the viewer owns the item
  if (!IsOwn()) co_await relations->LoadCCInvitationStatus();
  SetPanel();
  co_await tabs->ShowFirst();
  // May set `result` if the category's editor leads to another screen. ClickLoop then returns at
  // once, without waiting for a click.
  co_await ShowCategory();
  CheckForFTE();
  // SetPanel locked the tabs. They stay so until the first tab and the starting category are done,
  // so that a click can't switch tabs in between.
  profilePanel->LockTabs(false);
  co_await ClickLoop();
  tabs->CloseApparel();
  if (followsResult) FollowResult();
  co_await profilePanel->OutAnimation();
}

// Raises nothing while `result` is None, which is how a profile ends after a click on back.
void ShowProfileCommand::FollowResult() const {
  if (result == CommandResult::ZazUraz) ApplicationEventManager::onDeepLink->Raise(std::make_shared<ZazUrazDeepLink>());
  if (result == CommandResult::CountryClub)
    ApplicationEventManager::onDeepLink->Raise(std::make_shared<CountryClubsDeepLink>());
}

Routine ShowProfileCommand::LoadPlayerData() {
  // A `userId` wins over a `csUserId`, and 0 means that none was given. The first request serves
  // to learn the `userId`, which the code below needs, and keeps the info for the relations.
  if (userId.empty() && csUserId != 0) {
    const auto card = New<GetPlayerInfoRequest>(csUserId);
    // A reply can arrive and still hold no player info. Both cases leave `player` null, which
    // makes RunInternal stop.
    if (!co_await Send(this, card, GetString("webrequest.playerdata")) || !card->response->playerInfoData) co_return;
    playerInfoData = card->response->playerInfoData;
    userId = playerInfoData->userId;
  }
  if (userId.empty()) {
    Log(LogLevel::Error, "Unable to load player data without userId or csUserId.");
    co_return;
  }
  // Reuses the shared object instead of asking the server, which also makes IsOwn true for a
  // profile opened by id.
  if (PlayerLogic::CurrentPlayer() && userId == PlayerLogic::CurrentPlayer()->userId) {
    player = PlayerLogic::CurrentPlayer();
    co_return;
  }
  const auto profile = New<GetProfileRequest>(userId);
  if (co_await Send(this, profile, GetString("webrequest.playerdata")))
    player = PlayerLogic::CreatePlayerFromProfile(*profile, false);
}

// Asks whether the player may upload pictures, without waiting for the reply.
void ShowProfileCommand::AskForCustomImages() {
  SendInBackground(this, New<CustomImagesAllowedRequest>(), {.showProgress = false, .showFailureMessage = false});
}

void ShowProfileCommand::CreateHandle() {
  const auto handle = HeaderCommand::TemplateCurrency();
  // The player's own profile has a fixed title by key. For others the title is empty and the line
  // below puts the username in the header.
  handle->Init(IsOwn() ? "Header.StatsEquipment" : "", HeaderMode::Sub, ColorLogic::ProfileHeader);
  if (!IsOwn()) handle->headerLine = StringTable::GetFormattedString("UsersProfile", player->username);
  handle->onBackButton.Add(this, &ShowProfileCommand::OnBackButton);
  handle->onHardCurrency.Add(this, [this] { StartRoutine(GetCredits()); });
  handle->onSoftCurrency.Add(this, [this] { StartRoutine(GetCoins()); });
  HeaderEntry::Show(this, handle);
}
// Turns the header's button into the same click as the Android back key, so ClickLoop has one way
// out for both. Before SetPanel has run there is no panel and the click is dropped.
void ShowProfileCommand::OnBackButton() {
  if (profilePanel) profilePanel->clicks->FakeClick(ApplicationEventManager::AndroidBackKeyObject());
}
Routine ShowProfileCommand::GetCredits() { return OpenPurchaseFlow(InAppSubPanel::Credits); }
Routine ShowProfileCommand::GetCoins() { return OpenPurchaseFlow(InAppSubPanel::Coins); }
Routine ShowProfileCommand::OpenPurchaseFlow(InAppSubPanel page) {
  // The header starts this routine outside ClickLoop, so a second tap could open a second purchase
  // flow. The exchange sets the flag and returns its old value: the first call gets false and goes
  // on, a call during the flow gets true and leaves.
  if (std::exchange(purchaseFlowUp, true)) co_return;
  co_await Call(PurchaseFlowCommand::CreateForBalances(this, page));
  purchaseFlowUp = false;
}

void ShowProfileCommand::SetPanel() {
  profilePanel = OwnPanel(this, CreateProfileStatsPanel());
  profilePanel->Init(player, ProfileRelations::ButtonFor(player->userId), FriendsLogic::IsPlayerBlocked(player->userId),
                     allowSellingEquipment);
  relations->ShowOn(profilePanel);
  tabs = gameObject->Add<ProfileTabs>();
  tabs->Init(this, profilePanel, player);
  tabs->allowAutoEquip = allowAutoEquip;
  // Undone by RunInternal once the first content is there.
  profilePanel->LockTabs(true);
  if (isCCRequest) profilePanel->HideCCRequest();
  // Started, not awaited: the countdown runs while ClickLoop waits for clicks.
  if (showResumeTimer && SessionLogic::IsMultiplayerGame()) StartRoutine(ResumeTimer());
  AvatarManager::HideMenuAvatar();
}
void ShowProfileCommand::ShowPanels(bool isShown) {
  // Kept in a field because OnResume calls UpdateParts as well, and must not wake the parts while
  // an editor still covers the profile.
  isReplaced = !isShown;
  profilePanel->Hide(isReplaced);
  UpdateParts();
}
void ShowProfileCommand::UpdateParts() {
  // Suspending or resuming can happen while the player is still loading, before SetPanel has made
  // the panel and the tabs.
  if (!profilePanel) return;
  // Both conditions are needed. If the command resumes while an editor is open, `isReplaced` is
  // still true and the parts remain suspended.
  if (IsRunning() && !isReplaced) {
    ResumeMany({tabs->apparelProfileCommand});
    CheckForFTE();
  } else {
    SuspendMany({tabs->apparelProfileCommand});
    EndFte();
  }
}
// Opens the editor that the caller asked for on top of the profile. With Category::None it does
// nothing.
Routine ShowProfileCommand::ShowCategory() {
  if (category == Category::Equipment) co_await EditEquipment();
  if (category == Category::Apparel) co_await EditApparel();
  if (category == Category::Avatar) co_await EditAvatar();
}

// Closes the profile when the live game behind it resumes.
Routine ShowProfileCommand::ResumeTimer() {
  const double seconds = ScreensInFront::SecondsForPage();
  const bool isOurTurn = SessionLogic::AmITheActiveSessionPlayer();
  // Fixes the end before the half second of waiting below, so the timer shows what is really left:
  // with 10 seconds for the page, the panel gets about 9.5.
  const SteadyTime end = SteadyNow() + TimeSpan::FromSeconds(seconds);
  co_await Seconds(0.5);
  profilePanel->ShowTimer(GetString(isOurTurn ? "multiplayer.autoresume.your" : "multiplayer.autoresume.opponent") +
                              GetString("multiplayer.autoresume"),
                          end - SteadyNow());
  co_await Until([end] { return SteadyNow() >= end; });
  co_await ScreensInFront::FinishOrder();
  Exit();
}

Routine ShowProfileCommand::ClickLoop() {
  const auto clicks = profilePanel->clicks;
  // Each click is handled to its end before the next is awaited. An editor that sets `result`
  // stops the loop here.
  while (result == CommandResult::None) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return;
    co_await HandleClick(clicked);
  }
}
Routine ShowProfileCommand::HandleClick(Ref<GameObject> clicked) {
  using Action = Routine (ShowProfileCommand::*)();
  // Keyed by the names of the button objects, so renaming a button in the panel without changing
  // this table sends its clicks to the relations and tabs instead.
  static const std::map<std::string, Action> actions{{"Button_Photo", &ShowProfileCommand::UploadProfilePhoto},
                                                     {"Button_Get_Credits", &ShowProfileCommand::GetCredits},
                                                     {"Button_Get_Coins", &ShowProfileCommand::GetCoins},
                                                     {"Button_Edit_Equipment", &ShowProfileCommand::EditEquipment},
                                                     {"Button_Edit_Apparel", &ShowProfileCommand::EditApparel},
                                                     {"Button_Edit_Avatar", &ShowProfileCommand::EditAvatar},
                                                     {"Button_Sell", &ShowProfileCommand::SellClubs}};
  if (const auto action = actions.find(clicked->name); action != actions.end()) {
    co_await (this->*action->second)();
  } else {
    // Both are offered the click, one after the other; nothing here tells which of them used it.
    co_await relations->HandleClick(clicked->name);
    co_await tabs->HandleClick(clicked);
  }
}

// Editors, shown instead of the profile

Routine ShowProfileCommand::EditEquipment() {
  ShowPanels(false);
  const auto editor = co_await Call(TopEquipmentCommand::Create(this));
  if (editor->result == TopEquipmentCommand::Result::ZazUraz) {
    // Returns with the panels still hidden, since ClickLoop ends now and the profile closes.
    result = CommandResult::ZazUraz;
    co_return;
  }
  // The equipment may have changed in the editor, so the inventory is fetched again before the
  // panels reappear.
  co_await tabs->GetPlayerInventory();
  ShowPanels(true);
}

Routine ShowProfileCommand::EditApparelAndAvatar(AvatarCustomizationCommand::StartUpView view) {
  using Result = EditAvatarAndApparelCommand::CommandResult;
  ShowPanels(false);
  EventLogic::LogApparelNavigationEvent("ProfileEditApparelButtonClick", "ToApparelInventory");
  const auto editor = co_await Call(EditAvatarAndApparelCommand::Create(this, view));
  // Done whatever the editor's result is, and only if the tabs have an apparel command at the
  // moment.
  if (tabs->apparelProfileCommand) tabs->apparelProfileCommand->UpdateEntries();
  if (editor->result == Result::ZazUraz) result = CommandResult::ZazUraz;
  if (editor->result == Result::CountryClub) result = CommandResult::CountryClub;
  if (result == CommandResult::None) ShowPanels(true);
}

Routine ShowProfileCommand::SellClubs() {
  ShowPanels(false);
  co_await Call(SellBackCommand::Create(this));
  ShowPanels(true);
}

Routine ShowProfileCommand::UploadProfilePhoto() {
  if (!PlayerLogic::CanUploadCustomPhoto()) {
    const char* why =
        PlayerLogic::CurrentPlayer()->isUserBannedFromCustomAvatar ? "ImageFilter.Banned" : "ImageFilter.MaxUpload";
    co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(), GetString(why)));
    co_return;
  }
  const auto upload = UpdateProfileImageCommand::Create(this);
  // Replaces the picture on the panel as soon as the upload has been accepted, without reloading
  // the profile.
  upload->OnUploadedTexture.Add(this, [this](Texture* picture) { profilePanel->ShowPicture(picture); });
  co_await Call(upload);
}

// Tutorial for the wardrobe

void ShowProfileCommand::CheckForFTE() {
  // UpdateParts calls this at each resume, so a pointer that is already up must not be created
  // twice. With a resume timer the profile may close by itself, and no tour starts.
  if (activeFteCommand || showResumeTimer || !FTELogic::ShowApparelFte()) return;
  if (SwingDeviceManager::IsDeviceMode() || SessionLogic::InGame() || !IsOwn()) return;
  activeFteCommand =
      FTEPointerCommand::Create(this, PointerTours::ApparelSelection(profilePanel->buttonEditApparel->gameObject));
  activeFteCommand->Run();
}

void ShowProfileCommand::EndFte() {
  if (!activeFteCommand) return;
  // Empties the field before destroying the command, so a later CheckForFTE can start the pointer
  // afresh.
  std::exchange(activeFteCommand, nullptr)->Destroy();
}
