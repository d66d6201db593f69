#pragma once
#include <cstdint>
#include <map>
#include <optional>
#include <string>

// The way to the analytics client.
namespace AmplitudeManager {
void Create();
void StartAnonymousSession();
void StartSession(std::int64_t csUserId);
void CustomEvent(const std::string& name, const std::string& folder, const std::string& subfolder,
                 const std::string& subfolder2, std::optional<std::int64_t> value,
                 const std::map<std::string, std::string>& data);
}  // namespace AmplitudeManager
