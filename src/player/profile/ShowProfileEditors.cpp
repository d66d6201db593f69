// Where a profile hands the screen to another feature, and takes it back.
#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "avatar/wardrobe/cards/ApparelProfileCommand.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "engine/draw/Texture.h"
#include "net/api/catalogue/GetItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "player/profile/ProfileStatsPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "player/profile/UpdateProfileImageCommand.h"
#include "services/EventLogic.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/equipment/sellback/SellBackCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/card/TopShopDetailCardCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEPointerCommand.h"
#include "ui/ClickListener.h"

using StringTable::GetString;

Routine ShowProfileCommand::EditEquipment() {
  // The editor takes the whole screen, and hiding the panels also suspends the apparel and removes
  // the tutorial pointer.
  ShowPanels(false);
  const auto editor = co_await Call(TopEquipmentCommand::Create(this));
  if (editor->result == TopEquipmentCommand::Result::ZazUraz) {
    result = CommandResult::ZazUraz;
    co_return;
  }
  co_await GetPlayerInventory();
  ShowPanels(true);
}

Routine ShowProfileCommand::EditApparelAndAvatar(AvatarCustomizationCommand::StartUpView view) {
  using Result = EditAvatarAndApparelCommand::CommandResult;
  ShowPanels(false);
  EventLogic::LogApparelNavigationEvent("ProfileEditApparelButtonClick", "ToApparelInventory");
  const auto editor = co_await Call(EditAvatarAndApparelCommand::Create(this, view));
  if (apparelProfileCommand) apparelProfileCommand->UpdateEntries();
  if (editor->result == Result::ZazUraz) result = CommandResult::ZazUraz;
  if (editor->result == Result::CountryClub) result = CommandResult::CountryClub;
  // Looks at the command's own `result`, which the two lines above may have set. The panels come
  // back only if the profile goes on.
  if (result == CommandResult::None) ShowPanels(true);
}

Routine ShowProfileCommand::SellClubs() {
  ShowPanels(false);
  co_await Call(SellBackCommand::Create(this));
  ShowPanels(true);
}

Routine ShowProfileCommand::UploadProfilePhoto() {
  // The check comes before the picture is chosen, so nobody picks one that can't be uploaded. The
  // message names the ban if there is one, and otherwise the limit on uploads.
  if (!PlayerLogic::CanUploadCustomPhoto()) {
    const char* why =
        PlayerLogic::CurrentPlayer()->isUserBannedFromCustomAvatar ? "ImageFilter.Banned" : "ImageFilter.MaxUpload";
    co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(), GetString(why)));
    co_return;
  }
  const auto upload = UpdateProfileImageCommand::Create(this);
  upload->OnUploadedTexture.Add(this, [this](Texture* picture) { profilePanel->ShowPicture(picture); });
  co_await Call(upload);
}

// The page of something in the bag

Routine ShowProfileCommand::LoadProfileStatsEquipment(Ref<GameObject> clicked) {
  // The click can land on a part inside the entry, so the item is looked up through the parents of
  // the clicked object.
  const auto item = clicked->FindInParents<EquipmentProfileEntry>()->zazUrazItem;
  // The content stays hidden during both the request and the card. It is shown again at the end
  // even if no details came.
  profilePanel->ShowContent(false);
  LogViewSpec();
  // Null means that the request failed, and then no card opens.
  if (const auto details = co_await FetchDetails(item)) {
    const auto card = TopShopDetailCardCommand::CreateFromGivenWrapper(this, details, allowAutoEquip, false);
    card->shopData->showRecommendation = false;
    co_await Call(card);
  }
  profilePanel->ShowContent(true);
}

// Gives the details of an item, either wrapped on the spot or fetched from the server. Null if the
// fetch fails.
RoutineOf<std::shared_ptr<ItemWrapper>> ShowProfileCommand::FetchDetails(std::shared_ptr<const Item> item) {
  const bool isBall = item->itemType == ItemType::Ball;
  const bool isBorrowed = GameLogic::IsInSetOfTheWeekGame();
  // What the item already holds is enough for, say, a driver outside a Set of the Week game.
  // Balls, wedges and everything in such a game need the request below.
  if (!isBall && !isBorrowed && item->itemCategory != ItemCategory::Wedges) {
    const auto wrapper = std::make_shared<ItemWrapper>();
    // Copies the item, because the wrapper wants one that can be changed and `item` is const.
    wrapper->item = std::make_shared<Item>(*item);
    co_return wrapper;
  }
  // Balls are asked for by their id as text, everything else by `gameObjectId`.
  const auto request = New<GetItemRequest>(isBall ? ToText(item->id) : item->gameObjectId);
  // True for a ball in any game and for a wedge outside a Set of the Week game; false for all
  // other items of that game, wedges included.
  request->returnParent = isBall || !isBorrowed;  // balls are sold by the sleeve, wedges by the set
  co_return co_await Send(this, request, GetString("GettingItem")) ? request->response : nullptr;
}

// Records from where the details were opened. Outside a game only the owner of the profile
// matters; in a game the place also depends on the kind of game.
void ShowProfileCommand::LogViewSpec() const {
  if (!SessionLogic::InGame())
    return EventLogic::LogTopShopNavigationEvent("ViewSpecClicked", IsOwn() ? "Profile" : "FriendProfile");
  const bool isMultiplayer = GameLogic::IsMultiplayer();
  // Stays for the player's own profile, and for anyone's in a game that isn't multiplayer.
  const char* place = "InGameProfile";
  if (isMultiplayer && !IsOwn()) {
    const auto opponent = GameLogic::FindRemoteSession();
    place = opponent && opponent->player->userId == userId ? "InGameOpponentProfile" : "InGameFriendProfile";
  }
  EventLogic::LogTopShopNavigationEvent(
      "ViewSpecClicked", place, {},
      {{"IsMultiplayerGame", ToText(isMultiplayer)}, {"ViewingLocalPlayer", ToText(IsOwn())}});
}

// The tutorial's step that points at the wardrobe

void ShowProfileCommand::CheckForFTE() {
  if (activeFteCommand || showResumeTimer || !FTELogic::ShowApparelFte()) return;
  // The tour points at the button that edits apparel, so it is limited to the player's own profile
  // outside a game and outside device mode.
  if (SwingDeviceManager::IsDeviceMode() || SessionLogic::InGame() || !IsOwn()) return;
  activeFteCommand =
      FTEPointerCommand::Create(this, PointerTours::ApparelSelection(profilePanel->buttonEditApparel->gameObject));
  activeFteCommand->Run();
}

void ShowProfileCommand::EndFte() {
  if (!activeFteCommand) return;
  std::exchange(activeFteCommand, nullptr)->Destroy();
}
