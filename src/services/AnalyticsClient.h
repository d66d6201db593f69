#pragma once
#include <map>
#include <optional>
#include <string>

// The client of the analytics service. This one sends nothing: it writes what it is told into "analytics.txt" of the
// player's own folder, anew with each start of the program.
namespace AnalyticsClient {
using Properties = std::map<std::string, std::string>;

void Start(const std::string& apiKey);
void SetOffline(bool offline);  // events stay on the device
void SetOptOut(bool optOut);    // nothing is tracked
void SetUserId(const std::optional<std::string>& id);
void RegenerateDeviceId();  // those to come have nothing in common with those before
void SetUserProperty(const std::string& name, const std::string& value);
void LogEvent(const std::string& name, const Properties& properties);
}  // namespace AnalyticsClient
