#pragma once
#include <map>
#include <optional>
#include <string>

// The client of the analytics service. This implementation sends nothing: it writes to "analytics.txt" in the user's
// folder, a new file for each run.
namespace AnalyticsClient {
using Properties = std::map<std::string, std::string>;

void Start(const std::string& apiKey);
void SetOffline(bool offline);  // events stay on the device
void SetOptOut(bool optOut);    // nothing is tracked
void SetUserId(const std::optional<std::string>& id);
void RegenerateDeviceId();  // later events can't be linked to earlier ones
void SetUserProperty(const std::string& name, const std::string& value);
void LogEvent(const std::string& name, const Properties& properties);
}  // namespace AnalyticsClient
