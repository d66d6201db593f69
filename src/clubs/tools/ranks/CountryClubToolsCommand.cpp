/*
 * Runs the screen for the members' ranks and the permissions of each title. It loads the settings,
 * opens the panel and waits for it to be closed; meanwhile, rank changes and removals run as
 * routines started from the panel's events. Those send their own requests and then update the
 * panel, whereas permission changes are saved together in one request after closing. Both routines
 * keep the director count in the shared club data up to date.
 */
#include "clubs/tools/ranks/CountryClubToolsCommand.h"

#include "account/signup/GetCaptchaCommand.h"
#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "clubs/tools/ClubDialogs.h"
#include "clubs/tools/ConfirmMemberPanel.h"
#include "clubs/tools/ranks/CC_ToolsPanel.h"
#include "clubs/tools/ranks/CountryClubChangeRanksCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCGetSettingsRequest.h"
#include "net/api/clubs/CCRemovePlayerRequest.h"
#include "net/api/clubs/CCUpdatePermissionsRequest.h"
#include "net/api/clubs/CCUpdatePlayerRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<CountryClubToolsCommand> CountryClubToolsCommand::Create(BaseCommand* parent, std::shared_ptr<CountryClubData> club,
                                                             std::vector<CountryClubMemberData> members) {
  const auto command = TypedBaseCommand::Create(parent);
  command->club = std::move(club);
  command->members = std::move(members);
  return command;
}

Routine CountryClubToolsCommand::RunInternal() {
  const auto request = New<CCGetSettingsRequest>(CCLogic::GetClubId());
  if (!co_await Send(this, request, GetString("CC.updatepermissions"))) co_return;
  const CountryClubSettings* permissions = request->GetCountryClubData();
  if (!permissions) co_return;
  panel = OwnPanel(this, CreateCC_ToolsPanel());
  // Both routines take the member by value, as they can outlast the event that passes it by
  // reference.
  panel->OnPlayerRank.Add(this, [this](const auto& member) { StartCoroutineWithSuspend(UpdatePlayerRank(member)); });
  panel->OnPlayerRemove.Add(this, [this](const auto& member) { StartCoroutineWithSuspend(RemovePlayer(member)); });
  panel->Init(members, *permissions);
  const auto clicks = ListenTo(panel->closePanelButton);
  co_await clicks->NextOrBack();
  // Closing and going back both save. The flag stays set even if a toggle was switched back, so
  // the request may repeat the stored values.
  if (panel->HasUpdatedPermissions()) co_await SaveCCPermissions(*permissions);
}

// The panel doesn't show the approve and email permissions, so these stay the same.
Routine CountryClubToolsCommand::SaveCCPermissions(CountryClubSettings before) {
  const auto request = New<CCUpdatePermissionsRequest>(CCLogic::GetClubId());
  request->approve = ClubPermissions::Parse(before.approvePermission);
  request->email = ClubPermissions::Parse(before.emailPermission);
  // These ids must match the requestId values of the panel's toggles, since an id that isn't found
  // gives an empty list, without even the owner.
  request->createTourney = panel->GetPermissionsTitles("createTourney");
  request->superPass = panel->GetPermissionsTitles("superPass");
  request->message = panel->GetPermissionsTitles("message");
  request->invite = panel->GetPermissionsTitles("invite");
  request->manageCourses = panel->GetPermissionsTitles("Manage");
  request->publishCourses = panel->GetPermissionsTitles("Publish");
  co_await Send(this, request, GetString("CC.permissions.save"));
}

// The member has left, or the reply to an earlier removal was lost.
static bool IsNoMember(const Request& request) { return FailedWith(request, ApiError::CountryClub_UserNotFound); }

Routine CountryClubToolsCommand::UpdatePlayerRank(CountryClubMemberData member) {
  const auto choice = co_await Call(CountryClubChangeRanksCommand::Create(this, member));
  const CountryClubTitle before = member.countryClubTitle, chosen = choice->clubTitle;
  // Going back ends here too, as the choice then still holds the old title.
  if (chosen == before) co_return;
  // Only a promotion to director is limited. With 5 of 5 directors it is refused before any
  // request is sent; with 4 of 5 it goes ahead, and CountDirectors then makes it 5.
  if (chosen == CountryClubTitle::Director && club->officerCount >= club->officerMax) {
    co_return co_await ClubDialogs::Tell(Ref<BaseCommand>(this), GetString("CC.tools.errortitle"),
                                         GetString("CC.tools.errorbody"));
  }
  const auto request = New<CCUpdatePlayerRequest>(member.csUserId, chosen);
  if (!co_await Send(this, request, GetString("CC.updatingplayertitle"))) {
    // A member who is no longer in the club loses the row here. After other failures, the row and
    // the count stay as they were.
    if (IsNoMember(*request)) ForgetPlayer(member);
    co_return;
  }
  // Counted only after the server has accepted the change, so a failed request can't shift the
  // number.
  CountDirectors(before, chosen);
  member.countryClubTitle = chosen;
  panel->UpdateMember(member);
}

Routine CountryClubToolsCommand::RemovePlayer(CountryClubMemberData member) {
  const auto question = OwnPanel(this, CreateCC_ConfirmRemoveMemberPanel());
  question->Init(member);
  if (!co_await ConfirmMemberPanel::Ask(question)) co_return;
  const auto captcha =
      co_await Call(GetCaptchaCommand::Create(this, PlayerLogic::CurrentPlayer()->username, "CC.removeplayer.init"));
  // Without an answer the member stays, and the dereference below relies on this check.
  if (!captcha->answer) co_return;
  const auto request = New<CCRemovePlayerRequest>(member.csUserId, *captcha->answer);
  // A member who is already gone is the result that was asked for, so this error isn't shown, and
  // the next line treats it as success.
  const SendOptions options{.message = GetString("CC.removeplayer"), .shouldShowFailure = std::not_fn(IsNoMember)};
  if (co_await Send(this, request, options) || IsNoMember(*request)) ForgetPlayer(member);
}

void CountryClubToolsCommand::ForgetPlayer(const CountryClubMemberData& member) {
  // None stands for having left, so the count drops by one for a director and stays the same for
  // other titles.
  CountDirectors(member.countryClubTitle, CountryClubTitle::None);
  panel->OnPlayerRemoved(member);
}

// Keeps the number of directors up to date for the limit.
void CountryClubToolsCommand::CountDirectors(CountryClubTitle before, CountryClubTitle after) {
  // Veteran to Director adds 1 - 0 = 1, Director to Member adds 0 - 1 = -1, and Member to Recruit
  // adds 0. The club data is shared with the caller, who sees the new count as well.
  club->officerCount += int(after == CountryClubTitle::Director) - int(before == CountryClubTitle::Director);
}
