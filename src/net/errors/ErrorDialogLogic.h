#pragma once
#include <optional>

#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogConfig.h"

class Request;

// Picks the dialog that tells the player of a failed request.
namespace ErrorDialogLogic {
using Actions = std::vector<ErrorDialogAction>;

// `context` is the name of the flow that made the request. Nothing when no rule has a button that the caller can carry
// out: the caller decides what the failure means.
std::optional<ErrorDialogConfig::Dialog> GetErrorDialogConfig(const ::Request& request, const std::string& context,
                                                              const Actions& validActions);

// Its texts expanded, and only the buttons that the caller can carry out.
ErrorDialogConfig::Dialog ExpandDialogConfig(const ErrorDialogConfig::Dialog& dialog,
                                             const StringTable::Context& variables, const Actions& validActions);
}  // namespace ErrorDialogLogic
