/*
 * Carries out the social buttons of another player's profile. Init comes first and supplies the
 * profile command and the player; ShowOn then supplies the panel whose buttons the actions update.
 * HandleClick looks up a button's name and runs the matching action to its end. Friend actions
 * share one path: RunRemoveConfirmationPanel decides when to ask, and RequestFriend sends the
 * request and switches the button. The club invitation state is kept in `isPlayerInvitedToCC`, so
 * LoadCCInvitationStatus has to finish before ShowOn if the panel is to reflect it.
 */
#include "player/profile/ProfileRelations.h"

#include "clubs/joining/Membership.h"
#include "clubs/tools/ClubDialogs.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "net/api/clubs/GetCountryClubInviteList.h"
#include "net/api/clubs/JoinCountryClubRequest.h"
#include "net/api/clubs/SendCountryClubInviteRequest.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLoaderCommand.h"
#include "social/FriendsLogic.h"
#include "social/blocking/BlockPlayerCommand.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

using StringTable::GetFormattedString;
using StringTable::GetString;

ProfileRelations::FriendButton ProfileRelations::ButtonFor(const std::string& userId) {
  // Friendship is tested first, so it wins if both hold. A player who is neither gets None, not
  // Add.
  return FriendsLogic::IsFriend(userId)          ? FriendButton::Remove
         : FriendsLogic::IsPendingFriend(userId) ? FriendButton::Decline
                                                 : FriendButton::None;
}

void ProfileRelations::Init(BaseCommand* ofProfile, const std::shared_ptr<Player>& shown,
                            const std::optional<PlayerInfoData>& card) {
  profile = ofProfile;
  player = shown;
  playerInfoData = card;
}
void ProfileRelations::ShowOn(ProfileStatsPanel* panel) {
  profilePanel = panel;
  panel->HideCCInviteButtons(isPlayerInvitedToCC);
}

Routine ProfileRelations::HandleClick(std::string button) {
  using Action = Routine (ProfileRelations::*)();
  // Pointers to private methods; a further button needs its name here and a Routine without
  // parameters.
  static const std::map<std::string, Action> actions{{"Button_Friend_Add", &ProfileRelations::AddFriend},
                                                     {"Button_Friend_Remove", &ProfileRelations::RemoveFriend},
                                                     {"Button_Friend_Decline", &ProfileRelations::DeclineFriend},
                                                     {"Button_Friend_Block", &ProfileRelations::BlockUser},
                                                     {"Button_Friend_UnBlock", &ProfileRelations::UnblockUser},
                                                     {"Button_CC_Invite", &ProfileRelations::CCInviteUser},
                                                     {"Button_CC_Request", &ProfileRelations::CCRequestUser},
                                                     {"Button_Gift_Member", &ProfileRelations::CCGiftUser}};
  if (const auto action = actions.find(button); action != actions.end()) co_await (this->*action->second)();
}

Routine ProfileRelations::AddFriend() {
  // One button serves two cases: while the panel offers to decline, adding means accepting the
  // waiting request.
  return RunRemoveConfirmationPanel(profilePanel->OffersToDecline() ? FriendAction::Accept : FriendAction::Send);
}

// Sending and accepting happen at once, followed by a message. Removing and declining ask for confirmation first.
Routine ProfileRelations::RunRemoveConfirmationPanel(FriendAction action) {
  using ButtonType = FriendRequestConfirmatonPanel::ButtonType;
  // Indexed by FriendAction, like the two arrays in RequestFriend, so their order must follow the
  // enum: Remove, Send, Decline, Accept.
  static constexpr ButtonType types[] = {ButtonType::Remove, ButtonType::Sent, ButtonType::Decline, ButtonType::Accept};
  const bool isQuestion = action == FriendAction::Remove || action == FriendAction::Decline;
  // If a request sent at once fails, no panel opens.
  if (!isQuestion && !co_await RequestFriend(action)) co_return;
  confirmationPanel = OwnPanel(profile, CreateFriendRequestConfirmatonPanel());
  confirmationPanel->Init(playerInfoData, *player, types[int(action)]);
  const auto clicks = confirmationPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Back, or a click on another button, counts as a refusal and sends nothing.
  const bool isAgreed =
      clicked == confirmationPanel->removeButton->gameObject || clicked == confirmationPanel->declineButton->gameObject;
  if (isAgreed) co_await RequestFriend(action);
  // Reached after agreement and refusal alike; the member is cleared as the panel goes.
  std::exchange(confirmationPanel, nullptr)->Destroy();
}

RoutineOf<bool> ProfileRelations::RequestFriend(FriendAction action) {
  using DataType = FriendsLoaderCommand::DataType;
  static constexpr DataType operations[] = {DataType::RemoveFriend, DataType::AddFriend, DataType::DeclineFriend,
                                            DataType::AcceptFriend};
  // The button to offer after a success: Accept has index 3, sends AcceptFriend and leads to
  // Remove, while Send leads to None.
  static constexpr FriendButton next[] = {FriendButton::Add, FriendButton::None, FriendButton::Add,
                                          FriendButton::Remove};
  const auto loader = co_await Call(FriendsLoaderCommand::Create(profile, operations[int(action)], player->userId));
  if (!loader->LooksSuccessful()) co_return false;
  profilePanel->EnableFriendButton(next[int(action)]);
  // True after Remove and Decline only. The block buttons are then set from the player's present
  // state; after the other two actions they are left alone.
  if (next[int(action)] == FriendButton::Add) {
    profilePanel->EnableBlockButtons(FriendsLogic::IsPlayerBlocked(player->userId));
  }
  co_return true;
}

Routine ProfileRelations::BlockUser() {
  const auto command =
      co_await Call(BlockPlayerCommand::CreateBlock(profile, player->csUserId, player->userId, player->username));
  // The argument tells whether the player is blocked now, so UnblockUser passes false.
  if (command->result == BlockPlayerCommand::CommandResult::Success) profilePanel->EnableBlockButtons(true);
}
Routine ProfileRelations::UnblockUser() {
  const auto command =
      co_await Call(BlockPlayerCommand::CreateUnblock(profile, player->csUserId, player->userId, player->username));
  if (command->result == BlockPlayerCommand::CommandResult::Success) profilePanel->EnableBlockButtons(false);
}

// The status only matters if the viewer may invite players and this player is in no club.
Routine ProfileRelations::LoadCCInvitationStatus() {
  const bool canInvite = PlayerLogic::InCountryClub() && SessionLogic::HasClubPermissions("Invite");
  // Leaving here or after a failed request keeps the flag as it was, false in a fresh component.
  if (!canInvite || player->csCountryClubId > 0) co_return;
  const auto request = New<GetCountryClubInviteList>();
  if (!co_await Send(profile, request, inSilence)) co_return;
  isPlayerInvitedToCC = std::ranges::any_of(*request->response, [this](const CCInvitee& invitee) {
    // An entry without an invitation id doesn't count as invited.
    return invitee.userId == player->userId && !invitee.invitationId.empty();
  });
}
Routine ProfileRelations::CCInviteUser() {
  const auto request = New<SendCountryClubInviteRequest>(ToText(player->csUserId));
  // The general failure message is off because the dialog below reports the request's own error.
  if (!co_await Send(profile, request, {.message = GetString("FriendsCCInviteSent"), .showFailureMessage = false})) {
    co_return co_await ClubDialogs::ShowFailedInvitation(Ref<BaseCommand>(profile), request->apiErrorMessage);
  }
  // Kept here as well as on the panel, so that a later ShowOn hides the buttons again.
  isPlayerInvitedToCC = true;
  profilePanel->HideCCInviteButtons(true);
  // The viewer's club, since the invitation goes out from there.
  const std::string club = ToUpper(PlayerLogic::CurrentPlayer()->countryClub);
  co_await ClubDialogs::Tell(Ref<BaseCommand>(profile), GetString("CC.confirm.senttitle"),
                             GetFormattedString("CC.confirm.sent", club, ToUpper(player->username)));
}
Routine ProfileRelations::CCRequestUser() {
  // This asks to join the shown player's club, the reverse of CCInviteUser.
  const auto request = New<JoinCountryClubRequest>(player->csCountryClubId);
  if (!co_await Send(profile, request,
                     {.message = GetString("webrequest.requestMembershipClub"), .showFailureMessage = false})) {
    co_return co_await ClubDialogs::Tell(
        Ref<BaseCommand>(profile), GetString("CC.confirm.requesterrortitle"),
        GetFormattedString("CC.confirm.requesterror", ToUpper(request->apiErrorMessage)));
  }
  // Hidden only after success, so a failed request can be tried again.
  profilePanel->HideCCRequest();
  co_await Membership::TellOfRequest(Ref<BaseCommand>(profile), request->isAutoJoined);
}
Routine ProfileRelations::CCGiftUser() {
  const auto gifting = MPGiftingCommand::Create(profile);
  // Gifting is a command of its own; this method fills in the recipient and waits for it to end.
  gifting->mode = MPGiftingCommand::DisplayMode::IndividualPass;
  gifting->player = {player->username, player->userId, player->DisplayImageUrl()};
  gifting->showError = true;
  co_await Call(gifting);
}
