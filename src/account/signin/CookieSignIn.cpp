/*
 * Wraps AutoLoginCommand in the dialogs that a refused sign-in needs. AttemptAutoLogin sorts
 * refusals into a disabled account, which OfferToReopen handles, an unregistered user, and other
 * trouble. The cause also decides whether the saved credentials are deleted or kept for a later
 * start.
 */
#include "account/signin/CookieSignIn.h"

#include "account/care/ReactivateAccountCommand.h"
#include "account/signin/AutoLoginCommand.h"
#include "core/app/RestartApplicationCommand.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/session/SessionLogic.h"

Routine ShowErrorMessage(Ref<BaseCommand> flow, std::string mainText, std::string subText) {
  MultiLoader::DestroySharedMultiLoader();
  co_await Call(ErrorDialogCommand::Create(flow, mainText, subText));
}

RoutineOf<Reopening> OfferToReopen(Ref<BaseCommand> flow) {
  const auto reactivation = co_await Call(ReactivateAccountCommand::Create(flow));
  if (reactivation->result != ReactivateAccountCommand::CommandResult::Recovered) {
    SessionLogic::AbandonSignIn();
    // Tested before isDeclined, so a missing reply takes precedence if both are set.
    if (reactivation->isUnanswered) co_return Reopening::Unanswered;
    co_return reactivation->isDeclined ? Reopening::Declined : Reopening::Failed;
  }
  // Has to come before the restart, because the restarted client signs in with what is saved here.
  SessionLogic::SaveAutoLoginCredentials({}, RavorerRequestHandler::Instance().cookies.Get("Jex").value_or(""));
  co_await RestartApplicationCommand::Create(nullptr)->RunAndWait();
  co_return Reopening::Done;
}

RoutineOf<bool> AttemptAutoLogin(Ref<BaseCommand> flow) {
  using StringTable::GetString;
  const auto login = co_await Call(AutoLoginCommand::Create(flow));
  const bool isSignedIn = login->result == AutoLoginCommand::CommandResult::Success;
  // A code of 0 does not prove success: it is also left by a cancelled request or a profile that
  // did not load. Those return false without a message or a deletion.
  if (!login->refusal) co_return isSignedIn;

  if (login->result == AutoLoginCommand::CommandResult::Suspended) {
    const Reopening reopening = co_await OfferToReopen(flow);
    // Done has just saved new credentials, which the deletion below would remove. Declined gets
    // there without a message, Failed after one.
    if (reopening == Reopening::Done || reopening == Reopening::Unanswered) co_return false;
    if (reopening == Reopening::Failed) {
      co_await ShowErrorMessage(flow, StringTable::GetExpandedString("error"), "Account cannot be re-activated");
    }
  } else if (login->refusal == ServerError::RavorerUserNotRegistered) {
    co_await ShowErrorMessage(flow, GetString("LoginRequest.LoginFailed"), GetString("LoginRequest.CookieRefused"));
  } else {
    co_await ShowErrorMessage(flow, GetString("LoginRequest.LoginFailed"), GetString("LoginRequest.ServerTrouble"));
    co_return false;  // The error may be temporary, so the saved sign-in stays.
  }
  SessionLogic::DeleteAutoLoginCredentials();  // or the next start would end here again
  co_return false;
}
