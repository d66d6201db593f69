#pragma once
#include <optional>
#include <string>

#include "engine/data/DateTime.h"
#include "engine/ui/DebugPass.h"

// Facts about this installation, and the pages that the settings open.
namespace ApplicationLogic {
inline constexpr bool isDebugClient = DebugPass::isBuilt;  // whether there are debug commands

void MarkInstalled();  // at the first start after the installation
bool FirstInstall();
std::optional<DateTime> GetInstallTime();

std::string GetPrivacyURL();
std::string GetTermsURL();
std::string GetChangeContactURL();
std::string GetChangePasswordURL();
std::string GetTransactionHistoryURL();
}  // namespace ApplicationLogic
