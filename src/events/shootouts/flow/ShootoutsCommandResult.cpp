/*
 * Builds the error results whose text comes from the string table, a visitor or a failed request;
 * the header manages with forward declarations of those types.
 */
#include "events/shootouts/flow/ShootoutsCommandResult.h"

#include "core/strings/StringTable.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "net/transport/Request.h"

using StringTable::GetString;

ShootoutsCommandResult ShootoutsCommandResult::CreateCommandErrorResult(const ShootoutsComponentVisitor& visitor) {
  return {Kind::ComponentVisitorError, visitor.failMessage};
}
ShootoutsCommandResult ShootoutsCommandResult::CreateCommandUncaughtErrorResult() {
  return {Kind::UncaughtError, GetString("error.text.errorTryAgain")};
}
// The request's class name goes to the format as its argument.
ShootoutsCommandResult ShootoutsCommandResult::CreateRequestErrorResult(const Request& request) {
  return {Kind::RequestError, StringTable::GetFormattedString("Shootouts.RequestFailed", ClassName(request))};
}
