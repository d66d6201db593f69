#pragma once
#include <exception>
#include <string_view>

// The crash reporter. It keeps the last steps of the client in a file while the client runs. When the client doesn't
// end as it should, or survives an error, the player finds them in "crash-report.txt" of their own folder. Until it has
// started, everything is dropped.
namespace CrashlyticsJex {
void Init();
bool IsInitialized();

void Log(std::string_view message);
void LogError(std::string_view message);
void LogException(const std::exception& exception);  // one that was survived
void SetUserIdentifier(std::string_view userId);
void SetUserName(std::string_view username);
void SetUserEmail(std::string_view email);
}  // namespace CrashlyticsJex
