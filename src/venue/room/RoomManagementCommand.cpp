/*
 * Shows the players of a private room in a panel and carries out the host's choice to remove or
 * invite someone. RunInternal creates and fills the panel, then handles one click at a time,
 * telling buttons apart by their objects' names. A removal goes through a confirmation view and
 * KickPlayer; an invitation hides the panel, lets the host choose friends and ends the command.
 * Both requests pass the events in their replies to RavorerRequestHandler, and OnExit logs the ids
 * collected on the way.
 */
#include "venue/room/RoomManagementCommand.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/Template.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/api/multiplayer/KickPlayerRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/EventLogic.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "state/player/Player.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/entry/VelMoraGameSelectCommand.h"

// Ties an entry's button to its player: for the user id "42" the button is named "remove_42", and
// RunInternal cuts off these seven characters to get "42" back.
static constexpr std::string_view removes = "remove_";

class RoomManagementEntry final : public TemplateParts {
 public:
  void Init(const Player& player) {
    userId = player.userId;
    removeButton->gameObject->name = std::string(removes) + userId;
    playerName->SetText(player.username);
    ImageLoader::Load(this, player.imageUrl, playerIcon, ImageLoader::SetActive);
    ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), flagIcon);
  }
  std::string userId;
  Part<Button> removeButton{this, "removeButton"};

 private:
  Part<Label> playerName{this, "playerName"};
  Part<TextureWidget> playerIcon{this, "playerIcon"}, flagIcon{this, "flagIcon"};
};

class RoomManagementPanel final : public BasePanel {
 public:
  // Players who aren't actors in the active game get no entry, though `players` keeps them.
  // `nobody` is shown only if no entry was made.
  void Init(const std::vector<std::shared_ptr<Player>>& all) {
    players = all;
    for (const auto& player : players) {
      if (!RavorerLogic::FindActorByUserId(ClientSession::Instance().activeRavorerGame.get(), player->userId)) continue;
      playerEntries.push_back(Instantiate(entryPrefab, grid));
      playerEntries.back()->Init(*player);
    }
    nobody->SetActive(playerEntries.empty());
  }
  // Call after Init, since only the entries that exist at that moment are attached.
  Ref<ClickListener> CreateClickListener() const {
    auto clicks = ListenTo(buttonClose, buttonInvite, buttonRemoveBack, buttonRemoveConfirm);
    for (const auto& entry : playerEntries) clicks->Attach(entry->removeButton->gameObject);
    return clicks;
  }
  // The entry stays in the list, but its button no longer offers to remove the player a second
  // time.
  void DisableEntry(const std::string& userId) {
    for (const auto& entry : playerEntries) {
      if (entry->userId == userId) entry->removeButton->SetEnabled(false);
    }
  }
  // An unknown id leaves the list on screen. The name is set before the view is switched.
  void SetConfirmDialog(const std::string& userId) {
    const auto player = std::ranges::find(players, userId, [](const auto& each) { return each->userId; });
    if (player == players.end()) return;
    playerName->SetText((*player)->username);
    ImageLoader::Load(this, (*player)->imageUrl, playerIcon, ImageLoader::SetActive);
    ShowConfirm(true);
  }
  void CloseConfirm() { ShowConfirm(false); }

 private:
  // Keeps exactly one of the two views active.
  void ShowConfirm(bool isShown) {
    confirmView->SetActive(isShown);
    listView->SetActive(!isShown);
  }
  Part<Button> buttonClose{this, "buttonClose"}, buttonInvite{this, "buttonInvite"};
  Part<Button> buttonRemoveBack{this, "buttonRemoveBack"}, buttonRemoveConfirm{this, "buttonRemoveConfirm"};
  Part<GameObject> grid{this, "grid"}, listView{this, "listView"}, confirmView{this, "confirmView"};
  Part<GameObject> nobody{this, "nobody"};
  Part<RoomManagementEntry> entryPrefab{this, "entryPrefab"};
  Part<Label> playerName{this, "removedName"};
  Part<TextureWidget> playerIcon{this, "removedIcon"};
  std::vector<std::shared_ptr<Player>> players;
  std::vector<Ref<RoomManagementEntry>> playerEntries;
};
PANEL(CreateRoomManagementPanel, RoomManagementPanel, "ManageRoomPanel", FixedSize)

Ref<RoomManagementCommand> RoomManagementCommand::Create(BaseCommand* parent,
                                                         const std::vector<std::shared_ptr<Player>>& players) {
  const auto command = TypedBaseCommand::Create(parent);
  command->players = players;
  return command;
}

Routine RoomManagementCommand::RunInternal() {
  panel = OwnPanel(this, CreateRoomManagementPanel());
  panel->Init(players);
  const auto clicks = panel->CreateClickListener();
  // The selection outlives a single click, because the id chosen in the list is needed when a
  // later click confirms it.
  for (std::string selectedPlayer;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "FrontButtonClose" || clicked == "AndroidBackButton" || clicked == "ConfirmButtonCancel") co_return;
    if (clicked == "ButtonInviteChoice" && co_await ChooseFriends()) co_return;
    // The exchange empties the selection, so one choice is used for one removal.
    if (clicked == "ConfirmButtonRemove") RemovePlayer(std::exchange(selectedPlayer, ""));
    if (clicked == "ButtonGoBack") panel->CloseConfirm();
    if (!clicked.starts_with(removes)) continue;
    selectedPlayer = clicked.substr(removes.size());
    panel->SetConfirmDialog(selectedPlayer);
  }
}

void RoomManagementCommand::RemovePlayer(const std::string& userId) {
  panel->DisableEntry(userId);
  panel->CloseConfirm();
  // Looked up now and not when the list was built, because the player may have left since; then
  // nothing is sent or logged.
  const auto actor = RavorerLogic::FindActorByUserId(ClientSession::Instance().activeRavorerGame.get(), userId);
  if (!actor) return;
  playersRemoved.push_back(userId);
  Parent()->StartRoutine(KickPlayer(Ref<BaseCommand>(Parent()), actor->actorNum));  // continues if this panel closes
}
// The host only gets the room's events about this in the reply.
Routine RoomManagementCommand::KickPlayer(Ref<BaseCommand> flow, std::int32_t actorNum) {
  const auto request = New<KickPlayerRequest>();
  request->actorNr = actorNum;
  // A failed request ends here, so no events are dispatched.
  if (!co_await Send(flow, request, StringTable::GetString("webrequest.kickingPlayer"))) co_return;
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
}

// Returns true whether or not anybody was invited, so RunInternal ends and the panel hidden here
// needn't be shown again.
RoutineOf<bool> RoomManagementCommand::ChooseFriends() {
  panel->Hide(true);
  const auto friends = co_await Call(VelMoraRoomInviteCommand::Create(this));
  if (friends->result == VelMoraRoomInviteCommand::Result::Invite && !friends->opponentList.empty()) {
    co_await SendInvites(friends->opponentList);
  }
  co_return true;
}
// Takes its own copy of the ids, which it still needs after the wait for the reply. They are added
// to playersAdded before sending, so the log on exit lists the invitations that were tried.
Routine RoomManagementCommand::SendInvites(std::vector<std::string> userIds) {
  playersAdded.insert(playersAdded.end(), userIds.begin(), userIds.end());
  const auto request = New<InviteRequest>();
  request->actors = userIds;
  request->reserveSlot = true;
  request->msg = StringHelper::EncodeUrl("{" + VelMoraLogic::Session()->gameSettings.dataName + "}");
  // The usual failure message is switched off, because the text below replaces it.
  const SendOptions options{.message = StringTable::GetString("FriendsCCInvitesSent"), .showFailureMessage = false};
  if (!co_await Send(this, request, options)) {
    EquipmentSavedPanel::ShowText(StringTable::GetString("Venue.NotInvited"));
    co_return;
  }
  // Listeners get the ids before the reply's events are dispatched.
  OnInvitationSent->Raise(userIds);
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
}

void RoomManagementCommand::OnExit() {
  // An empty list logs nothing. The ids "7" and "9" are logged as "7,9," with a count of 2.
  const auto log = [](const char* name, const std::vector<std::string>& userIds) {
    if (userIds.empty()) return;
    std::string ids;
    for (const std::string& userId : userIds) ids += userId + ",";
    EventLogic::LogVelMoraEvent(name, "VelmoraPrivateRoomManagement", int(userIds.size()), {{"InviteIDs", ids}});
  };
  log("VelmoraPrivateInGameRemoveFriend", playersRemoved);
  log("VelmoraPrivateInGameAddFriend", playersAdded);
}
