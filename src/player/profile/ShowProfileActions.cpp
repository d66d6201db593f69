// What a profile leads to: friendship, blocking and clubs with others.
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Text.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "net/api/clubs/GetCountryClubInviteList.h"
#include "net/api/clubs/JoinCountryClubRequest.h"
#include "net/api/clubs/SendCountryClubInviteRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "player/profile/ProfileStatsPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLoaderCommand.h"
#include "social/blocking/BlockPlayerCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using FriendButton = ProfileStatsPanel::FriendButton;
using StringTable::GetFormattedString;
using StringTable::GetString;

// The add button has two meanings. While the decline button is visible, a request from this player
// is waiting and pressing add accepts it; otherwise a new request is sent.
Routine ShowProfileCommand::AddFriend() {
  return RunRemoveConfirmationPanel(profilePanel->OffersToDecline() ? FriendAction::Accept : FriendAction::Send);
}

// Sending and accepting happen at once and are told of; what ends something is asked first.
Routine ShowProfileCommand::RunRemoveConfirmationPanel(FriendAction action) {
  using ButtonType = FriendRequestConfirmatonPanel::ButtonType;
  // Indexed by the action's number, so the entries must keep the order of FriendAction: Remove,
  // Send, Decline, Accept. The two tables in RequestFriend depend on the same order.
  static constexpr ButtonType types[] = {ButtonType::Remove, ButtonType::Sent, ButtonType::Decline, ButtonType::Accept};
  const bool isQuestion = action == FriendAction::Remove || action == FriendAction::Decline;
  // For sending and accepting the request comes first, and a failure ends here, so the panel never
  // reports something that didn't happen.
  if (!isQuestion && !co_await RequestFriend(action)) co_return;
  confirmationPanel = OwnPanel(this, CreateFriendRequestConfirmatonPanel());
  confirmationPanel->Init(playerInfoData, *player, types[int(action)]);
  const auto clicks = confirmationPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Only these two buttons agree. The back key or any other button closes the panel without a
  // request.
  const bool isAgreed =
      clicked == confirmationPanel->removeButton->gameObject || clicked == confirmationPanel->declineButton->gameObject;
  if (isAgreed) co_await RequestFriend(action);
  // The panel stays up while the request runs. The member is emptied before Destroy, so it never
  // points to a destroyed panel.
  std::exchange(confirmationPanel, nullptr)->Destroy();
}

// Carries out one action and moves the buttons on to the state that follows it. On failure it
// returns false and leaves them unchanged.
RoutineOf<bool> ShowProfileCommand::RequestFriend(FriendAction action) {
  using DataType = FriendsLoaderCommand::DataType;
  static constexpr DataType operations[] = {DataType::RemoveFriend, DataType::AddFriend, DataType::DeclineFriend,
                                            DataType::AcceptFriend};
  // The state after each action: removing or declining makes the player a stranger who can be
  // added, accepting makes a friend who can be removed, and sending leaves nothing to press until
  // there is an answer.
  static constexpr FriendButton next[] = {FriendButton::Add, FriendButton::None, FriendButton::Add,
                                          FriendButton::Remove};
  const auto loader = co_await Call(FriendsLoaderCommand::Create(this, operations[int(action)], userId));
  if (!loader->SeemsToHaveSucceeded()) co_return false;
  profilePanel->EnableFriendButton(next[int(action)]);
  // EnableFriendButton doesn't set the block buttons for Add, so they are brought up to date here
  // from the remembered flag.
  if (next[int(action)] == FriendButton::Add) profilePanel->EnableBlockButtons(isPlayerBlocked);
  co_return true;
}

Routine ShowProfileCommand::BlockUser() {
  const auto command = co_await Call(BlockPlayerCommand::CreateBlock(this, csUserId, userId, player->username));
  // Any other result, whatever the cause, leaves both the flag and the buttons alone.
  if (command->result != BlockPlayerCommand::CommandResult::Success) co_return;
  // Remembered beyond this call because RequestFriend reads it when the player becomes a stranger
  // again.
  isPlayerBlocked = true;
  profilePanel->EnableBlockButtons(true);
}
Routine ShowProfileCommand::UnblockUser() {
  const auto command = co_await Call(BlockPlayerCommand::CreateUnblock(this, csUserId, userId, player->username));
  if (command->result != BlockPlayerCommand::CommandResult::Success) co_return;
  isPlayerBlocked = false;
  profilePanel->EnableBlockButtons(false);
}

// Asked only where the answer can show: the viewer may invite, and the player is in no club.
Routine ShowProfileCommand::LoadCCInvitationStatus() {
  const bool canInvite = PlayerLogic::InCountryClub() && SessionLogic::HasClubPermissions("Invite");
  if (!canInvite || player->csCountryClubId > 0) co_return;
  const auto request = New<GetCountryClubInviteList>();
  // Runs without a progress display. After a failure isPlayerInvitedToCC keeps its earlier value.
  if (!co_await Send(this, request, {.showProgress = false})) co_return;
  // An entry for this player counts only if it carries an invitation id; one with an empty id is
  // treated as not invited.
  isPlayerInvitedToCC = std::ranges::any_of(*request->response, [this](const CCInvitee& invitee) {
    return invitee.userId == userId && !invitee.invitationId.empty();
  });
}
Routine ShowProfileCommand::CCInviteUser() {
  const auto request = New<SendCountryClubInviteRequest>(ToText(csUserId));
  // The general failure message is switched off because the dialog below gives the server's reason
  // in its own words; otherwise two messages would appear.
  if (!co_await Send(this, request, {.message = GetString("FriendsCCInviteSent"), .showFailureMessage = false})) {
    co_await Tell(GetString("CC.confirm.senterrortitle"),
                  GetFormattedString("CC.confirm.senterror", ToUpper(request->apiErrorMessage)));
    co_return;
  }
  isPlayerInvitedToCC = true;
  // Disables the button before the dialog opens, so the player can't be invited a second time from
  // here.
  profilePanel->HideCCInviteButtons(true);
  const std::string club = ToUpper(PlayerLogic::CurrentPlayer()->countryClub);
  co_await Tell(GetString("CC.confirm.senttitle"),
                GetFormattedString("CC.confirm.sent", club, ToUpper(player->username)));
}
// Works like CCInviteUser, with the failure told by a dialog of its own, but names the player's
// club and not the player.
Routine ShowProfileCommand::CCRequestUser() {
  const auto request = New<JoinCountryClubRequest>(player->csCountryClubId);
  if (!co_await Send(this, request,
                     {.message = GetString("webrequest.requestMembershipClub"), .showFailureMessage = false})) {
    co_await Tell(GetString("CC.confirm.requesterrortitle"),
                  GetFormattedString("CC.confirm.requesterror", ToUpper(request->apiErrorMessage)));
    co_return;
  }
  // Comes before the dialog, so the button is already gone when the viewer returns to the profile.
  profilePanel->HideCCRequest();
  co_await Tell(GetString("CC.confirm.requestsenttitle"), GetString("CC.confirm.requestsent"));
}
Routine ShowProfileCommand::CCGiftUser() {
  // The fields are filled in before Call starts the command. The recipient is passed as name, id
  // and picture, taken from the player at this moment.
  const auto gifting = MPGiftingCommand::Create(this);
  gifting->mode = MPGiftingCommand::DisplayMode::IndividualPass;
  gifting->player = {player->username, player->userId, player->DisplayImageUrl()};
  gifting->showError = true;
  co_await Call(gifting);
}

// Both texts are taken by value, so the coroutine owns them for as long as the dialog is open.
// Callers that await it go on only after the dialog has ended.
Routine ShowProfileCommand::Tell(std::string title, std::string message) {
  const auto dialog =
      ConfirmDialogCommand::Create(this, title, message, ToUpper(ZuzuStrings::panelCloseButtonText()), "");
  dialog->displayType = DialogDisplayType::CC;
  co_await Call(dialog);
}
