/*
 * Picks the dialog for a failed request by turning the request into plain strings and testing them
 * against the configured rules in order. Failure holds those strings. A rule that fits has its
 * dialog expanded, and the first dialog left with a button the caller supports is returned.
 */
#include "net/errors/ErrorDialogLogic.h"

#include "engine/object/Component.h"
#include "net/transport/game/RavorerRequest.h"
#include "net/transport/router/CallRouterRequest.h"
#include "net/transport/store/ApiError.h"
#include "net/transport/store/ZazUrazRequest.h"

using Dialog = ErrorDialogConfig::Dialog;
using Filter = ErrorDialogConfig::Filter;

namespace {
// The values that the rules' filters are matched against.
struct Failure {
  std::vector<std::string> types;
  // apiError and serverError keep these defaults when the request's class supplies no such code,
  // so filters always have a text to compare.
  std::string context, transportError, httpStatus, isRepeatable, debugMessage, apiError = "None", serverError = "0";

  Failure(const Request& request, const std::string& context)
      : types(ClassNames(request)),
        context(context),
        transportError(NameOf(request.transportError)),
        httpStatus(std::to_string(request.httpStatus.value_or(0))),
        isRepeatable(request.isRepeatable ? "true" : "false"),
        debugMessage(request.debugMessage) {
    // Cuts the class names at "Request" and puts it back as the last entry, so names after it
    // can't match a filter. If it isn't found, nothing is cut.
    types.resize(std::size_t(std::find(types.begin(), types.end(), "Request") - types.begin()));
    types.push_back("Request");
    if (auto* game = dynamic_cast<const RavorerRequest*>(&request)) {
      serverError = std::to_string(game->errorCode);
    } else if (auto* router = dynamic_cast<const CallRouterRequest*>(&request)) {
      serverError = std::to_string(router->errorCode);
    } else if (auto* store = dynamic_cast<const ZazUrazRequest*>(&request)) {
      apiError = NameOf(store->apiErrorCode);
      serverError = std::to_string(store->gsErrorCode);
    }
  }

  // All the patterns have to fit, but the type pattern needs only one of the class names, so a
  // filter on "Request" covers every request.
  bool Fits(const Filter& filter) const {
    return Filter::Fits(filter.context, context) && Filter::Fits(filter.transportError, transportError) &&
           Filter::Fits(filter.httpStatus, httpStatus) && Filter::Fits(filter.apiError, apiError) &&
           Filter::Fits(filter.serverError, serverError) && Filter::Fits(filter.isRepeatable, isRepeatable) &&
           Filter::Fits(filter.debugMessage, debugMessage) &&
           std::any_of(types.begin(), types.end(), [&](const auto& type) { return Filter::Fits(filter.type, type); });
  }
  // With an include filter for httpStatus "regex:^5" and then an exclude filter for "503", a 500
  // is included, while a 503 is first included and then excluded. A rule without filters fits
  // nothing.
  bool Fits(const ErrorDialogConfig::Request& rule) const {
    bool isIncluded = false;
    for (const Filter& filter : rule.filters) {
      if (Fits(filter)) isIncluded = filter.mode == Filter::FilterMode::Include;
    }
    return isIncluded;
  }
};

bool IsValid(const ErrorDialogConfig::Button& button, const ErrorDialogLogic::Actions& validActions) {
  return std::find(validActions.begin(), validActions.end(), button.action) != validActions.end();
}
}  // namespace

std::optional<Dialog> ErrorDialogLogic::GetErrorDialogConfig(const ::Request& request, const std::string& context,
                                                             const Actions& validActions) {
  const Failure failure(request, context);
  // A missing HTTP status becomes empty text here, although the filters see it as "0".
  const StringTable::Context variables = {
      {"request.debugMessage", request.debugMessage},
      {"request.transportError", failure.transportError},
      {"request.httpStatus", request.httpStatus ? failure.httpStatus : std::string()}};
  // The range is a member of the temporary config, which keeps that config alive for the whole
  // loop.
  for (const auto& rule : ErrorDialogConfig::Load().requests) {
    if (!failure.Fits(rule)) continue;
    const Dialog dialog = ExpandDialogConfig(rule.dialog, variables, validActions);
    // A fitting rule without a usable button doesn't end the search; later rules still get their
    // turn.
    if (!dialog.buttons.empty()) return dialog;
  }
  return std::nullopt;
}

Dialog ErrorDialogLogic::ExpandDialogConfig(const Dialog& dialog, const StringTable::Context& variables,
                                            const Actions& validActions) {
  Dialog expanded{StringTable::Expand(dialog.mainText, variables), StringTable::Expand(dialog.subText, variables), {}};
  for (const auto& button : dialog.buttons) {
    if (IsValid(button, validActions))
      expanded.buttons.push_back({button.action, StringTable::Expand(button.label, variables)});
  }
  return expanded;
}
