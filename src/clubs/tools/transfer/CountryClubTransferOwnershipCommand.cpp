/*
 * Leads the owner from the list of heirs through a confirmation and a captcha to the transfer
 * request. RunInternal keeps the list open until it is closed, while TransferTo handles a
 * selection. Leaving TransferTo with a plain co_return keeps the list usable for another attempt;
 * Exit ends the whole command.
 */
#include "clubs/tools/transfer/CountryClubTransferOwnershipCommand.h"

#include "account/signup/GetCaptchaCommand.h"
#include "clubs/tools/ClubDialogs.h"
#include "clubs/tools/ConfirmMemberPanel.h"
#include "clubs/tools/transfer/CC_TransferOwnershipPanel.h"
#include "core/strings/StringTable.h"
#include "net/api/clubs/CCTransferOwnerRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"
#include "state/player/PlayerLogic.h"
#include "ui/OwnPanel.h"

using StringTable::GetString;

Ref<CountryClubTransferOwnershipCommand> CountryClubTransferOwnershipCommand::Create(
    BaseCommand* parent, std::vector<CountryClubMemberData> members) {
  const auto command = TypedBaseCommand::Create(parent);
  command->members = std::move(members);
  return command;
}

Routine CountryClubTransferOwnershipCommand::RunInternal() {
  const auto panel = OwnPanel(this, CreateCC_TransferPanel());
  // The handler isn't a coroutine and can't wait for the transfer, so it starts one.
  panel->OnSelect.Add(this, [this](const auto& member) { StartCoroutineWithSuspend(TransferTo(member)); });
  panel->Init(members);
  const auto clicks = panel->CreateClickListener();
  co_await clicks->NextOrBack();
}

Routine CountryClubTransferOwnershipCommand::TransferTo(CountryClubMemberData member) {
  const auto question = OwnPanel(this, CreateCC_ConfirmOwnershipTransferPanel());
  question->Init(member);
  if (!co_await ConfirmMemberPanel::Ask(question)) co_return;

  const auto captcha =
      co_await Call(GetCaptchaCommand::Create(this, PlayerLogic::CurrentPlayer()->username, "CC.transferclub.init"));
  // Without a captcha answer there is nothing to send. The result records this, and the list stays
  // open.
  if (!captcha->answer) {
    result = Result::ErrorOnTransfer;
    co_return;
  }
  const auto request = New<CCTransferOwnerRequest>(*captcha->answer, member.csUserId);
  request->autoAccept = 1;
  using enum ApiError;
  // The excepted codes skip the general failure message because the dialog at the end reports
  // them.
  const SendOptions options{.message = GetString("CC.transferclub.message"),
                            .allowCancel = CancelFlags::AfterError,
                            .shouldShowFailure = Except(CountryClub_TransferNotAccepted, CountryClub_TransferCancelled,
                                                        CountryClub_TransferPending)};
  if (co_await Send(this, request, options)) {
    result = Result::Transferred;
    co_return Exit();
  }
  // Stored before the next check, so it also holds when the reply is missing and the command
  // exits.
  result = Result::UnableToTransfer;
  if (request->apiErrorCode == None) co_return Exit();  // Without a reply, the reloaded club shows who owns it.
  // A pending transfer gets its own text; the other error codes share the general one.
  const bool isPending = request->apiErrorCode == CountryClub_TransferPending;
  co_await ClubDialogs::Tell(Ref<BaseCommand>(this), GetString("CC.transferclub.error.title"),
                             GetString(isPending ? "CC.transferclub.error.bodypending" : "CC.transferclub.error.body"));
}
