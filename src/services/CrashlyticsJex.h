#pragma once
#include <exception>
#include <string_view>

// The crash reporter: it remembers the last steps of the client, and writes them down when something went wrong. Until
// it has started, everything is dropped.
namespace CrashlyticsJex {
void Init();

void Log(std::string_view message);
void LogError(std::string_view message);
void LogException(const std::exception& exception);  // one that was survived
void SetUserIdentifier(std::string_view userId);
void SetUserName(std::string_view username);
}  // namespace CrashlyticsJex
