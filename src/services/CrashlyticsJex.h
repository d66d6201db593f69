#pragma once
#include <exception>
#include <string_view>

// The crash reporter. After a crash, the next start writes the latest breadcrumbs to "crash-report.txt" in the user's
// folder; after a handled exception, they are in "error-report.txt". Calls before `Init` are ignored.
namespace CrashlyticsJex {
void Init();
bool IsInitialized();

void Log(std::string_view message);
void LogError(std::string_view message);
void LogException(const std::exception& exception);  // a handled exception
void SetUserIdentifier(std::string_view userId);
void SetUserName(std::string_view username);
void SetUserEmail(std::string_view email);
}  // namespace CrashlyticsJex
