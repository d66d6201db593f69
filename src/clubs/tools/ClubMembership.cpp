/*
 * Ends the player's membership and sends club invitations. Leave and Close both ask for
 * confirmation and then hand their request to EndMembershipWith, which sends it and clears the
 * local club state if the membership is gone; closing also needs a captcha answer in between.
 * InviteFriends opens a friend picker and starts SendInvitations from the picker's event, so the
 * picker stays open during the sending and is closed by that routine.
 */
#include "clubs/tools/ClubMembership.h"

#include "account/signup/GetCaptchaCommand.h"
#include "clubs/CCLogic.h"
#include "clubs/tools/ClubDialogs.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCCloseClubRequest.h"
#include "net/api/clubs/QuitCountryClubRequest.h"
#include "net/api/clubs/SendCountryClubInviteRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "social/invitations/InviteFriendsCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetExpandedString;
using StringTable::GetString;

// If the first reply was lost, the retry fails with CountryClub_NotMember, which counts as success.
static RoutineOf<bool> EndMembershipWith(Ref<BaseCommand> owner, Ref<StoreRequest<>> request, std::string message) {
  // The error that counts as success below must not be shown as a failure either, so both places
  // name the same code.
  const SendOptions options{.message = message,
                            .allowCancel = CancelFlags::AfterError,
                            .shouldShowFailure = Except(ApiError::CountryClub_NotMember)};
  const bool isDone = co_await Send(owner, request, options);
  // A send that ends with CountryClub_NotMember gives isDone false but passes this check, so the
  // local data is still cleared. After any other failure the data stays as it was.
  if (!isDone && request->apiErrorCode != ApiError::CountryClub_NotMember) co_return false;
  PlayerLogic::ClearCCData();
  CCLogic::ForgetMemberRequests();
  co_return true;
}

namespace ClubMembership {
RoutineOf<bool> Leave(Ref<BaseCommand> owner) {
  const auto question = ConfirmDialogCommand::Create(owner, GetExpandedString("CC_InfoPanel.AreYouSure"),
                                                     GetExpandedString("CC_InfoPanel.QuitEndMembership"),
                                                     GetString("Generic.Quit"), GetString("button.cancel"));
  question->spendsOrDeletes = true;
  co_await Call(question);
  if (question->result != ConfirmDialogAction::Confirm) co_return false;
  co_return co_await EndMembershipWith(owner, New<QuitCountryClubRequest>(), GetString("webrequest.leavingClub"));
}

RoutineOf<bool> Close(Ref<BaseCommand> owner, std::int32_t csClubId) {
  const auto question =
      ConfirmDialogCommand::Create(owner, GetString("CC.closeclub.title"), GetString("CC.closeclub.body"),
                                   GetString("CONFIRM"), GetString("button.cancel"));
  question->displayType = DialogDisplayType::CC2Button;
  question->spendsOrDeletes = true;
  co_await Call(question);
  if (question->result != ConfirmDialogAction::Confirm) co_return false;

  const auto captcha =
      co_await Call(GetCaptchaCommand::Create(owner, PlayerLogic::CurrentPlayer()->username, "CC.closeclub.init"));
  // Without an answer the club stays open, and the dereference below relies on this check.
  if (!captcha->answer) co_return false;
  const auto request = New<CCCloseClubRequest>(csClubId, *captcha->answer);
  co_return co_await EndMembershipWith(owner, request, GetString("CC.closeclub.request"));
}

// ---- Inviting
static Routine SendInvitations(Ref<InviteFriendsCommand> picker) {
  std::vector<std::string> csUserIds;
  for (const auto& friendData : picker->selectedFriends) csUserIds.push_back(ToText(friendData->csUserId));
  // With nobody selected, the routine ends before Exit, so the picker stays open for another
  // choice.
  if (csUserIds.empty()) co_return;
  const auto request = New<SendCountryClubInviteRequest>(csUserIds, std::vector<std::string>());
  // The general failure message is turned off because ShowFailedInvitation reports the reason
  // below.
  const SendOptions options{.message = GetString("FriendsCCInviteSent"), .showFailureMessage = false};
  const bool isSent = co_await Send(picker, request, options);
  if (isSent) {
    co_await ClubDialogs::Tell(picker, GetString("CC.confirm.senttitle"), GetString("CC.invitefriends"));
  } else {
    co_await ClubDialogs::ShowFailedInvitation(picker, request->apiErrorMessage);
  }
  // Reached after either dialog, so a failed send closes the picker too.
  picker->Exit();
}

Routine InviteFriends(Ref<BaseCommand> owner) {
  const auto picker = InviteFriendsCommand::Create(owner);
  picker->dataType = FriendsLoaderCommand::DataType::NonCCFriends;
  picker->maxCount = 200;
  // The handler is stored in the picker itself, so a strong reference in it would form a cycle and
  // keep the picker alive. SendInvitations gets a strong one for as long as it runs.
  const Weak<InviteFriendsCommand> sender = picker;
  picker->OnInvitePressed.Add(&*picker,
                              [sender] { sender->StartRoutine(SendInvitations(Ref<InviteFriendsCommand>(sender))); });
  co_await Call(picker);
}
}  // namespace ClubMembership
