/*
 * Shows the friends who can still be invited to the new club and sends an invitation for each one
 * added. Invitations and profiles run as routines of their own beside the click loop, so the
 * player can go on adding friends while requests are under way. Continue ends the page, and back
 * asks for confirmation first.
 */
#include "clubs/joining/founding/CreateCountryClubInviteFriendsCommand.h"

#include "clubs/joining/JoiningHeader.h"
#include "clubs/joining/founding/SkipSetup.h"
#include "clubs/tools/ClubDialogs.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/api/clubs/SendCountryClubInviteRequest.h"
#include "net/transport/Send.h"
#include "player/profile/ShowProfileCommand.h"
#include "social/FriendsLoaderCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

PANEL(CreateCCCreateNewClub3SelectFriendsPanel, CCCreateNewClub3SelectFriendsPanel,
      "CountryClubs/CCCreateNewClub3SelectFriendsPanel", BaseWidth)

using StringTable::GetString;

void CCCreateNewClub3SelectFriendsPanel::Init(const FriendsLogic::Friends& friends) {
  congratsLabel->SetText(
      StringTable::GetFormattedString("CCCreation.Congratulations", PlayerLogic::CurrentPlayer()->username));
  onlineHeaderParent->SetActive(!friends.empty());
  noFriendsParent->SetActive(friends.empty());
  if (friends.empty()) noFriendsTween->Play();
  // One friend takes the singular, and zero or several take the plural: 1 gives "1" with the
  // singular noun, 0 gives "0" with the plural. Trim removes spaces around the translated noun, as
  // the format adds its own.
  const std::string noun(Trim(GetString(friends.size() == 1 ? "FriendsFriend" : "Generic.Friends")));
  friendsCountLabel->SetText(Format("{0} {1}", {int(friends.size()), noun}));
  friendsList->Show(friends, FriendEntry::Mode::CC);
}

Routine CreateCountryClubInviteFriendsCommand::RunInternal() {
  // The friends are loaded before the header and panel are built, so the list is complete when it
  // is first shown.
  const auto loading = co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::NonCCFriends));
  ShowJoiningHeader(this, [this] { StartRoutine(ConfirmExit(Ref<BaseCommand>(this))); });
  friendsInvitePanel = OwnPanel(this, CreateCCCreateNewClub3SelectFriendsPanel());
  friendsInvitePanel->Init(loading->invitable);
  friendsInvitePanel->friendsList->onProfile.Add(
      this, [this](const auto& player) { StartRoutine(ShowProfile(player->csUserId)); });
  friendsInvitePanel->friendsList->onAdd.Add(this, [this](const auto& player) { StartRoutine(OnCCInviteAux(player)); });

  const auto clicks = ListenTo(friendsInvitePanel->continueButton);
  // Anything but the continue button, including null for back, leads to the question. If the
  // player stays, the wait starts again.
  while (co_await clicks->NextOrBack() != friendsInvitePanel->continueButton->gameObject) {
    co_await ConfirmExit(Ref<BaseCommand>(this));
  }
  result = Result::Continue;
}

Routine CreateCountryClubInviteFriendsCommand::ShowProfile(std::int32_t csUserId) {
  // Has to be a named local: it lasts until the profile has closed, whereas a temporary would end
  // at once.
  const Covered below{friendsInvitePanel};
  co_await Call(ShowProfileCommand::Create(this, csUserId));
}

// Runs in the background.
Routine CreateCountryClubInviteFriendsCommand::OnCCInviteAux(std::shared_ptr<FriendData> player) {
  const auto request = New<SendCountryClubInviteRequest>(ToText(player->csUserId));
  // Progress and the standard failure message are off, since the request must not interrupt the
  // player and a failure gets its own dialog below.
  if (co_await Send(this, request, {.showProgress = false, .showFailureMessage = false})) {
    co_return;
  }
  // The list already shows the friend as invited, so a failure has to undo that. It finds the
  // friend by userId, while the request used csUserId.
  friendsInvitePanel->friendsList->TakeBackInvitation(player->userId);
  co_await ClubDialogs::ShowFailedInvitation(Ref<BaseCommand>(this), request->apiErrorMessage);
}
