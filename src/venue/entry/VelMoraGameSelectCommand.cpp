/*
 * Leads the player from the venue's entrance to a finished choice of room. The entrance loops over
 * clicks and runs each further step as a child command: the room choice, which may in turn run the
 * friend picker, the guide, or the leaderboard. Choices travel upwards through public fields of
 * the children, and the entrance copies them into `gameSettings` before it reports success.
 * Results start at a value that means no choice, so a step that is left early needs no code to say
 * so.
 */
#include "venue/entry/VelMoraGameSelectCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/NavbarPanel.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "social/invitations/InviteFriendsCommand.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/MessagePopupCommand.h"
#include "ui/look/ColorLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/entry/VelMoraEntryPanels.h"
#include "venue/play/EntryFee.h"

using StringTable::GetString;

static void LogStep(const std::string& name) { EventLogic::LogVelMoraEvent(name, "VelmoraGameFlow"); }

// Gives a step its own header, whose back button ends the step
static void ShowStepInHeader(BaseCommand* step, const std::string& title) {
  const auto handle = HeaderCommand::TemplateNoPlayerData();
  handle->Init(title, HeaderMode::Sub, ColorLogic::JexGreen);
  // Ending the step this way leaves its result untouched, so a room choice that is left here still
  // reads as `Cancel`.
  handle->onBackButton.Add(step, [step] { step->Exit(); });
  HeaderEntry::Show(step, handle);
}
// The back button on a panel and the device's back key arrive under different names but mean the
// same.
static bool AsksBack(const std::string& name) { return name == "ButtonBack" || name == "AndroidBackButton"; }

// ---- The entrance

Routine VelMoraGameSelectCommand::RunInternal() {
  // Kept in a member because the room and friend steps hold it weakly: this command has to outlive
  // them as its owner.
  navPanel = OwnPanel(this, CreateNavbarPanel());
  selectionPanel = OwnPanel(this, CreateVelMoraSelectPanel());
  selectionPanel->Init();
  if (FTELogic::ShowVelmoraMode()) co_await RunGuide();
  // Created after the guide, so presses made during the guide can't wait here and count as menu
  // clicks.
  const auto clicks = selectionPanel->CreateClickListener();
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (AsksBack(clicked)) co_return;
    // If no room is chosen, the loop goes on and the player is back at the entrance.
    if (clicked == "VelMoraMode1_Button" && co_await ChooseRoom()) break;
    if (clicked == "VelMora_Leaderboard_Button") co_await ShowLeaderboard();
    if (clicked == "Info_Button") LogStep("VelmoraClickInfo");
    if (clicked == "Info_Button" || clicked == "Close_Info_Button") selectionPanel->ShowInfo(clicked == "Info_Button");
  }
  result = Result::PlayVelMora;
}

Routine VelMoraGameSelectCommand::RunGuide() {
  selectionPanel->SetForFTE(true);
  co_await Call(FTEVelMoraCommand::Create(this));
  selectionPanel->SetForFTE(false);
  // Comes after the guide has run. It has no parent and isn't awaited, so the entrance goes on at
  // once.
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::VelmoraMode)->RunAndDestroy();
}

RoutineOf<bool> VelMoraGameSelectCommand::ChooseRoom() {
  // The fee has to be covered first, so a player who can't or won't do that doesn't see the rooms.
  if (!co_await EntryFee::Cover(Ref<BaseCommand>(this))) co_return false;
  const Covered below{selectionPanel};
  const auto room = co_await Call(VelMoraSelectRoomCommand::Create(this, navPanel));
  if (room->result != VelMoraSelectRoomCommand::Result::RoomSelected) co_return false;
  selectionPanel->FadeButtonsOut();  // The panel stays until the range loads.
  // Written once a room is certain, so cancelling leaves the earlier settings alone. For an open
  // room the list of friends is empty.
  gameSettings.gameMode = VelmoraMode::VelMora;
  gameSettings.roomType = room->roomType;
  gameSettings.inviteList = room->opponentList;
  LogStep("VelmoraClickPlay");
  co_return true;
}

Routine VelMoraGameSelectCommand::ShowLeaderboard() {
  LogStep("VelmoraClickLeaderboard");
  selectionPanel->Activate(false);
  co_await Call(VelmoraLeaderboardCommand::Create(this));
  // Runs however the leaderboard ended, also when its request failed and nothing was shown.
  // Otherwise the entrance would stay hidden.
  selectionPanel->Activate(true);
}

// ---- The room

Ref<VelMoraSelectRoomCommand> VelMoraSelectRoomCommand::Create(BaseCommand* parent, NavbarPanel* navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}
Routine VelMoraSelectRoomCommand::RunInternal() {
  ShowStepInHeader(this, "PlayMenu.Velmora");
  const auto panel = OwnPanel(this, CreateVelMoraSelectRoomPanel());
  if (!MobileConfigRepository::Vars().velMoraDriveRange.privateRoomEnabled) panel->DisablePrivateRoom();
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (AsksBack(clicked)) co_return;
    if (clicked == "Button_JoinOpen_Game") {
      LogStep("VelmoraClickOpenGame");
      roomType = RoomType::Open;
      break;
    }
    // Presses with other names are ignored, and the panel keeps waiting.
    if (clicked != "Button_JoinPrivate_Game") continue;
    LogStep("VelmoraClickCreatePrivateGame");
    // Lasts for this pass of the loop, so the rooms are uncovered again if the player returns
    // without inviting.
    const Covered below{panel};
    const auto friends = co_await Call(VelMoraRoomInviteCommand::Create(this, navPanel));
    // Leaving the friend picker leads back to the rooms, not out of this step.
    if (friends->result != VelMoraRoomInviteCommand::Result::Invite) continue;
    opponentList = friends->opponentList;
    roomType = RoomType::Private;
    std::string ids;
    // Every id gets a comma, the last one too: "a" and "b" give "a,b,".
    for (const std::string& userId : opponentList) ids += userId + ",";
    EventLogic::LogVelMoraEvent("VelmoraPrivateAddFriends", "VelmoraPrivateRoomCreationFlow", int(opponentList.size()),
                                {{"InviteIDs", ids}});
    break;
  }
  result = Result::RoomSelected;
}

Routine VelMoraSelectBayCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateVelMoraSelectBayPanel());
  const auto clicks = panel->CreateClickListener();
  constexpr std::string_view button = "Button_Bay";
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (AsksBack(clicked)) co_return;
    if (!clicked.starts_with(button)) continue;
    // The last character is the number of the bay: for "Button_Bay3", '3' - '0' is 3. Button names
    // must therefore end in a single digit that is a value of `Bay`.
    result = VelMoraGameSettings::Bay(clicked.back() - '0');
    co_return;
  }
}

// ---- Friends

Ref<VelMoraRoomInviteCommand> VelMoraRoomInviteCommand::Create(BaseCommand* parent, NavbarPanel* navPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->navPanel = navPanel;
  return command;
}
Routine VelMoraRoomInviteCommand::RunInternal() {
  const Covered below{navPanel};
  const auto picker = InviteFriendsCommand::Create(this);
  // The player can't pick more friends than the room has open slots.
  picker->maxCount = VelMoraLogic::GetNumberOfOpenSlots();
  // Captures a plain pointer on purpose: a `Ref` stored in the picker's own event would make the
  // picker keep itself alive. The pointer is good here because the picker raises the event itself.
  picker->OnInvitePressed.Add(this, [this, picker = &*picker] {
    for (const auto& chosen : picker->selectedFriends) opponentList.push_back(chosen->userId);
    // Without this press the result stays `None`, not `Cancel`, so callers should compare with
    // `Invite`.
    result = Result::Invite;
    picker->Exit();
  });
  co_await picker->RunAndWait();
  // Comes after the wait, when the handler has already copied the user ids out of the picker.
  picker->Destroy();
}

// ---- The guide, and the leaderboard

Routine FTEVelMoraCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateFTEVelMoraPanel());
  const auto clicks = panel->CreateClickListener();
  do {
    co_await clicks;
    // Drops presses that piled up, so a double tap moves the guide on by one step. The first wait
    // belongs to the step already on screen, which is why the test comes last.
    clicks->PopAll();
  } while (panel->NextStep());
}

Routine VelmoraLeaderboardCommand::RunInternal() {
  const auto request = New<GetCoinsLeaderboardRequest>();
  // The same request type serves more than one leaderboard, and this flag picks the venue's.
  request->velMoraLeaderboard = true;
  const SendOptions options{.message = GetString("webrequest.gettingLeaderboards"),
                            .allowCancel = CancelFlags::AfterError};
  // On failure the command ends before a panel or header exists, and the entrance returns.
  if (!co_await Send(this, request, options)) co_return;
  const auto panel = OwnPanel(this, CreateVelmoraLeaderboardPanel());
  panel->Init(*request->response);
  ShowStepInHeader(this, "Venue.Leaderboard");
  // Keeps the panel open until the header's back button calls `Exit`.
  co_await Wait();
}

Routine VelmoraLeaderboardCommand::ShowPlayGameMessage() {
  using StringTable::GetExpandedString;
  co_await Call(
      MessagePopupCommand::Create(this, OneButtonPopup(GetExpandedString("SoftCurrency.Leaderboard.NotAvailable"),
                                                       GetExpandedString("SoftCurrency.Leaderboard.PlayGamesToJoin"),
                                                       {GetExpandedString("Ok"), [] { return false; }})));
  // Closes the leaderboard as well, once the message has been dismissed.
  Exit();
}
