#pragma once
#include <optional>

#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogConfig.h"

class Request;

// Selects the dialog for a failed request.
namespace ErrorDialogLogic {
using Actions = std::vector<ErrorDialogAction>;

// `context` is the name of the flow that made the request. Returns nullopt if no matching rule has a button that the
// caller supports.
std::optional<ErrorDialogConfig::Dialog> GetErrorDialogConfig(const ::Request& request, const std::string& context,
                                                              const Actions& validActions);

// Expands the texts, and keeps only the buttons whose action is in `validActions`.
ErrorDialogConfig::Dialog ExpandDialogConfig(const ErrorDialogConfig::Dialog& dialog,
                                             const StringTable::Context& variables, const Actions& validActions);
}  // namespace ErrorDialogLogic
